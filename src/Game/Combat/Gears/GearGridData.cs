namespace Game;

/// <summary>The cells that a gear covers, and how they look. One shape serves many gears.</summary>
public class GearGridData
{
    /// <summary>Relative to the anchor cell. The first one's place in the bag stands for the gear's place.</summary>
    public Vector2Int[] PlacementPoints { get; init; } = [Vector2Int.Zero];
    public string GridIcon { get; init; } = "";
    public VerticalAlignment UiVerticalAlignment { get; init; } = VerticalAlignment.Bot;
    public HorizontalAlignment UiHorizontalAlignment { get; init; } = HorizontalAlignment.Left;
    /// <summary>Sprites: outline while selected, fill and border in the bag.</summary>
    public string SelectionSprite { get; init; } = "";
    public string OnBagSlot { get; init; } = "";
    public string OnBagBorder { get; init; } = "";

    /// <summary>From the middle of the gear's picture to its anchor cell, in cells. The anchor always counts as covered here.</summary>
    public Vector2 CalculateOffset()
    {
        var min = Vector2Int.Zero;
        var max = Vector2Int.Zero;
        foreach (var cell in PlacementPoints)
        {
            min = new(Math.Min(min.X, cell.X), Math.Min(min.Y, cell.Y));
            max = new(Math.Max(max.X, cell.X), Math.Max(max.Y, cell.Y));
        }
        return -(min + max).ToVector2() / 2;
    }
}
