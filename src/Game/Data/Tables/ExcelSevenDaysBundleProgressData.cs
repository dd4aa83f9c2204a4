namespace Game.Data;

/// <summary>A row of SevenDaysBundleProgressConfig: its fields are the columns.</summary>
public sealed class ExcelSevenDaysBundleProgressData
{
    public int Event_ID;
    public int Level;
    public int Currency_ID;
    public int Quantity;
    public string Rewards = "";
    public bool IsShown;
}
