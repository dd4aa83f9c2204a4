namespace Game;

/// <summary>One wave of a chapter. Packs are those of the reward table itself, shared by all who name them.</summary>
public class LevelData
{
    /// <summary>Equal to the chapter's <see cref="Campaign.LevelId"/>.</summary>
    public int Id { get; init; }
    public int WaveId { get; init; }
    public int SpawnId { get; init; }
    public bool BossWave { get; init; }
    public bool HasFog { get; init; }
    public float RecommendCp { get; init; }
    public float ActiveSkillPowerMod { get; init; } = 1;

    /// <summary>Gears that the chest offers first.</summary>
    public List<int> InitialGearsPool { get; init; } = [];
    /// <summary>Traits that the first pick offers first.</summary>
    public List<int> InitialBuffPool { get; init; } = [];
    /// <summary>Gears that lie in the bag when the wave begins.</summary>
    public List<LevelStartGear> StartGears { get; init; } = [];
    public int MinSlotNumber { get; init; }

    public RewardPack[] RewardPacks { get; init; } = [];
    public RewardPack Rewards { get; init; } = new(0);
    public RewardPack DropBundleRewards { get; init; } = new(0);
    public RewardPack? MilestoneRewards { get; init; }
    public float AdsRewardChance { get; init; }

    /// <summary>One pick of the trait shop each.</summary>
    public List<CombatChestData> ShopData { get; init; } = [];
    /// <summary>The shops as the table writes them; not empty when the wave has any.</summary>
    public string ShopID { get; init; } = "";
    public float DelayOpenTraitShop { get; init; }
    public ChestData? ChestData { get; init; }
    /// <summary>Its run gold is what the monsters of the wave before drop.</summary>
    public RewardPack? ChestRewards { get; init; }
    public float GearWeightMod { get; init; }
    public int MaxCountMod { get; init; }

    public int[] EnvironmentSkillIds { get; init; } = [];
    public string[] EnvironmentSkillIconNames { get; init; } = [];
    public string[] EnvironmentSkillDescriptions { get; init; } = [];

    /// <summary>Gold caves: at which shares of health how much gold drops.</summary>
    public float[] HpRewardMilestone { get; init; } = [];
    public int[] RandomGoldDrop { get; init; } = [];

    public int RecycleFreeChargePerWave { get; init; }
    public int RecycleChargeByAds { get; init; }
    public int BenchFreeChargePerWave { get; init; }
    public int BenchChargeByAds { get; init; }

    public bool HasMilestoneReward() => MilestoneRewards != null;
    public int GetMilestoneRewardId() => MilestoneRewards?.Id ?? 0;
}
