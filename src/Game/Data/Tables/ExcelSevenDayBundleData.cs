namespace Game.Data;

/// <summary>A row of Bundle7DaysConfig: its fields are the columns.</summary>
public sealed class ExcelSevenDayBundleData
{
    public int Event_ID;
    public int Bundle_ID;
    public int Day;
}
