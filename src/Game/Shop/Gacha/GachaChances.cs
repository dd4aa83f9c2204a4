namespace Game.Shop;

/// <summary>What the draws of a chest come to. Promises make the rare entries more frequent than their weights say.</summary>
static class GachaChances
{
    // By then it no longer matters where the counters began.
    const int Warm = 500, Draws = 500;

    public static Dictionary<ItemData, double> Of(GachaData chest)
    {
        var total = WeightOf(chest.CommonPool);
        var (common, promised) = Shares(chest, total);
        var chances = chest.CommonPool.ToDictionary(static item => item, item => common * item.Weight / total);
        foreach (var (pity, share) in chest.Pities.Zip(promised))
            foreach (var item in pity.PityPool) chances[item] += share * item.Weight / WeightOf(pity.PityPool);
        return chances;
    }

    /// <summary>Follows all states of the promises' counters at once, draw by draw, by the rules of <see cref="GachaChestService"/>.</summary>
    static (double Common, double[] Promised) Shares(GachaData chest, double total)
    {
        var pities = chest.Pities;
        // Of both counters; a promise that the chest doesn't make stays at 0.
        int[] most = [pities.ElementAtOrDefault(0)?.Attempt ?? 0, pities.ElementAtOrDefault(1)?.Attempt ?? 0];
        // Which promise a lucky draw fulfils: the last whose pool holds the entry.
        var lucky = pities.ConvertAll(pity => WeightOf(chest.CommonPool.Where(item => pities.FindLast(other => other.PityPool.Contains(item)) == pity)) / total);
        var (common, promised) = (0d, new double[pities.Count]);
        var (now, next) = (new double[most[0] + 1, most[1] + 1], new double[most[0] + 1, most[1] + 1]);
        now[0, 0] = 1;
        for (var draw = 0; draw < Warm + Draws; draw++)
        {
            var part = draw < Warm ? 0 : 1d / Draws;
            Array.Clear(next);
            for (var first = 0; first <= most[0]; first++)
                for (var second = 0; second <= most[1]; second++)
                {
                    var chance = now[first, second];
                    if (chance == 0) continue;
                    // The later promise comes first.
                    var given = pities.Count > 1 && second >= most[1] - 1 ? 1 : pities.Count > 0 && first >= most[0] - 1 ? 0 : -1;
                    if (given >= 0)
                    {
                        promised[given] += part * chance;
                        Go(first, second, given, chance);
                        continue;
                    }
                    common += part * chance;
                    for (var i = 0; i < pities.Count; i++) Go(first, second, i, chance * lucky[i]);
                    Go(first, second, -1, chance * (1 - lucky.Sum()));
                }
            (now, next) = (next, now);
        }
        return (common, promised);

        // One counter begins anew, the others go on.
        void Go(int first, int second, int reset, double chance) => next[reset == 0 ? 0 : Math.Min(first + 1, most[0]), reset == 1 ? 0 : Math.Min(second + 1, most[1])] += chance;
    }

    static double WeightOf(IEnumerable<ItemData> items) => items.Sum(static item => (double)item.Weight);
}
