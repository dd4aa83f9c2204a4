/*
 * Checks the draw of gears by rarity and weight without a running game. Small pools are filled by
 * hand, and Fraction replaces the random source, so that a draw lands at a chosen point of the
 * total weight.
 */
using Game.Combat;

namespace Game.Tests.Combat.Run;

/// <summary>Which gears the chest offers.</summary>
public sealed class GearOfferTests : IDisposable
{
    /// <summary>
    /// The source is static, so a Fraction left in it would steer the draws of other tests.
    /// </summary>
    public void Dispose() => Rng.Source = null;

    [Theory]
    // B weighs 1000 more than nothing, plus 200 for every owned A that counts.
    [InlineData(0, 0, 0, 1000)]
    [InlineData(1, 0, 0, 1200)]
    [InlineData(3, 0, 0, 1400)]
    [InlineData(3, .5f, 1, 1900)]
    public void What_the_player_owns_raises_the_chance_of_its_partners(int owned, float weightMod, int countMod, float weight)
    {
        // Only the partner entry for group 7, B's own, may count. The 500 for group 99 finds no
        // gear here and must change nothing.
        var pool = Pool(Gear(1, 5, new WeightData(7, 200), new WeightData(99, 500)), Gear(2, 7), Gear(3, 8));
        var level = new LevelData { GearWeightMod = weightMod, MaxCountMod = countMod };
        int[] groups = [.. Enumerable.Repeat(5, owned)];
        // A and C weigh 1000 each. With three owned, two count: 1000 + 2 * 200 = 1400. A weightMod
        // of .5 makes 300 of the 200 and a countMod of 1 lets the third count: 1000 + 3 * 300 =
        // 1900.
        var total = 2000 + weight;
        // The draw runs over A, then B, then C: B ends where its weight does.
        Assert.Equal([1, 2, 2, 3], ((float[])[999, 1001, 999 + weight, 1001 + weight]).Select(draw =>
        {
            Rng.Source = new Fraction(draw / total);
            return pool.GetRandomGearDataWithWeight(Rarity.Common, null, groups, level)!.Id;
        }));
    }

    [Fact]
    public void A_missing_rarity_gives_a_common_one_and_only_then_anything()
    {
        var service = new GearSpawnWithRarityPoolService(null!, static () => [], null, static () => null);
        service.Add(Gear(9, 9, Rarity.Epic));
        // With nothing rare and nothing common there, even the wish for a weapon is dropped: gear
        // 9 has no such tag.
        Assert.Equal(9, service.Pick(Rarity.Rare, weaponsOnly: true, [])!.Id);
        service.Add(Gear(1, 1));
        service.Add(Gear(2, 2, "weapon"));
        Assert.Equal(2, service.Pick(Rarity.Rare, weaponsOnly: true, [])!.Id);
        Assert.Equal(9, service.Pick(Rarity.Epic, weaponsOnly: false, [])!.Id);
    }

    [Fact]
    public void A_counted_entry_is_given_so_often_and_then_gone()
    {
        var pool = new RarityPool<string>();
        pool.InitializePool();
        pool.Add(Rarity.Rare, "twice", 2);
        pool.Add(Rarity.Epic, "always", -1);
        // A count of 2 is used up by two draws and the third gives null, while -1 never runs out.
        Assert.Equal(["twice", "twice", null], Enumerable.Range(0, 3).Select(_ => pool.GetRandomly(Rarity.Rare)));
        Assert.Equal(["always", "always", "always"], Enumerable.Range(0, 3).Select(_ => pool.GetRandomly(Rarity.Epic)));
    }

    static RarityPool<GearData> Pool(params GearData[] gears)
    {
        var pool = new RarityPool<GearData>();
        pool.InitializePool();
        foreach (var gear in gears) pool.Add(gear.Rarity, gear, 1);
        return pool;
    }

    static GearData Gear(int id, int group, params WeightData[] partners) => new() { Id = id, GroupId = group, MaxWeightCount = 2, WeightData = partners };
    static GearData Gear(int id, int group, Rarity rarity) => new() { Id = id, GroupId = group, Rarity = rarity };
    static GearData Gear(int id, int group, string tag) => new() { Id = id, GroupId = group, Tags = [tag] };

    /// <summary>Always draws at the same part of the way.</summary>
    sealed class Fraction(float part) : Random
    {
        public override int Next(int maxValue) => (int)(part * maxValue);
    }
}
