namespace Game.Data;

/// <summary>A row of CombatChestConfig: its fields are the columns.</summary>
public sealed class ExcelChestData
{
    public int ID;
    public string Asset = "";
    public int Common_rate;
    public int Uncommon_rate;
    public int Rare_rate;
    public float Lucky_rate;
    public int Ads_Common_rate;
    public int Ads_Uncommon_rate;
    public int Ads_Rare_rate;
}
