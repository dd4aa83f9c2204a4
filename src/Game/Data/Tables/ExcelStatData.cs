namespace Game.Data;

/// <summary>A row of StatConfig: its fields are the columns.</summary>
public sealed class ExcelStatData
{
    public int ID;
    public string Name = "";
    public float Default_value;
    public float CP_Modifier;
    public float CP_Modifier2;
}
