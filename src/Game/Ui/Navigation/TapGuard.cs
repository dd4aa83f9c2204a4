namespace Game;

/// <summary>
/// Takes the taps that were meant for what stood here a moment ago: the second half of a double click shall not answer what
/// nobody has read yet.
/// </summary>
sealed class TapGuard : UiObject
{
    /// <summary>The longest that systems take for one.</summary>
    public const float DoubleClick = .5f;

    readonly double _end;

    /// <param name="longest">Seconds for which it stays at most while somebody hammers on it: who does so reads nothing meanwhile.</param>
    public TapGuard(float longest) : base("Tap guard")
    {
        _end = Time.UnscaledNow + longest;
        var taps = new PointerEvents();
        taps.Pressed += _ => Wait();
        Add(taps);
        Wait();
    }

    void Wait()
    {
        Tween.Kill(this);
        Tween.Call((float)Math.Min(DoubleClick, _end - Time.UnscaledNow), Destroy).Unscaled().Id(this).Link(this);
    }
}
