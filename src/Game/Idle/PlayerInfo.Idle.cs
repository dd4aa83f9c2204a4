/*
 * Keeps the patrol's progress in PlayerDataAFK: when it set out, up to when finds are counted,
 * what was found, and how many quick patrols were used. AFKRewardManager does the counting and
 * calls in here to store results. The methods that change this data save it themselves, so callers
 * needn't.
 */
namespace Game;

// The patrol's part of the profile.
public partial class PlayerInfo
{
    public event Action? OnAFKRewardClaimedEvent, ONQuickAFKRewardClaimedEvent;

    public bool IsFeatureMineUnlocked() => IsFeatureUnlocked(Mine);

    /// <summary>Sends the patrol out for the first time, as soon as the feature is open.</summary>
    public void InitializeAFKReward()
    {
        // The flag makes repeated calls harmless: a patrol already under way keeps its start time
        // and finds.
        if (PlayerDataAFK.HadAFKReward || !IsFeatureMineUnlocked()) return;
        // Set before the reset, whose save then stores the flag too.
        PlayerDataAFK.HadAFKReward = true;
        ResetAFKStartTime();
    }

    public DateTime GetAFKStartTime() => TypeConverter.ConvertEpochToDateTime(PlayerDataAFK.AFKStartTime);
    public DateTime GetAFKLastCheckTime() => TypeConverter.ConvertEpochToDateTime(PlayerDataAFK.AFKLastCheckTime);

    /// <summary>A new patrol begins now, with nothing found yet.</summary>
    public void ResetAFKStartTime()
    {
        // Both times must start equal, or time before this patrol would count towards its finds.
        PlayerDataAFK.AFKStartTime = PlayerDataAFK.AFKLastCheckTime = GetTimeNowInLong();
        PlayerDataAFK.AFKRewards.Clear();
        SavePlayerAfk();
    }

    public void AddTimeToAFKLastCheckTime(double timeInMinute)
    {
        // Epoch times are in seconds. The time moves on by the counted finds instead of jumping to
        // now, so the rest isn't lost: after 12 minutes, two finds move it by 600 seconds and 2
        // minutes stay.
        PlayerDataAFK.AFKLastCheckTime += (long)(timeInMinute * 60);
        SavePlayerAfk();
    }

    public void AddAFKReward(int id, int value) => AddFind(PlayerDataAFK.AFKRewards, id, value);
    public void AddQuickAFKReward(int id, int value) => AddFind(PlayerDataAFK.QuickAFKRewards, id, value);
    public IReadOnlyList<ResourceRewardDataRef> GetAFKRewards() => PlayerDataAFK.AFKRewards;

    /// <summary>The first quick patrol finds the same for everybody.</summary>
    public IReadOnlyCollection<ResourceRewardDataRef> GetQuickRewards() => PlayerDataAFK.QuickAFKRewardedCount > 0 ? PlayerDataAFK.QuickAFKRewards : GlobalConfigs.QuickPatrolFirstTime;
    /// <summary>
    /// Before the first quick patrol this looks at the fixed list, not at what was rolled.
    /// </summary>
    public bool HasQuickAFKRewards() => GetQuickRewards().Count > 0;

    public void ClearQuickRewards()
    {
        PlayerDataAFK.QuickAFKRewards.Clear();
        SavePlayerAfk();
    }

    public void IncreaseQuickAFKRewardCount() => Count(ref PlayerDataAFK.QuickAFKRewardedCount);
    public void IncreaseQuickAFKRewardBySpendEnergyCount() => Count(ref PlayerDataAFK.QuickAFKRewardBySpendEnergyCountToday);
    public void IncreaseQuickAFKRewardByWatchAdsCount() => Count(ref PlayerDataAFK.QuickAFKRewardByWatchAdsCountToday);

    public void CheckAndResetQuickAFKRewardCounts()
    {
        // Callers ask every second or every frame, so nothing is written until a refresh is due.
        if (!PlayerDataAFK.QuickAFKRewardChanceRefreshTime.ShouldRefresh) return;
        PlayerDataAFK.QuickAFKRewardBySpendEnergyCountToday = PlayerDataAFK.QuickAFKRewardByWatchAdsCountToday = 0;
        PlayerDataAFK.QuickAFKRewardChanceRefreshTime.SaveLastRefreshTime();
        SavePlayerAfk();
    }

    public int GetQuickAFKRewardBySpendEnergyCount() => PlayerDataAFK.QuickAFKRewardBySpendEnergyCountToday;
    public int GetQuickAFKRewardByWatchAdsCount() => PlayerDataAFK.QuickAFKRewardByWatchAdsCountToday;
    /// <summary>
    /// A missing stat means no quick patrols, and a fraction is cut off.
    /// </summary>
    public int GetQuickPatrolLimitPerDay() => (int)(GetStat(StatName.QuickPatrolLimit)?.Value ?? 0);
    public int GetQuickPatrolLimitAdsPerDay() => (int)(GetStat(StatName.QuickPatrolLimitAds)?.Value ?? 0);
    /// <summary>
    /// Falls below zero if the limit drops under what was used today, so callers clamp it or test
    /// for more than zero.
    /// </summary>
    public int GetRemainQuickAFKBySpendEnergyToday() => GetQuickPatrolLimitPerDay() - GetQuickAFKRewardBySpendEnergyCount();
    public int GetRemainQuickAFKByWatchAdsToday() => GetQuickPatrolLimitAdsPerDay() - GetQuickAFKRewardByWatchAdsCount();

    public void InvokeClaimReward() => OnAFKRewardClaimedEvent?.Invoke();
    public void InvokeClaimQuickReward() => ONQuickAFKRewardClaimedEvent?.Invoke();

    void AddFind(List<ResourceRewardDataRef> finds, int id, int value)
    {
        // Keeps one entry per id. The sum is made as a long and capped, so a full stack stays at
        // int.MaxValue instead of turning negative.
        if (finds.Find(find => find.Id == id) is { } known) known.Value = (int)Math.Min((long)known.Value + value, int.MaxValue);
        else finds.Add(new() { Id = id, Value = value });
        SavePlayerAfk();
    }

    /// <summary>
    /// Takes the counter by reference, so that the field itself has grown before the save.
    /// </summary>
    void Count(ref int counter)
    {
        counter++;
        SavePlayerAfk();
    }
}
