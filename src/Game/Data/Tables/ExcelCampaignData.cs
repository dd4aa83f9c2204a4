/*
 * Carries one campaign row into CampaignRawDatas, with columns kept as written and no parsing of
 * the text ones.
 */
namespace Game.Data;

/// <summary>A row of CampaignConfig: its fields are the columns.</summary>
public sealed class ExcelCampaignData
{
    public int ID;
    public int Index;
    public string Icon = "";
    public string Name = "";
    public int Level_ID;
    public int Reward_ID;
    public int Reduced_Reward_ID;
    /// <summary>
    /// An empty or absent cell leaves 0, not a neutral 1.
    /// </summary>
    public float Ads_Reward_Multiplier;
    public string InGameBackground = "";
    public string PlayResourceCost = "";
    public string Level_Type = "";
    public string StartGears = "";
    public int Ad_Gear_Reroll_Unlock;
    public int Ad_Slot_Add_Unlock;
    public int Ad_Gear_Reroll_Limit;
    public int Ad_Slot_Add_Limit;
}
