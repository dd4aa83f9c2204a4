/*
 * Carries one equipment row from EquipmentConfig into EquipmentRawDatas.
 */
namespace Game.Data;

/// <summary>A row of EquipmentConfig: its fields are the columns.</summary>
public sealed class ExcelEquipmentData
{
    public int Id;
    public int GroupId;
    public string NameKey = "";
    public string Icon = "";
    public string Type = "";
    public string Rarity = "";
    public int RarityLevel;
    public int MaxLevel;
    public int Passive;
    public int Upgrade;
    public int Ascend;
    public string FusionMaterials = "";
    public float Power;
    /// <summary>
    /// A whole number in the JSON: true is refused here, just as 1 is refused for IsMaterial below.
    /// </summary>
    public int Is_S_Tier;
    public bool IsMaterial;
    public string RevertItems = "";
    public string TrackingName = "";
    public string AscendSkillDescription = "";
}
