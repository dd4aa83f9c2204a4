/*
 * Carries one shape as raw strings until ToGrid turns them into the GearGridData that the game
 * works with.
 */
namespace Game;

/// <summary>A shape as the resource "GearGrids" writes it.</summary>
public sealed class GearGridRow
{
    public string Name = "";
    /// <summary>"(x;y)|(x;y)", the anchor first.</summary>
    public string PlacementPoints = "";
    public string GridIcon = "";
    public string UiVerticalAlignment = "";
    public string UiHorizontalAlignment = "";
    public string SelectionSprite = "";
    public string OnBagSlot = "";
    public string OnBagBorder = "";

    /// <summary>
    /// Bot and Left go in as fallbacks, the same values that GearGridData starts with. The cells
    /// have none: whatever the text yields, even nothing, replaces the default single cell.
    /// </summary>
    public GearGridData ToGrid() => new()
    {
        PlacementPoints = [.. CellFormats.ToCells(PlacementPoints)],
        GridIcon = GridIcon,
        UiVerticalAlignment = TypeConverter.ToEnum(UiVerticalAlignment, VerticalAlignment.Bot),
        UiHorizontalAlignment = TypeConverter.ToEnum(UiHorizontalAlignment, HorizontalAlignment.Left),
        SelectionSprite = SelectionSprite,
        OnBagSlot = OnBagSlot,
        OnBagBorder = OnBagBorder,
    };
}
