/*
 * Adds one for each equipment upgrade whose level id matches LevelIds.
 */
namespace Game.QuestSystem;

public sealed class QuestBebaviourUpgradeEquipment : QuestBehaviourCounter, ITrackEquipmentUpgraded
{
    public List<int> LevelIds = [];

    public void Track(int levelId)
    {
        if (Matches(LevelIds, levelId)) Increase(1);
    }
}
