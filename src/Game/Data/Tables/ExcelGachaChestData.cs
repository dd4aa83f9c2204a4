namespace Game.Data;

/// <summary>A row of GachaChestConfig: its fields are the columns.</summary>
public sealed class ExcelGachaChestData
{
    public int Chest_ID;
    public int Item_ID;
    public int Quantity;
    public float Weight;
    public int Group_ID;
}
