namespace Game.Data;

/// <summary>A row of SevenDaysProgressConfig: its fields are the columns.</summary>
public sealed class ExcelSevenDaysProgressData
{
    public int Event_ID;
    public int Level;
    public int Currency_ID;
    public int Quantity;
    public string Rewards = "";
    public bool IsShown;
}
