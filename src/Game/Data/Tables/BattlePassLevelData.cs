namespace Game.Data;

/// <summary>A row of BattlePassLevelConfig: its fields are the columns.</summary>
public struct BattlePassLevelData
{
    public int Pass_ID;
    public int Pass_Level;
    public int BP_Count;
    public bool Is_Extra;
    public string Level_Price = "";
    public int Free_Reward_ID;
    public int Premium_Reward_ID;
    public int Luxury_Reward_ID;
    public int Extra_Reward_ID;
    public int CurrencyTypePurchaseLevel;
    public int CurrencyValuePurchaseLevel;

    public BattlePassLevelData() { }

    /// <summary>Fills the last two columns from the price, "id|amount".</summary>
    public void CachePurchaseValue()
    {
        var parts = Level_Price.Split('|');
        if (parts.Length != 2) return;
        CurrencyTypePurchaseLevel = int.TryParse(parts[0], CultureInfo.InvariantCulture, out var type) ? type : ResourceId.Gems;
        CurrencyValuePurchaseLevel = int.TryParse(parts[1], CultureInfo.InvariantCulture, out var value) ? value : 0;
    }
}
