/*
 * Carries one row of BuildingConfig into BuildingRawDatas.
 */
namespace Game.Data;

/// <summary>A row of BuildingConfig: its fields are the columns.</summary>
public sealed class ExcelKingdomBuildingData
{
    public int Id;
    public string Passive_Skill_ID = "";
    /// <summary>
    /// Accepts whole and decimal numbers mixed, such as [1, 2.5]. Stays an empty array, not null,
    /// when the cell is empty.
    /// </summary>
    public float[] STAT = [];
    public string Asset = "";
    public string Name = "";
    public string Description = "";
    public string SynercyDescription = "";
    public string Grid = "";
    public string Rarity = "";
    public string Tags = "";
    public string Off_Set = "";
    public string PressSfx = "";
    public string PlaceSfx = "";
    public string MergeAppearVfx = "";
    public string MarkPosition = "";
}
