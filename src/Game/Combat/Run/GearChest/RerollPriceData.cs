namespace Game;

/// <summary>The price of each reroll of the gear chest in turn.</summary>
public class RerollPriceData(int[] prices)
{
    readonly int[] _prices = prices;

    /// <summary>Every reroll past the end of the table costs the last price.</summary>
    public int GetPrice(int index) => _prices[Math.Clamp(index, 0, _prices.Length - 1)];
}
