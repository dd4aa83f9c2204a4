namespace Game.Data;

/// <summary>A row of MailConfig: its fields are the columns.</summary>
public sealed class ExcelMailConfigData
{
    public int ID;
    public string TitleKey = "";
    public string ContentKey = "";
    public string Rewards = "";
    public bool FromStart;
    public long StartDay;
    public long EndDay;
}
