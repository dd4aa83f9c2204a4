/*
 * Carries one level row from LevelConfig into LevelRawDatas, mixing single values, number lists
 * and unparsed text.
 */
namespace Game.Data;

/// <summary>A row of LevelConfig: its fields are the columns.</summary>
public sealed class ExcelLevelData
{
    public int ID;
    public int Wave_ID;
    public int Spawn_Group_ID;
    public string InitialGearsPool = "";
    public string InitialBuffPool = "";
    public float AdsRewardChance;
    public string RewardIds = "";
    public string DropBundleIds = "";
    public int[] CUR = [];
    /// <summary>
    /// Quoted text, though Chest_ID next to it is a bare number.
    /// </summary>
    public string Shop_ID = "";
    public int Chest_ID;
    /// <summary>
    /// A list even for one entry: [5] is read, a bare 5 fails the table.
    /// </summary>
    public int[] Chest = [];
    public int MinSlotNumber;
    public bool Boss_Wave;
    public float RecycleValue;
    public int RecycleFreeRerollRewardNumber;
    public float RecommendCp;
    public int Milestone_reward;
    public bool IsFog;
    /// <summary>
    /// Spelled differently from the two Environment columns below; each must match its own key
    /// exactly.
    /// </summary>
    public string Enviroment_Skill_ID = "";
    public string Environment_Skill_Icon = "";
    public string Environment_Skill_Description = "";
    public string Hp_Reward_Milestone = "";
    public string Random_GoldDrop = "";
    public int Bench_Free_Times;
    public int Bench_Ad_Times;
    public int Recycle_Free_Times;
    public int Recycle_Ad_Times;
    public string InitGearsLayout = "";
    public float DelayOpenTraitShop;
    public string ActiveSkillPowerMod = "";
    /// <summary>
    /// Stays 0 when the cell is empty, so a neutral factor must be written out.
    /// </summary>
    public float GearWeightMod;
}
