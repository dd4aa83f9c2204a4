namespace Game.Data;

/// <summary>A row of SlotPriceConfig: its fields are the columns.</summary>
public sealed class ExcelSlotPriceData
{
    public int Slot;
    public int Price;
}
