namespace Game;

/// <summary>A gear chest: the chances of each rarity.</summary>
public class ChestData
{
    readonly Dictionary<Rarity, float> _normals = NoRates();
    readonly Dictionary<Rarity, float> _ads = NoRates();

    public int Id { get; init; }
    /// <summary>Name of a sprite, or null.</summary>
    public string? Icon { get; init; }
    /// <summary>Added to the player's luck.</summary>
    public float LuckyRate { get; init; }

    public void ChangeRate(Rarity rarity, float rate) => _normals[rarity] = rate;
    public void ChangeRateAds(Rarity rarity, float rate) => _ads[rarity] = rate;

    public List<Rarity> GetRarities(int number) => Helper.RandomRarities(_normals, number);
    public List<Rarity> GetRaritiesOfAds(int number) => Helper.RandomRarities(_ads, number);

    // The weighted pick walks the rates in the order in which they went in.
    static Dictionary<Rarity, float> NoRates()
    {
        var rates = new Dictionary<Rarity, float>();
        for (var rarity = Rarity.Common; rarity <= Rarity.Mystic; rarity++) rates[rarity] = 0;
        return rates;
    }
}
