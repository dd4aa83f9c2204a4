namespace Game;

/// <summary>
/// Takes the taps that were meant for what stood here a moment ago: the second half of a double click shall not answer what
/// nobody has read yet.
/// </summary>
sealed class TapGuard : UiObject
{
    // The longest that systems take for one.
    const float DoubleClick = .5f;

    /// <param name="staysWhileTapped">Who hammers on something reads nothing meanwhile.</param>
    public TapGuard(bool staysWhileTapped = false) : base("Tap guard")
    {
        var taps = new PointerEvents();
        if (staysWhileTapped) taps.Pressed += _ => Wait();
        Add(taps);
        Wait();
    }

    void Wait()
    {
        Tween.Kill(this);
        Tween.Call(DoubleClick, Destroy).Unscaled().Id(this).Link(this);
    }
}
