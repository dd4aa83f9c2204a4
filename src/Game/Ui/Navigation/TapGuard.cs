namespace Game;

/// <summary>
/// Takes the taps that were meant for what stood here a moment ago: the second half of a double click shall not answer what
/// nobody has read yet.
/// </summary>
sealed class TapGuard : UiObject
{
    /// <param name="seconds">Real ones, from now on.</param>
    public TapGuard(float seconds) : base("Tap guard")
    {
        Add(new PointerEvents());
        Tween.Call(seconds, Destroy).Unscaled().Link(this);
    }
}
