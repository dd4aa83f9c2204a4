namespace Game.Data;

/// <summary>A row of GearTagConfig: its fields are the columns.</summary>
public sealed class ExcelGearTagData
{
    public string Tag = "";
    public bool Show;
    public string Color = "";
    public string Name = "";
}
