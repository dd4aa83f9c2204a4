namespace Game.Data;

/// <summary>A row of BattlePassQuestConfig: its fields are the columns.</summary>
public struct BattlePassQuestData
{
    public int Pass_ID;
    public int Quest_ID;
    public int Reward_ID;
    public string Description = "";
    public bool Is_Chained;
    public int Display_Order;

    public BattlePassQuestData() { }
}
