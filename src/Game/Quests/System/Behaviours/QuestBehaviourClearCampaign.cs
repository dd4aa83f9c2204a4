/*
 * Counts matching clears until the quest is completed. StartCheck catches up with the listed
 * campaigns already cleared in the save.
 */
namespace Game.QuestSystem;

public sealed class QuestBehaviourClearCampaign : QuestBehaviourCounter, ITrackCampaignCleared, IOnTrackCheck
{
    public List<int> CampaignIds = [];

    public void Track(int campaignId)
    {
        if (!IsCompleted() && Matches(CampaignIds, campaignId)) Increase(1);
    }

    public void StartCheck() => CatchUp(CampaignIds.Count(QuestSystemManager.SaveProvider.IsCampaginCleared));
}
