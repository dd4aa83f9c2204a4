namespace Game;

/// <summary>What the armory does with a gear. Each does nothing when it can't be done, so that a late tap costs nothing.</summary>
public static class GearUpgrading
{
    static PlayerInfo Player => Globals.PlayerInfo;

    public static bool Upgrade(GearData gear)
    {
        if (gear.IsMaxUpgraded() || !gear.IsUpgradeable() || !Player.IsEquippedGear(gear.Id)) return false;
        var price = gear.GetGearUpgradeData();
        price.CardRequired.Cost("gear_upgrade");
        price.UpgradeRequires.Cost("gear_upgrade");
        Player.IncreaseGearUpgradeLevel(gear.UpgradeID);
        Player.TriggerGearStatChanged();
        return true;
    }

    /// <summary>Claims all mastery levels that are reached, and the gifts of the whole line.</summary>
    public static bool ClaimAll(GearData gear) =>
        Grant([.. TakeMastery(gear), .. (Database.AllGearMerges.GetValueOrDefault(gear.GroupId)?.Gears ?? [gear]).SelectMany(TakeGift)], "gear_mastery");

    /// <summary>The gift for having met a gear in a fight.</summary>
    public static bool ClaimCollection(GearData gear) => Grant([.. TakeGift(gear)], "gear_collection");

    public static bool IsCollectionClaimable(GearData gear) => Player.WasGearShowedInCombat(gear.Id) && !Player.WasGearCollectionClaimed(gear.Id);

    static IEnumerable<ResourceRewardData> TakeMastery(GearData gear)
    {
        if (gear.GetGearMasteryData() is not { } mastery) return [];
        var group = gear.DeclaredGroupId;
        var reached = mastery.GetClaimables(Player.GetGearMasteryPoint(group), Player.GetGearMasteryLevelClaimed(group)).ToList();
        if (reached.Count > 0) Player.MarkMasteryLevelClaimed(group, reached.Max(static level => level.Level));
        return reached.SelectMany(static level => level.Reward.GetReward());
    }

    static IEnumerable<ResourceRewardData> TakeGift(GearData gear)
    {
        if (!IsCollectionClaimable(gear)) return [];
        Player.MarkGearCollectionClaimed(gear.Id);
        return GlobalConfigs.GearCollectionItemReward[Math.Clamp(gear.MergeLevel, 1, 5) - 1].Rewards;
    }

    static bool Grant(List<ResourceRewardData> rewards, string source)
    {
        if (rewards.Count == 0) return false;
        rewards.StackSameId();
        RewardManager.Instance.Reward(rewards, null, source, claim: true, showRewardPopup: true);
        return true;
    }
}
