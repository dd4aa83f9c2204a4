namespace Game.Data;

/// <summary>A row of GearMasteryConfig: its fields are the columns.</summary>
public sealed class ExcelGearMasteryData
{
    public int Gear_Group_ID;
    public int Level;
    public int Mastery_Milestone;
    public int[] BUFF = [];
    public int[] CUR = [];
}
