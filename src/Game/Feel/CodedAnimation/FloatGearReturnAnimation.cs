namespace Game.CodedAnimation;

/// <summary>How a gear that was thrown comes back to its place.</summary>
public sealed class FloatGearReturnAnimation
{
    public float _duration = .3f, _delay = .1f;
    public EaseOrAnimationCurve _easing = new();
    public Vector2 _offset;

    public Sequence Animate(SceneObject target) => new Sequence().Append(Tween.Move(target, _offset, _duration).Delay(_delay).SetEase(_easing));
}
