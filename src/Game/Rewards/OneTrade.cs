namespace Game;

/// <summary>
/// One tap, one trade. What has been bought makes room for the next thing at the same place, and the second half of a
/// double click would pay for that.
/// </summary>
static class OneTrade
{
    // Whoever wants several of the same clicks steadily; most double clicks are faster.
    const double Pause = .6, SteadyPause = .35;

    static double _readyAt;

    static OneTrade() => Engine.Changed += static () => _readyAt = 0;

    /// <summary>Does nothing while a tap may still belong to the last trade.</summary>
    public static void Try(Action trade)
    {
        if (Time.UnscaledNow >= _readyAt) trade();
    }

    /// <param name="isSameNext">The next tap buys the same again, for little.</param>
    public static void Done(bool isSameNext = false) => _readyAt = Time.UnscaledNow + (isSameNext ? SteadyPause : Pause);
}
