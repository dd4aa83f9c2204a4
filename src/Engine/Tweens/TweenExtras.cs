namespace Toybox;

/// <summary>The options that only some tweens have.</summary>
sealed class TweenExtras
{
    public Curve? Curve;
    public object? Tag;
    public Component? Owner;
    public Action? Started, Stepped, Done, Ended;
    public List<(Work? Work, Action Continue)>? Awaiters;
}
