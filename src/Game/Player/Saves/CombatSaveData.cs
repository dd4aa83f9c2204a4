namespace Game;

/// <summary>A run as it was left. A new one stands for no run. The order of the members is their order in the file.</summary>
public class CombatSaveData
{
    public int CampaignId;
    /// <summary>In an event dungeon its level.</summary>
    public int WaveReached;
    /// <summary>The last wave that has given its start rewards.</summary>
    public int ReceivedRewardWaveReached = -1;
    public int Gold;
    public float PlayerHp;
    public List<PlayerSkillData>? PlayerSkillDatas;
    public List<GearData>? GearDatas;
    public int[]? NewGearThisWave;
    public string? BagLayoutName;
    public IntArray[]? BagSlotUnlockeds;
    public int LastBuffSelectedWave = -1;
    public List<BuffData>? SelectedBuffIds;
    public int BuffRerollCount;
    public int BuffTakeAllCount;
    public int BuffTakeAllByAdsCount;
    public int RerollCount;
    public int FreeRerollCount;
    public int RerollPriceIndex;
    public int LastFirstSpawnGearWave = -1;
    public int AdsGearRerollUsedCount;
    public int AdsSlotBuyUsedCount;
    public int RecycleLevel;
    public float RecycleValue;
    public int RecycleFreererollRemainCharges;
    public int BenchCharges;
    /// <summary>What the run has given so far.</summary>
    public List<ResourceRewardDataRef> Rewarded = [];
    /// <summary>What the wave gives when it is won.</summary>
    public List<ResourceRewardDataRef> WaveRewards = [];
    /// <summary>Picks of the last trait shop that the player still has to make.</summary>
    public int BuffPicksLeft;
    /// <summary>The gear on the bench came after the last battle, and hasn't cost its charge yet.</summary>
    public bool IsBenchGearNew;
    /// <summary>The gold that turns up once in a run was taken.</summary>
    public bool IsCoinSupplyUsed;
    /// <summary>The traits that lay open, of which none was taken yet.</summary>
    public List<int> BuffsDealt = [];
    public int BuffsDealtRarity;
    /// <summary>What the hero didn't need of it protects her in the next wave.</summary>
    public float PlayerShield;

    public class GearData
    {
        public int Id;
        /// <summary>1 on the shelf, 2 in the bag, 3 on the bench.</summary>
        public int Location;
        /// <summary>The cells it covers in the bag.</summary>
        public IntArray[] Positions = [];
    }

    public class PlayerSkillData
    {
        public int SkillId;
        public float RemainCooldown;
        public int WaveActivateCounter = int.MaxValue;
        public int WholeMapActivateCounter = int.MaxValue;
        /// <summary>The gears it drew in this wave's shop, by their place in <see cref="GearDatas"/>. Null before that.</summary>
        public int[]? Drawn;
    }

    /// <summary>A trait that was picked.</summary>
    public class BuffData
    {
        public int Wave;
        public int Id;
    }
}
