namespace Game.Data;

/// <summary>A row of DailyGiftConfig: its fields are the columns.</summary>
public sealed class ExcelDailyGiftData
{
    public int Id;
    public int GroupId;
    public int Order;
    public int UnlockAtChapter;
    public int AdsRequire;
    public int MaxPerDay;
    public string Rewards = "";
}
