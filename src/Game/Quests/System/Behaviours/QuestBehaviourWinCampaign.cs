/*
 * Adds one for each reported result that matches campaign, level, result and mode together. If any
 * of the four fails, the run does not count.
 */
namespace Game.QuestSystem;

public sealed class QuestBehaviourWinCampaign : QuestBehaviourCounter, ITrackCampaignResult
{
    public List<int> CampaignIds = [];
    public int Level = -1;
    /// <summary>1 for victories, 0 for defeats.</summary>
    public int Result = -1;
    /// <summary>0 for chapters, 1 for dungeons.</summary>
    public int Mode = -1;

    public void Track(int campaignId, int level, int result, int mode)
    {
        if (Matches(CampaignIds, campaignId) && Matches(Level, level) && Matches(Result, result) && Matches(Mode, mode)) Increase(1);
    }
}
