namespace Game.Shop;

/// <summary>Which chest an entry belongs to, and which of its pity groups.</summary>
public class GachaChestData
{
    public int ChestId { get; init; }
    public int GroupId { get; init; }
    public ItemData Item { get; init; } = new();
}
