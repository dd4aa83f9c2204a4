namespace Game;

// How a run went.
public partial class PlayerInfo
{
    /// <param name="level">Of a victory all waves of the chapter, of a defeat the wave from 0.</param>
    public void ReportCampaignResult(int campaignId, int level, bool isWon) => TrackCampaignResult(campaignId, level, isWon ? 1 : 0, mode: 0);

    // What quests count.
    partial void TrackCampaignResult(int campaignId, int level, int result, int mode);
}
