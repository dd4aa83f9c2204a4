namespace Game;

/// <summary>What the next cell of the bag costs, by the number of cells that the bag has.</summary>
public class SlotPrice(IReadOnlyList<int> prices)
{
    readonly IReadOnlyList<int> _prices = prices;

    public int Count => _prices.Count;

    /// <summary>Whatever goes beyond the table costs as much as its last cell.</summary>
    public int GetPrice(int slotNumber) => _prices[Math.Min(slotNumber, _prices.Count - 1)];

    /// <summary>What a piece of several cells costs, each at its own price.</summary>
    public int GetPrice(int slotNumber, int slotCount, int discount)
    {
        var price = 0;
        for (var i = 0; i < slotCount; i++) price += GetPrice(slotNumber + i);
        return Math.Max(0, price - discount);
    }
}
