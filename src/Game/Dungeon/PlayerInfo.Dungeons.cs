namespace Game;

// What happens in event dungeons.
public partial class PlayerInfo
{
    /// <summary>For the quests; a sweep counts as a victory.</summary>
    public void ReportDungeonResult(int dungeonId, int level, bool isWon) => TrackCampaignResult(dungeonId, level, isWon ? 1 : 0, mode: 1);
}
