namespace Game;

/// <summary>What the next cell of the bag costs, by the number of cells that the bag has.</summary>
public class SlotPrice(IReadOnlyList<int> prices)
{
    readonly IReadOnlyList<int> _prices = prices;

    public int Count => _prices.Count;
}
