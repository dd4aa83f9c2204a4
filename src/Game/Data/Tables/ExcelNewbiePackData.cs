namespace Game.Data;

/// <summary>A row of NewbiePackConfig: its fields are the columns.</summary>
public sealed class ExcelNewbiePackData
{
    public int Pack_ID;
    public int Day;
    public int Reward_ID;
}
