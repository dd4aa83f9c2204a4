namespace Game.AFKRewardSystem;

/// <summary>The patrol: finds something every few minutes, also while the game is closed, until its pockets are full.</summary>
public sealed class AFKRewardManager : Singleton<AFKRewardManager>
{
    const int WorthTheWay = 1000;

    /// <summary>Minutes from find to find.</summary>
    public float _tickDurationInMinute { get; init; } = 5;
    /// <summary>Minutes before anything can be taken.</summary>
    public float _miniumClaimTimeInMinute { get; init; } = 20;

    /// <summary>Null when neither this chapter nor one before it has a patrol.</summary>
    public PatrolData? CurrentPatrolData { get; private set; }
    /// <summary>So many finds were added.</summary>
    public Subject<int> OnRewardChanged { get; } = new();

    static PlayerInfo Player => Globals.PlayerInfo;

    public TimeSpan GetMaxAfkDuration() => TimeSpan.FromHours(Player.GetStat(StatName.MaxAfkTime)?.Value ?? 0);
    public bool IsMaxDurationNow() => NetworkTime.TimeNow > Player.GetAFKStartTime() + GetMaxAfkDuration();
    /// <summary>Stands still when the patrol's time is over.</summary>
    public DateTime GetTimeNow() => IsMaxDurationNow() ? Player.GetAFKStartTime() + GetMaxAfkDuration() : NetworkTime.TimeNow;
    public TimeSpan GetAFKTime() => GetTimeNow() - Player.GetAFKStartTime();

    public TimeSpan GetTimeToClaimReward()
    {
        var wait = Player.GetAFKStartTime().AddMinutes(_miniumClaimTimeInMinute) - NetworkTime.TimeNow;
        return wait > TimeSpan.Zero ? wait : TimeSpan.Zero;
    }

    public float GetGoldPerHour() => 60 / _tickDurationInMinute * (CurrentPatrolData?.GoldPerTick ?? 0);

    public int NewRewardCount() => IsTimeKnown ? (int)Math.Max(0, (GetTimeNow() - Player.GetAFKLastCheckTime()).TotalMinutes / _tickDurationInMinute) : 0;

    /// <summary>Adds so many finds to what waits for the player.</summary>
    public void CalculateReward(int rewardCount)
    {
        if (rewardCount <= 0 || !Player.IsFeatureMineUnlocked() || CurrentPatrolData is null) return;
        CalculateReward(rewardCount, Player.AddAFKReward);
        Player.AddTimeToAFKLastCheckTime(rewardCount * _tickDurationInMinute);
        OnRewardChanged.OnNext(rewardCount);
    }

    public void CalculateReward(int tickCount, Action<int, int> onFound)
    {
        if (!Player.IsFeatureMineUnlocked() || CurrentPatrolData is not { } patrol) return;
        for (var tick = 0; tick < tickCount; tick++)
        {
            onFound(ResourceId.Gold, patrol.GoldPerTick);
            foreach (var id in patrol.RewardIds)
                if (Database.AllRewardPacks.TryGetValue(id, out var pack))
                    foreach (var find in pack.GetReward()) onFound(find.Id, find.Value);
        }
    }

    /// <summary>Without the true time nobody can say how much was found.</summary>
    public static bool IsTimeKnown => NetworkTime.HasInternetConnection;

    /// <summary>Whether the finds are worth a visit.</summary>
    public bool ShouldClaimAFK()
    {
        if (!IsTimeKnown || GetTimeToClaimReward() > TimeSpan.Zero) return false;
        return IsMaxDurationNow() || Player.GetAFKRewards().Any(static find => Database.GetResource<EquipmentData>(find.Id) is not null || find is { Id: ResourceId.Gold, Value: >= WorthTheWay });
    }

    public void ClaimReward()
    {
        if (!IsTimeKnown) return;
        // The patrol may be back before it was counted for the first time.
        CalculateReward(NewRewardCount());
        var finds = Player.GetAFKRewards().ToList();
        Player.ResetAFKStartTime();
        ClaimRewards(finds, "patrol_afk");
        Player.InvokeClaimReward();
    }

    public void ClaimQuickAFKRewardByEnergy()
    {
        if (ClaimQuickAFKRewards()) Player.IncreaseQuickAFKRewardBySpendEnergyCount();
    }

    public void ClaimQuickAFKRewardByAds()
    {
        if (ClaimQuickAFKRewards()) Player.IncreaseQuickAFKRewardByWatchAdsCount();
    }

    public bool ClaimQuickAFKRewards()
    {
        if (!Player.HasQuickAFKRewards()) return false;
        ClaimRewards(Player.GetQuickRewards(), "patrol_quick");
        Player.ClearQuickRewards();
        Player.IncreaseQuickAFKRewardCount();
        RollQuickRewards();
        Player.InvokeClaimQuickReward();
        return true;
    }

    public static void ClaimRewards(IReadOnlyCollection<ResourceRewardDataRef> rewards, string placement) =>
        RewardManager.Instance.Reward([.. rewards.Select(static reward => reward.ToResourceRewardData())], null, placement, claim: true, showRewardPopup: true);

    protected override void OnAwake()
    {
        LoadCurrentPatrolData();
        if (!Player.HasQuickAFKRewards()) RollQuickRewards();
        Player.OnMainCampaginProgressedEvent += OnProgressed;
        Observable.Interval(TimeSpan.FromSeconds(1), Engine.Current.GameTime).Subscribe(_ => CalculateReward(NewRewardCount())).RegisterTo(DestroyToken);
    }

    protected override void OnDestroy() => Player.OnMainCampaginProgressedEvent -= OnProgressed;

    void OnProgressed(int progress)
    {
        LoadCurrentPatrolData();
        Player.ClearQuickRewards();
        RollQuickRewards();
    }

    // Whoever has won the last chapter patrols there.
    void LoadCurrentPatrolData()
    {
        for (var i = Math.Min(Player.GetMainCampaignProgress(), Database.AllCampaigns.Count) - 1; i >= 0; i--)
        {
            if (Database.AllPatrols.FirstOrDefault(patrol => patrol.CampaignId == Database.AllCampaigns[i].Id) is not { } found) continue;
            CurrentPatrolData = found;
            return;
        }
    }

    void RollQuickRewards() => CalculateReward(GlobalConfigs.QuickHuntTickNumber, Player.AddQuickAFKReward);
}
