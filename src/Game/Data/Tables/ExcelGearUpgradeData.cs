namespace Game.Data;

/// <summary>A row of GearUpgradeConfig: its fields are the columns.</summary>
public sealed class ExcelGearUpgradeData
{
    public int ID;
    public int Level;
    public int Card_ID;
    public int Card_Value;
    public int[] CUR = [];
    public float[] STAT = [];
}
