/*
 * Carries one gear row from GearConfig into GearRawDatas. Rows are stored in text order without a
 * lookup by ID, and text columns are kept unparsed.
 */
namespace Game.Data;

/// <summary>A row of GearConfig: its fields are the columns.</summary>
public sealed class ExcelGearData
{
    public int ID;
    /// <summary>
    /// False when the column is absent or empty, so an active gear has to say so in its row.
    /// </summary>
    public bool IsActive;
    public int Active_Skill_ID;
    /// <summary>
    /// Takes "12" in quotes, while Active_Skill_ID above takes a bare 12; swapping the two forms
    /// fails the table.
    /// </summary>
    public string Passive_Skill_ID = "";
    public string Asset = "";
    public string AssetFloat = "";
    public string Name = "";
    public string Description = "";
    public string Grid = "";
    public string Rarity = "";
    public string Atk_asset = "";
    public int Sell_gold;
    public int Spawn_time;
    public bool Ad_reward;
    public float Gear_power;
    public int Chapter_Unlock;
    /// <summary>
    /// An int flag: the JSON must hold a number, not true or false.
    /// </summary>
    public int Is_Start;
    public int Layout_Point;
    public int Appear_Condition;
    public string Tags = "";
    public bool IsThrowType;
    public bool IdleAimTarget;
    public bool HasRecoil;
    public string Off_Set = "";
    public string PressSfx = "";
    public string FlyingGearLandSfx = "";
    public string PlaceSfx = "";
    public string MergeAppearSfx = "";
    public int SupportUiOrder;
    public string MergeAppearVfx = "";
    public float RecycleValue;
    public float IconAngleOnInfoPopup;
    /// <summary>
    /// The spelling is the column's key, so it can change only together with the table.
    /// </summary>
    public string SynercyDescription = "";
    public string SkillIcon = "";
    public string MarkPosition = "";
    public string SynercyPreview = "";
    public string IconTopPosition = "";
    public string Display_Skill5Icon = "";
    public string Display_Skill5SkillID = "";
    public int UpgradeID;
    public int Gear_Group_ID;
    public int MasteryPoint;
    public string VideoPreview = "";
    public string UiIcon = "";
}
