/*
 * Turns the spawn rows of a wave into one point per monster, then shares gold and rewards among
 * those points. Expand runs first and picks the portals; SpreadGold and SpreadRewards then write
 * into the points it returned. Both go through Spread, which divides an amount among the kinds of
 * monsters, and SpreadWithinKind, which hands each kind's share to some of its members. No state
 * is kept between calls.
 */
namespace Game.Combat;

/// <summary>Who comes in a wave, when and where, and what each of them carries.</summary>
public static class WavePlan
{
    const int Cyclic = 1, RandomRepeating = 2;

    public static List<SpawnGroupPoint> Expand(IEnumerable<SpawnData> rows)
    {
        var points = new List<SpawnGroupPoint>();
        foreach (var row in rows)
        {
            var (data, monster) = (row.Data, row.GetMonsterData());
            List<int> portals = [];
            foreach (var group in row.GetGroups())
            {
                // Each loop starts with the row's full list; within a loop it is refilled only
                // when draws without repetition have emptied it, as for a third group with two
                // portals.
                if (group.Index == 0 || portals.Count == 0) portals = row.GetPortals();
                var portal = TakePortal(portals, data.Distribution_type, group.Index);
                for (var i = 0; i < data.Group_Unit; i++)
                {
                    points.Add(new()
                    {
                        Time = group.Time, MonsterData = monster, MonsterLevel = data.Monster_Level, AtkModifier = data.AtkModifier, HpModifier = data.HpModifier,
                        Portal = portal - 1, OffsetXPerUnit = data.SpawnXOffsetPerUnit, RandomYFactor = data.SpawnRandomYFactor,
                    });
                }
            }
        }
        return points;
    }

    /// <param name="rate">How many of a kind carry something, as a share.</param>
    public static void SpreadGold(List<SpawnGroupPoint> points, int gold, float rate)
    {
        if (gold > 0) Spread(points, gold, rate, static (point, amount) => point.GoldDrop = amount);
    }

    /// <summary>
    /// Adds to each carrier's list, so a second call on the same points would add the rewards
    /// again.
    /// </summary>
    public static void SpreadRewards(List<SpawnGroupPoint> points, IEnumerable<ResourceRewardData> rewards, float rate)
    {
        foreach (var reward in rewards)
            if (reward.Id != 0 && reward.Value > 0) Spread(points, reward.Value, rate, (point, amount) => point.RewardDrops.Add(new(reward.Id, amount)));
    }

    static int TakePortal(List<int> portals, int distribution, int group)
    {
        if (distribution == Cyclic) return portals[group % portals.Count];
        var at = Rng.Range(0, portals.Count);
        var portal = portals[at];
        if (distribution != RandomRepeating) portals.RemoveAt(at);
        return portal;
    }

    /// <summary>First among the kinds of monsters by their weights, each from what the earlier ones have left, then within a kind.</summary>
    static void Spread(List<SpawnGroupPoint> points, int total, float rate, Action<SpawnGroupPoint, int> give)
    {
        var kinds = points.GroupBy(point => point.MonsterData).Select(kind => kind.ToList()).ToList();
        var weights = kinds.Sum(kind => kind[0].MonsterData.GoldDropWeight);
        var remaining = total;
        for (var i = 0; i < kinds.Count; i++)
        {
            // The last kind takes the rest, so rounding loses nothing. Weights 1, 1 and 2 with a
            // total of 80 give 20, then 15 (a quarter of 60), then 45.
            var share = i == kinds.Count - 1 ? remaining
                : weights == 0 ? total / kinds.Count
                : (int)(kinds[i][0].MonsterData.GoldDropWeight / weights * remaining);
            remaining -= share;
            SpreadWithinKind(kinds[i], share, rate, give);
        }
    }

    static void SpreadWithinKind(List<SpawnGroupPoint> kind, int share, float rate, Action<SpawnGroupPoint, int> give)
    {
        // With a rate of .6, five monsters give 3 carriers and one gives 1; at .5 a single one
        // would round to 0 and its share reach nobody.
        var carriers = Math.Min((int)MathF.Round(rate * kind.Count, MidpointRounding.ToEven), share);
        var weights = DrawWeights(carriers);
        var sum = weights.Sum();
        kind.Shuffle();
        var remaining = share;
        for (var i = 0; i < carriers; i++)
        {
            // A share of 10 with weights 1, 2, 0 gives 3, then 4 (two thirds of 7), then the
            // remaining 3 despite the weight of 0.
            var amount = i == carriers - 1 ? remaining
                : weights[i] == 0 ? 0
                : Math.Min(remaining, Math.Max(1, (int)((float)weights[i] / sum * remaining)));
            remaining -= amount;
            give(kind[i], amount);
        }
    }

    /// <summary>Each is 0, 1 or 2, and never the one before again; the first is never 0.</summary>
    static int[] DrawWeights(int count)
    {
        var drawn = new int[count];
        var last = 0;
        List<int> others = [1, 2];
        for (var i = 0; i < count; i++)
        {
            // The drawn number changes places with the previous one, which keeps it out of the
            // next draw; 0 enters only after the first.
            var at = Rng.Range(0, others.Count);
            (drawn[i], others[at]) = (others[at], last);
            last = drawn[i];
        }
        return drawn;
    }
}
