namespace Toybox;

/// <summary>All running tweens, advanced once per frame.</summary>
sealed class TweenList
{
    public void Update(Clock clock) { }
}
