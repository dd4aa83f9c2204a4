namespace Game;

/// <summary>What the patrol has found while the player was away.</summary>
public class PlayerDataAFK
{
    /// <summary>The patrol has set out once.</summary>
    public bool HadAFKReward;
    public long AFKStartTime;
    /// <summary>Up to when the finds are counted.</summary>
    public long AFKLastCheckTime;
    public List<ResourceRewardDataRef> AFKRewards = [];
    public List<ResourceRewardDataRef> QuickAFKRewards = [];
    public ShopRefreshTime QuickAFKRewardChanceRefreshTime = new(RefreshType.Daily);
    public int QuickAFKRewardBySpendEnergyCountToday;
    public int QuickAFKRewardByWatchAdsCountToday;
    public int QuickAFKRewardedCount;
}
