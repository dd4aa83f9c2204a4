/*
 * Eases a tween by the named ease or the curve, as UseEase says.
 */
namespace Game.CodedAnimation;

public static class TweenExtensionWithEaseOrAnimationCurve
{
    public static Tween SetEase(this Tween tween, EaseOrAnimationCurve ease) => ease.UseEase ? tween.Ease(ease.Ease) : tween.Ease(ease.AnimationCurve);
}
