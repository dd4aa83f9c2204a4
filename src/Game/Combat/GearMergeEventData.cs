/*
 * Carries the gear that came out of a merge, under GearMerged.
 */
namespace Game.Combat;

public class GearMergeEventData : PlayerActionEventData
{
    public GearMergeEventData() => EventType = PlayerActionEventType.GearMerged;

    public required Gear NewGear { get; init; }
}
