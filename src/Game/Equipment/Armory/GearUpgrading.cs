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

    /// <summary>Claims all mastery levels that are reached.</summary>
    public static bool ClaimMastery(GearData gear)
    {
        if (gear.GetGearMasteryData() is not { } mastery) return false;
        var group = gear.DeclaredGroupId;
        var reached = mastery.GetClaimables(Player.GetGearMasteryPoint(group), Player.GetGearMasteryLevelClaimed(group)).ToList();
        if (reached.Count == 0) return false;
        Player.MarkMasteryLevelClaimed(group, reached.Max(static level => level.Level));
        Grant(reached.SelectMany(static level => level.Reward.GetReward()), "gear_mastery");
        return true;
    }

    /// <summary>The gift for having met a gear in a fight.</summary>
    public static bool ClaimCollection(GearData gear)
    {
        if (!IsCollectionClaimable(gear)) return false;
        Player.MarkGearCollectionClaimed(gear.Id);
        Grant(GlobalConfigs.GearCollectionItemReward[Math.Clamp(gear.MergeLevel, 1, 5) - 1].Rewards, "gear_collection");
        return true;
    }

    public static bool IsCollectionClaimable(GearData gear) => Player.WasGearShowedInCombat(gear.Id) && !Player.WasGearCollectionClaimed(gear.Id);

    static void Grant(IEnumerable<ResourceRewardData> rewards, string source)
    {
        List<ResourceRewardData> all = [.. rewards];
        all.StackSameId();
        RewardManager.Instance.Reward(all, null, source, claim: true, showRewardPopup: true);
    }
}
