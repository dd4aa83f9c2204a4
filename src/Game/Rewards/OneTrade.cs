namespace Game;

/// <summary>
/// One tap, one trade. What has been bought makes room for the next thing at the same place, and the second half of a
/// double click would pay for that.
/// </summary>
static class OneTrade
{
    const double Pause = .6, SteadyPause = .35;

    static double _readyAt;

    static OneTrade() => Engine.Changed += static () => _readyAt = 0;

    /// <summary>Whether the last trade is over and seen, so that a tap is meant.</summary>
    public static bool IsReady => Time.UnscaledNow >= _readyAt;

    /// <param name="isSteady">The same is for sale again and costs little: whoever wants several clicks steadily, but slower than a double click.</param>
    public static void Done(bool isSteady = false) => _readyAt = Time.UnscaledNow + (isSteady ? SteadyPause : Pause);
}
