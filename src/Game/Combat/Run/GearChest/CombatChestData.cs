namespace Game;

/// <summary>One pick of the trait shop: the weight of each rarity.</summary>
public class CombatChestData
{
    public int Id { get; init; }
    /// <summary>Name of a sprite, or null.</summary>
    public string? Icon { get; init; }
    public string Note { get; init; } = "";
    public int CommonRate { get; init; }
    public int UncommonRate { get; init; }
    public int RareRate { get; init; }
    public int EpicRate { get; init; }
    public int LegendaryRate { get; init; }
    public int MysticRate { get; init; }

    public List<Rarity> GetRarities(int number) => Helper.RandomRarities(new Dictionary<Rarity, float>
    {
        [Rarity.Common] = CommonRate,
        [Rarity.Uncommon] = UncommonRate,
        [Rarity.Rare] = RareRate,
        [Rarity.Epic] = EpicRate,
        [Rarity.Legendary] = LegendaryRate,
        [Rarity.Mystic] = MysticRate,
    }, number);
}
