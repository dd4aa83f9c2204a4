namespace Game;

// What a run gives.
public static partial class Globals
{
    /// <summary>Given so far in this run.</summary>
    public static List<ResourceRewardData> TotalWaveRewardeds { get; set; } = [];
    /// <summary>Due when the wave is won.</summary>
    public static List<ResourceRewardData> WinWaveRewards { get; set; } = [];
    public static float GameplayRewardMultiplier { get; private set; } = 1;
    /// <summary>Names the run as the source of what it gives.</summary>
    public static string RewardPlacement { get; private set; } = "none";
    /// <summary>Event dungeons give double.</summary>
    public static bool DungeonRewardBoost { get; set; }

    public static float GetDungeonRewardMultiplier() => DungeonRewardBoost ? 2 : 1;

    public static string GetRewardPlacementOfDungeon(int dungeonId) => dungeonId switch
    {
        40101 => "dungeon_goldcave",
        40201 => "dungeon_skytower",
        40301 => "dungeon_fire",
        40401 => "dungeon_ice",
        40501 => "dungeon_plant",
        40601 => "dungeon_electric",
        _ => "dungeon",
    };

    public static void ClaimWinWaveRewardPack()
    {
        var rewards = WinWaveRewards.ApplyMultiplier(GameplayRewardMultiplier);
        rewards.Reward(RewardPlacement);
        TotalWaveRewardeds.AddRange(rewards);
        WinWaveRewards.Clear();
    }

    /// <summary>What the player takes home, the rarest first.</summary>
    public static RewardPack GenerateLootRewards()
    {
        var loot = new RewardPack(0, TotalWaveRewardeds.FindAll(reward => reward.Id != ResourceId.CombatGold && reward.Value >= 1)).StackSameId();
        return new(0, [.. loot.Rewards.Order(Comparer<ResourceRewardData>.Create(ResourceRewardDataExtensions.SortByRarity))]);
    }

    /// <summary>Parcels that open with these rewards are shown in short.</summary>
    public static void CheckSkipStarBreakReward(IEnumerable<ResourceRewardData> rewards)
    {
        if (GearCardStarBreakManager.Exists()) GearCardStarBreakManager.SkipNextAnimations = GearCardStarBreakManager.Instance.HasStarInReward(rewards);
    }

    static void ForgetRewards() =>
        (TotalWaveRewardeds, WinWaveRewards, GameplayRewardMultiplier, RewardPlacement, DungeonRewardBoost) = ([], [], 1, "none", false);
}
