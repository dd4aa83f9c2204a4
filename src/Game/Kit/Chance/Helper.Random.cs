namespace Game;

/// <summary>Small rules that many features share.</summary>
public static partial class Helper
{
    /// <param name="success">Per cent.</param>
    public static bool Roll100(int success) => Rng.Range(0, 100) < success;

    /// <param name="success">From 0 to 1.</param>
    public static bool Roll01(float success) => Rng.Range(0f, 1f) < success;

    /// <summary>One rarity in proportion to the rates; the default when no rate is above 0.</summary>
    public static Rarity RandomRarities(IReadOnlyDictionary<Rarity, float> rates, Rarity defaultReturn = Rarity.Common) =>
        Pick(rates, rate => rate.Value, out var picked) ? picked.Key : defaultReturn;

    public static List<Rarity> RandomRarities(IReadOnlyDictionary<Rarity, float> rates, int number, Rarity defaultReturn = Rarity.Common)
    {
        var rarities = new List<Rarity>();
        for (var i = 0; i < number; i++) rarities.Add(RandomRarities(rates, defaultReturn));
        return rarities;
    }

    /// <summary>The value of one entry in proportion to the weights; the default when no weight is above 0.</summary>
    public static T? RandomWithWeight<T>(IEnumerable<IHasWeight<T>> rates, T? defaultReturn = default) =>
        Pick(rates, entry => entry.Weight, out var picked) ? picked.Value : defaultReturn;

    static bool Pick<T>(IEnumerable<T> entries, Func<T, float> weightOf, [MaybeNullWhen(false)] out T picked)
    {
        picked = default!;
        var total = entries.Sum(weightOf);
        if (total <= 0) return false;

        // A draw of the very total falls past the end: it belongs to the last entry that can be picked.
        var draw = Rng.Range(0, total);
        foreach (var entry in entries)
        {
            var weight = weightOf(entry);
            if (weight <= 0) continue;
            picked = entry;
            if (draw < weight) break;
            draw -= weight;
        }
        return true;
    }
}
