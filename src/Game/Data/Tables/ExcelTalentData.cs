namespace Game.Data;

/// <summary>A row of TalentConfig: its fields are the columns.</summary>
public sealed class ExcelTalentData
{
    public int ID;
    public int Order;
    public int RequireLevel;
    public int[] CUR = [];
    public float[] STAT = [];
    public int SkillId;
    public string Name = "";
    public string Description = "";
    public string Icon = "";
    public int Type;
    public string TrackingName = "";
}
