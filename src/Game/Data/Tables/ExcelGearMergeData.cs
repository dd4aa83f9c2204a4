namespace Game.Data;

/// <summary>A row of GearMergeConfig: its fields are the columns.</summary>
public sealed class ExcelGearMergeData
{
    public string[] data = [];
}
