namespace Game.Data;

/// <summary>A row of PatrolConfig: its fields are the columns.</summary>
public sealed class ExcelPatrolData
{
    public int Campaign_ID;
    public int Gold_Per_Tick;
    public string Reward_ID = "";
}
