/*
 * Sets the height of the idle bob and its one-way time: .8 up, then .8 down.
 */
namespace Game.Combat;

public sealed class FloatGearFloatingIdleProfile
{
    public float FloatHeight { get; init; } = .13f;
    public float FloatDuration { get; init; } = .8f;
}
