/*
 * Holds one seven-day event row without logic; its numbers start at 0 and its texts empty rather
 * than null, so a column that is not filled reads as one of those.
 */
namespace Game.Data;

/// <summary>A row of SevenDayEventConfig: its fields are the columns.</summary>
public sealed class ExcelSevenDayEventConfig
{
    public int Event_ID;
    public string Name = "";
    public string Header = "";
    public string Description = "";
    public string Icon = "";
    public int Duration;
    public int Appear_Order;
    public int Chapter_Unlock;
    public int Login_Day_Unlock;
    public string Popup_Path = "";
    public string Intro_Path = "";
    public int Loop_Interval_In_Day;
    public int Max_Loop_Count;
    public int Day_From_First_Unlock;
    public int End_Mail_ID;
}
