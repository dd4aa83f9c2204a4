/*
 * Carries one buff row into BuffRawDatas, where consumers share the same object because it is a
 * class.
 */
namespace Game.Data;

/// <summary>A row of BuffConfig: its fields are the columns.</summary>
public sealed class ExcelBuffData
{
    public int ID;
    /// <summary>
    /// Text, unlike ID: a bare number here fails the whole table.
    /// </summary>
    public string Skill_ID = "";
    public string Asset = "";
    public string Name = "";
    public string Description = "";
    public int Buy_gold;
    public int Weight;
    public int Group_ID;
    public string Rarity = "";
    public string SelectedSfx = "";
    public int Display_Order;
    public string Display_On_Acquired = "";
    public int Level_ID_Unlock;
    public int Campaign_ID_Unlock;
    public float DpsMod;
    public string BuffGearTags = "";
    public string SynergyText = "";
    public bool InCampaign;
    public bool InDungeon;
}
