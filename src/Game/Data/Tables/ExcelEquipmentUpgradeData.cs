namespace Game.Data;

/// <summary>A row of EquipmentUpgradeConfig: its fields are the columns.</summary>
public sealed class ExcelEquipmentUpgradeData
{
    public int ID;
    public int Level;
    public int[] CUR = [];
    public float[] STAT = [];
}
