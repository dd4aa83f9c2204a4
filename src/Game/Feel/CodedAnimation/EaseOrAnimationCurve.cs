/*
 * Holds either a named ease or a curve, with UseEase telling which one counts.
 */
namespace Game.CodedAnimation;

/// <summary>An ease by name, or one that was drawn.</summary>
public sealed record EaseOrAnimationCurve
{
    public bool UseEase { get; init; } = true;
    public Ease Ease { get; init; } = Ease.InOutQuad;
    public Curve AnimationCurve { get; init; } = new(new CurveKey(0, 0, 0, 0), new CurveKey(1, 1, 0, 0));

    public static implicit operator EaseOrAnimationCurve(Ease ease) => new() { Ease = ease };
    /// <summary>
    /// Clears UseEase, which is true by default and would otherwise still point to the ease.
    /// </summary>
    public static implicit operator EaseOrAnimationCurve(Curve curve) => new() { UseEase = false, AnimationCurve = curve };
}
