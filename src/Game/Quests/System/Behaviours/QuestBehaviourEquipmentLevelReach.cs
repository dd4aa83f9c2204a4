/*
 * Follows one equipment level, read from the save or set by a report: a stored 4 shows as 5.
 */
namespace Game.QuestSystem;

public sealed class QuestBehaviourEquipmentLevelReach : QuestBehaviourReachProgress, ITrackEquipmentLevelReached
{
    public int LevelId;

    // People count from 1.
    public override int GetCurrentProgress() => QuestSystemManager.SaveProvider.GetEquipmentLevel(LevelId) + 1;

    public void Track(int levelId, int currentLevel)
    {
        if (levelId == LevelId) CurrentProgress = currentLevel + 1;
    }
}
