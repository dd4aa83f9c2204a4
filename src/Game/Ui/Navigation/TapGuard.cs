namespace Game;

/// <summary>
/// Takes the taps that were meant for what stood here a moment ago: the second half of a double click shall not answer what
/// nobody has read yet.
/// </summary>
sealed class TapGuard : UiObject
{
    // The longest that systems take for one.
    const float DoubleClick = .5f;

    public TapGuard() : base("Tap guard")
    {
        Add(new PointerEvents());
        Tween.Call(DoubleClick, Destroy).Unscaled().Link(this);
    }
}
