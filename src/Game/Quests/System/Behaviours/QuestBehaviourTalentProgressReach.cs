/*
 * Follows one talent's progress, read from the save or set by a report: the -1 before the first
 * talent shows as 0.
 */
namespace Game.QuestSystem;

public sealed class QuestBehaviourTalentProgressReach : QuestBehaviourReachProgress, ITrackTalentProgressReached
{
    public int TalentId;

    // People count from 1.
    public override int GetCurrentProgress() => QuestSystemManager.SaveProvider.GetTalentProgress(TalentId) + 1;

    public void Track(int talentId, int currentProgress)
    {
        if (talentId == TalentId) CurrentProgress = currentProgress + 1;
    }
}
