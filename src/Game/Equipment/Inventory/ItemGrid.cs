namespace Game.EquipmentSystem;

/// <summary>A wall of items. A few of them stand there larger.</summary>
sealed class ItemGrid(float rowGap) : Grid("Items", Most, new(176), new Vector2(Gap, rowGap))
{
    const int Most = 5;
    const float Gap = 18, Across = 936;

    public void MakeRoomFor(int count)
    {
        Columns = count switch { <= 3 => 3, <= 8 => 4, _ => Most };
        Cell = new((Across - (Columns - 1) * Gap) / Columns);
    }
}
