namespace Game.EventDungeon;

/// <summary>One difficulty level of an event dungeon, and what it pays.</summary>
public class EventDungeonViewState(ExcelEventDungeonData item)
{
    public readonly ExcelEventDungeonData item = item;

    RewardPack[]? firstLootRewardPacks;

    public string LevelName => Texts.Get("ED/Level", item.Dungeon_Level);

    public bool IsChapterUnlocked() => Globals.PlayerInfo.IsCampaignCompleted(item.Unlock_Chapter_ID);
    public string GetChapterUnlockContent() => Texts.Get("ED/INFO_POPUP_UNLOCK_TEXT", Database.GetCampaign(item.Unlock_Chapter_ID)?.LocalizedName ?? "Undefined");
    public bool IsLevelCleared() => Globals.PlayerInfo.EventDungeonSaveData.GetEventDungeonProgress(item.Dungeon_ID)?.unlockedLevel >= item.Dungeon_Level;

    /// <summary>Its waves.</summary>
    public IEnumerable<LevelData> GetWaves() => Database.GetLevels(item.Dungeon_Level_ID);

    /// <summary>The shares of the monsters' life at which coins drop, and how many, from the first number to before the second.</summary>
    public (float[] Milestones, int[] Bounds) GetLevelGoldDropInfo()
    {
        if (GetWaves().FirstOrDefault() is { } wave) return (wave.HpRewardMilestone, wave.RandomGoldDrop);
        Log.Error("level is null");
        return ([], []);
    }

    // ---- rewards ----

    public RewardPack[] GetLevelRewardPacks() => [.. GetWaves().SelectMany(static wave => wave.RewardPacks.Prepend(wave.Rewards)).Select(Raise)];

    /// <summary>Only the first victory brings them.</summary>
    public RewardPack[] GetFirstLootRewardPacks() => firstLootRewardPacks ??=
        [.. item.First_Loot_Reward.Split(';').Select(static id => Database.AllRewardPacks.GetValueOrDefault(TypeConverter.ParseInt(id))).OfType<RewardPack>()];

    public RewardPack[] GetAllLevelRewardpacks(bool containFirstLoot) => containFirstLoot ? [.. GetFirstLootRewardPacks(), .. GetLevelRewardPacks()] : [.. GetLevelRewardPacks()];

    /// <summary>The player may have to choose what comes out of them.</summary>
    public RewardPack[] GetDropBundleRewards() => [.. GetWaves().Select(static wave => Raise(wave.DropBundleRewards))];

    public List<ResourceRewardData> GetOverviewRewards() => [.. GetLevelRewardPacks().Concat(GetDropBundleRewards()).SelectMany(static pack => pack.Rewards)];

    /// <summary>What a sweep brings: granted at once, and shown.</summary>
    public async Task ClaimRewards(CancellationToken cancellationToken)
    {
        var placement = Globals.GetRewardPlacementOfDungeon(item.Dungeon_ID);
        List<ResourceRewardData> claimed = [.. GetAllLevelRewardpacks(containFirstLoot: !IsLevelCleared()).SelectMany(pack => pack.Reward(placement))];
        claimed.AddRange(await ClaimDropRewards(placement, cancellationToken));
        if (claimed.Count > 0) RewardReceivedPopup.Show(new RewardPack(0, claimed));
        else Log.Warning("reward pack is empty");
    }

    public async Task<List<ResourceRewardData>> ClaimDropRewards(string placement, CancellationToken cancellationToken)
    {
        // All stand in the profile before the player is asked about the first.
        var lists = GetDropBundleRewards().Select(pack => RewardManager.Instance.RewardAsync(pack.Rewards, placement, claim: true, showRewardPopup: false, cancellationToken)).ToArray();
        return [.. (await Task.WhenAll(lists)).SelectMany(static claimed => claimed)];
    }

    /// <summary>Until there is a page on which the player may choose. Who never sees it is asked at home.</summary>
    /// <returns>What <see cref="PlayerInfo.RemovePendingReward"/> takes; null when there are none.</returns>
    public string? KeepDropRewards(string placement)
    {
        List<ItemDefine> items = [.. GetDropBundleRewards().SelectMany(static pack => pack.Rewards).Select(static reward => new ItemDefine(reward.Id, reward.Value, reward.IsUp))];
        if (items.Count == 0) return null;
        var id = Guid.NewGuid().ToString();
        Globals.PlayerInfo.AddPendingReward(id, items, placement);
        return id;
    }

    static RewardPack Raise(RewardPack pack) => pack.ApplyMultiplier(Globals.GetDungeonRewardMultiplier());
}
