namespace Game;

// Offers with an end: chains of packs, and packs for beginners. Their times are Unix seconds, unlike the profile's others.
public partial class PlayerInfo
{
    /// <summary>The player has taken a step of a chain. Tells its place in the chain and what it gave.</summary>
    public event Action<int, List<ResourceRewardData>>? OnChainStepTaken;

    /// <summary>For offers whose packs are empty: what they pay stands elsewhere.</summary>
    public void DeliverOffer(ShopPackData pack)
    {
        if (IAPManager.IsAdsRemoval1(pack.IapProductId)) InvokeAdsRemovalPurchasedEvent();
        if (pack.Category == ShopCategory.NewbiePack && NewbieFindByGroupId(pack.GroupId, out var newbie)) newbie.Purchase();
        // What was paid for comes also when the chain has ended meanwhile.
        if (pack.Category == ShopCategory.ChainedPack && PlayerChainPackEventData.List.Find(chain => NextStep(chain) is { Is_Iap: true } step && step.Shop_ID == pack.Id) is { } chain) TakeStep(chain);
    }

    /// <summary>Gives what the chain's next step holds. Does nothing for any other step.</summary>
    public void TakeChainStep(int groupId, int level)
    {
        if (OpenChainPacks.FirstOrDefault(chain => chain.GroupId == groupId && chain.Level == level) is { } chain) TakeStep(chain);
    }

    void TakeStep(ChainPackData chain)
    {
        if (NextStep(chain) is not { } step) return;
        var level = chain.Level;
        chain.Claim();
        SaveChainPack();
        var rewards = step.RewardPack.GetReward();
        // What is inside of a bundle must be seen; all else flies to its bar.
        RewardManager.Instance.Reward(rewards, null, "chain_pack", claim: true, showRewardPopup: Database.IsRewardBundle(rewards));
        OnChainStepTaken?.Invoke(level, rewards);
    }

    // Those that were not said to have ended, in the order in which they began.
    IEnumerable<ChainPackData> RunningChainPacks => PlayerChainPackEventData.List.Where(chain => !chain.IsExpired());

    IEnumerable<ChainPackData> OpenChainPacks => RunningChainPacks.Where(static chain => chain.RemainDuration() > 0);

    /// <param name="duration">In days; 0 never ends.</param>
    public void ChainPackInitialize(int groupId, int duration)
    {
        PlayerChainPackEventData.Histories.Add(groupId);
        PlayerChainPackEventData.List.Add(new(groupId, duration));
    }

    /// <summary>It began once, and never does again.</summary>
    public bool ChainPackContainsGroup(int groupId) => PlayerChainPackEventData.Histories.Contains(groupId);

    /// <summary>Ends those whose time is up. Until then they go on.</summary>
    public void CheckChainPackExpired()
    {
        foreach (var chain in RunningChainPacks)
            if (chain.RemainDuration() <= 0) chain.SetExpire();
    }

    public bool IsChainPackExpired() => !RunningChainPacks.Any();
    public int GetChainPackCount() => RunningChainPacks.Count();

    /// <summary>Until the first one ends, in seconds.</summary>
    public long ChainPackGetRemainingTime() => Shortest(OpenChainPacks.Select(chain => chain.RemainDuration()));
    public long ChainPackGetRemainingTimeByGroup(int groupId) => RunningChainPacks.FirstOrDefault(chain => chain.GroupId == groupId)?.RemainDuration() ?? 0;

    /// <summary>The step that comes next, from 1; 0 for a chain that never began.</summary>
    public int GetChainPackLevel(int groupId) => PlayerChainPackEventData.List.Find(chain => chain.GroupId == groupId)?.Level ?? 0;

    public bool HasUnclaimedChainPack() => OpenChainPacks.Any(chain => NextStep(chain) is not null);
    /// <summary>Something is there for free.</summary>
    public bool IsChainPackEnableNotify() => OpenChainPacks.Any(chain => NextStep(chain) is { Is_Iap: false });

    /// <param name="level">Only if this is the chain's next step.</param>
    public void ChainPackClaimItem(int groupId, int level)
    {
        var claimed = RunningChainPacks.Where(chain => chain.GroupId == groupId && chain.Level == level).ToList();
        if (claimed.Count == 0) return;
        claimed.ForEach(chain => chain.Claim());
        SaveChainPack();
    }

    /// <summary>Those that end first come first.</summary>
    public bool ChainPackFindByIndex(int index, out int groupId)
    {
        groupId = RunningChainPacks.OrderBy(chain => chain.RemainDuration()).ElementAtOrDefault(index)?.GroupId ?? 0;
        return index < GetChainPackCount();
    }

    public void DeleteChainPackEvent() => SaveManager.ForceDeleteSave(PlayerDataFileName.PlayerChainPackEvent);

    /// <param name="duration">In days; 0 never ends.</param>
    public void NewbieUnlockGroup(int groupId, int duration)
    {
        if (IsNewbieUnlocked(groupId)) return;
        PlayerNewbieEventData.List.Add(new(groupId, duration, TimeUtils.ToUnix(NetworkTime.TimeNow)));
        SaveNewbie();
    }

    public bool IsNewbieUnlocked(int groupId) => NewbieFindByGroupId(groupId, out _);

    public bool NewbieFindByGroupId(int groupId, [NotNullWhen(true)] out NewbieData? newbie)
    {
        newbie = PlayerNewbieEventData.List.Find(newbie => newbie.GroupId == groupId);
        return newbie is not null;
    }

    public bool NewbieFindByIndex(int index, [NotNullWhen(true)] out NewbieData? newbie)
    {
        newbie = PlayerNewbieEventData.List.ElementAtOrDefault(index);
        return newbie is not null;
    }

    public bool IsNewbieExistByIndex(int index) => index < PlayerNewbieEventData.List.Count;

    /// <summary>All offers were announced.</summary>
    public void NewbieTriggerUnlock()
    {
        PlayerNewbieEventData.List.ForEach(newbie => newbie.ShowUnlock());
        SaveNewbie();
    }

    /// <summary>A day that was paid for waits to be claimed.</summary>
    public bool IsNewbieEnableNotify() => PlayerNewbieEventData.List.Exists(newbie =>
        newbie.IsPurchased && Enumerable.Range(0, 3).Any(day => newbie.IsUnlockedDay(day) && !newbie.IsClaimedDay(day)));

    public bool IsNewbieExpired() => PlayerNewbieEventData.List.TrueForAll(newbie => newbie.IsExpired());
    public bool IsNewbieDone() => PlayerNewbieEventData.List.TrueForAll(newbie => newbie.IsDone());

    /// <summary>Until the first offer ends that can still be bought, in seconds; 0 when there is none.</summary>
    public int NewbieGetRemainingTime() => (int)Shortest(PlayerNewbieEventData.List.Where(newbie => !newbie.IsExpired() && !newbie.IsPurchased).Select(newbie => (long)newbie.RemainDuration()));

    public void DeleteNewbieEvent() => SaveManager.ForceDeleteSave(PlayerDataFileName.PlayerNewbieEvent);

    static ChainPackConfig? NextStep(ChainPackData chain) =>
        Database.AllChainPacks.TryGetValue(chain.GroupId, out var steps) && chain.Level >= 1 && chain.Level <= steps.Count ? steps[chain.Level - 1] : null;

    // An offer in its very last second doesn't count beside others.
    static long Shortest(IEnumerable<long> times)
    {
        var shortest = 0L;
        foreach (var time in times)
            if (shortest == 0 || time < shortest) shortest = time;
        return shortest;
    }
}
