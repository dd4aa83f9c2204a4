/*
 * Sets the length of the kick and its one-way time: .1 out, .1 back.
 */
namespace Game.Combat;

public sealed class FloatGearRecoilProfile
{
    public float RecoilDistance { get; init; } = .2f;
    public float RecoilDuration { get; init; } = .1f;
}
