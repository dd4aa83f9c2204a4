/*
 * Carries out upgrades and claims on the player's data and reports whether anything happened. Both
 * claim methods collect rewards through TakeMastery and TakeGift, which mark them as claimed while
 * collecting, and hand them to Grant, which pays them out. Marking comes before paying, so a
 * second tap finds nothing left to take.
 */
namespace Game;

/// <summary>What the armory does with a gear. Each does nothing when it can't be done, so that a late tap costs nothing.</summary>
public static class GearUpgrading
{
    static PlayerInfo Player => Globals.PlayerInfo;

    public static bool Upgrade(GearData gear)
    {
        // All checks stand before the first cost, so a refused upgrade takes nothing.
        if (gear.IsMaxUpgraded() || !gear.IsUpgradeable() || !Player.IsEquippedGear(gear.Id)) return false;
        var price = gear.GetGearUpgradeData();
        price.CardRequired.Cost("gear_upgrade");
        price.UpgradeRequires.Cost("gear_upgrade");
        Player.IncreaseGearUpgradeLevel(gear.UpgradeID);
        Player.TriggerGearStatChanged();
        return true;
    }

    /// <summary>
    /// A gear without a merge line counts as a line of its own.
    /// </summary>
    public static IReadOnlyList<GearData> LineOf(GearData gear) => Database.AllGearMerges.GetValueOrDefault(gear.GroupId)?.Gears ?? [gear];

    /// <summary>Claims all mastery levels that are reached, and the gifts of the whole line.</summary>
    public static bool ClaimAll(GearData gear) => Grant(TakeMastery(gear), LineOf(gear).SelectMany(TakeGift));

    /// <summary>The gifts for having met gears in a fight.</summary>
    public static bool ClaimCollection(params IReadOnlyList<GearData> gears) => Grant([], gears.SelectMany(TakeGift));

    public static bool IsCollectionClaimable(GearData gear) => Player.WasGearShowedInCombat(gear.Id) && !Player.WasGearCollectionClaimed(gear.Id);

    static IEnumerable<ResourceRewardData> TakeMastery(GearData gear)
    {
        if (gear.GetGearMasteryData() is not { } mastery) return [];
        var group = gear.DeclaredGroupId;
        // Made into a list before the claimed level is raised, as a lazy query could be read after
        // the mark and come out empty. Max also needs at least one level.
        var reached = mastery.GetClaimables(Player.GetGearMasteryPoint(group), Player.GetGearMasteryLevelClaimed(group)).ToList();
        if (reached.Count > 0) Player.MarkMasteryLevelClaimed(group, reached.Max(static level => level.Level));
        return reached.SelectMany(static level => level.Reward.GetReward());
    }

    /// <summary>
    /// Called through a lazy SelectMany, so the marking happens only when Grant reads the sequence,
    /// and must happen once.
    /// </summary>
    static IEnumerable<ResourceRewardData> TakeGift(GearData gear)
    {
        if (!IsCollectionClaimable(gear)) return [];
        Player.MarkGearCollectionClaimed(gear.Id);
        // Merge level 1 reads entry 0; levels above 5 read entry 4.
        return GlobalConfigs.GearCollectionItemReward[Math.Clamp(gear.MergeLevel, 1, 5) - 1].Rewards;
    }

    /// <summary>Each kind counts for itself, and both are shown together.</summary>
    static bool Grant(IEnumerable<ResourceRewardData> mastery, IEnumerable<ResourceRewardData> collection)
    {
        var received = new List<ResourceRewardData>();
        // ToList runs the lazy claims here, exactly once. Empty kinds are dropped, so the last
        // index belongs to a list that is really paid.
        var lists = new[] { (Rewards: mastery.ToList(), Source: "gear_mastery"), (Rewards: collection.ToList(), Source: "gear_collection") }.Where(static list => list.Rewards.Count > 0).ToList();
        foreach (var (i, (rewards, source)) in lists.Index())
        {
            rewards.StackSameId();
            // With two lists, the first callback only gathers and the second opens the popup. This
            // relies on the callbacks coming in list order.
            RewardManager.Instance.Reward(rewards, result =>
            {
                received.AddRange(result);
                if (i < lists.Count - 1) return;
                received.StackSameId();
                RewardReceivedPopup.Show(received);
            }, source, claim: true, showRewardPopup: false);
        }
        return lists.Count > 0;
    }
}
