namespace Toybox;

/// <summary>A tween whose way is a function of its own: arcs, knocks, shakes.</summary>
sealed class ShapedTween : Tween
{
    readonly Action _begin;
    readonly Action<float, float> _show;

    public ShapedTween(SceneObject target, float duration, Action begin, Action<float, float> show) : base(duration)
    {
        (_begin, _show) = (begin, show);
        Target = target;
        Link(target);
    }

    protected override void Begin() => _begin();
    protected override void Show(float part, float eased) => _show(part, eased);
}
