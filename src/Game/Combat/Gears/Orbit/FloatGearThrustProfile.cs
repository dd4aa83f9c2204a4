/*
 * Holds the distances, times and eases of a stab; by default its phases last .2 + .1 + .7 + .2 +
 * .2 = 1.4 at normal speed.
 */
namespace Game.Combat;

/// <summary>How a gear stabs: a step back, a pause, and straight through.</summary>
public sealed class FloatGearThrustProfile
{
    /// <summary>
    /// Multiplies the speed of the whole sequence, pauses included: 2 halves its time.
    /// </summary>
    public float TimeScale { get; init; } = 1;
    public float Recoil { get; init; } = .2f;
    public float RecoilDuration { get; init; } = .2f;
    public Ease RecoilEase { get; init; } = Ease.OutExpo;
    public float MinDistanceByRange { get; init; }
    public float DelayAttack { get; init; } = .1f;
    public float AttackDuration { get; init; } = .7f;
    public Ease AttackEase { get; init; } = Ease.OutExpo;
    /// <summary>
    /// The pause at the far end, before the way back.
    /// </summary>
    public float HitFrameDuration { get; init; } = .2f;
    public float BackDuration { get; init; } = .2f;
    public Ease BackEase { get; init; } = Ease.OutExpo;
}
