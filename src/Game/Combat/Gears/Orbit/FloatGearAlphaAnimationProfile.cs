/*
 * Tells FloatGearAlphaAnimationService how far to fade, and how many seconds each fade takes.
 */
namespace Game.Combat;

public sealed class FloatGearAlphaAnimationProfile
{
    public float FadeDuration { get; init; } = .1f;
    public float Alpha { get; init; }
}
