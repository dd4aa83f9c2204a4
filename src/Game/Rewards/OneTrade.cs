namespace Game;

/// <summary>
/// One tap, one trade. What has been bought makes room for the next thing at the same place, and the second half of a
/// double click would pay for that.
/// </summary>
static class OneTrade
{
    const double Pause = .6;

    static double _readyAt;

    static OneTrade() => Engine.Changed += static () => _readyAt = 0;

    /// <summary>Whether the last trade is over and seen, so that a tap is meant.</summary>
    public static bool IsReady => Time.UnscaledNow >= _readyAt;

    public static void Done() => _readyAt = Time.UnscaledNow + Pause;
}
