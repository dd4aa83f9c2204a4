/*
 * Carries one battle pass level into BattlePassLevelRawDatas; a row copied to a variable no longer
 * changes the array.
 */
namespace Game.Data;

/// <summary>A row of BattlePassLevelConfig: its fields are the columns.</summary>
public partial struct BattlePassLevelData
{
    public int Pass_ID;
    public int Pass_Level;
    public int BP_Count;
    public bool Is_Extra;
    /// <summary>
    /// Must be quoted in the JSON, even for a plain number.
    /// </summary>
    public string Level_Price = "";
    public int Free_Reward_ID;
    public int Premium_Reward_ID;
    public int Luxury_Reward_ID;
    public int Extra_Reward_ID;
    public int CurrencyTypePurchaseLevel;
    public int CurrencyValuePurchaseLevel;

    public BattlePassLevelData() { }
}
