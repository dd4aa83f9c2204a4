namespace Game;

public static class RandomExtensions
{
    /// <summary>One entry in proportion to the weights; the first when all are 0.</summary>
    public static T GetRandomByWeight<T>(this IReadOnlyList<T> list) where T : IHasWeight
    {
        if (list.Count == 1) return list[0];

        var draw = Rng.Range(0, list.Sum(entry => entry.Weight));
        foreach (var entry in list)
        {
            draw -= entry.Weight;
            if (draw < 0) return entry;
        }
        return list.First();
    }
}
