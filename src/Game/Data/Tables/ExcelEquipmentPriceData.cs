namespace Game.Data;

/// <summary>A row of EquipmentPriceConfig: its fields are the columns.</summary>
public sealed class ExcelEquipmentPriceData
{
    public int ID;
    public int EQM_ID;
    public int[] CUR = [];
}
