/*
 * Checks the figures shown for the Bag: how a number is written, how a change between two numbers
 * is judged, and whether the combat power falls back once a buff has run out. The first two call
 * pure functions, the last packs a real gear and lets time pass.
 */
using Game.Combat;

namespace Game.Tests.Combat.Gears;

public sealed class BagStatsTests
{
    [Fact]
    public void Figures_are_as_short_as_they_may_be()
    {
        using var game = new TestEngine();
        // With min1 a small value is lifted to 1, but 0 remains 0.
        foreach (var (value, min1, text) in ((float, bool, string)[])[(.4f, true, "1"), (.4f, false, "0.4"), (.97f, false, "1"), (-2.5f, false, "-2.5"), (0, true, "0"), (1000, false, "1000"), (1500, false, LargeNumberFormatterFloat.Format(1500))])
            Assert.Equal(text, BagGeneralStats.FormatStatValue(value, min1));
        foreach (var (total, text) in ((float, string)[])[(3.4f, "3.4"), (3.05f, "3"), (12.6f, "13")])
            Assert.Equal(text, GearLog.FormatStatValue(total));
    }

    /// <summary>What the player reads and what is said about it go together.</summary>
    [Fact]
    public void Large_figures_change_by_whole_units()
    {
        // Rounded, the two read 121 and 120, so the difference is 1 and not .2.
        Assert.Equal(1, BagGeneralStats.Sub(120.6f, 120.4f));
        // From 10 on the fraction is dropped: 12.9 and 12.2 are both 12, while 13 against 12.9 is
        // a rise. Below 10 it still counts.
        foreach (var (now, before, direction) in ((float, float, int)[])[(12.9f, 12.2f, 0), (9.9f, 9.2f, 1), (13, 12.9f, 1), (0, 50, -1), (5, 5, 0)])
            Assert.Equal(direction, BagGeneralStats.Direction(now, before));
    }

    [Fact]
    public void Help_that_runs_out_while_packing_leaves_the_figures()
    {
        using var table = new PackedGears(146);
        var hero = Globals.GetPlayerUnit(1)!;
        hero.Object.Add(new StatusManager());
        var pill = BagGeneralStats.Build();
        Scenes.Active.Add(pill);
        var figures = pill.Require<BagGeneralStats>();
        table.Content.BagGeneralStats = figures;
        table.Put(Gear.AllGears[0], 1, 0);
        var plain = figures.PlayerCp;
        new EStatBuff(new() { Source = this, StatName = StatName.Attack, ModificationType = ModificationType.PercentAdd, Value = .5f, Duration = 1 }).Execute(hero.Unit);
        table.Content.FetchBagGeneralStats();
        Assert.True(figures.PlayerCp > plain);
        // The buff lasts 1 second and nobody fetches the figures after it, so they have to return
        // by themselves.
        table.Wait(1.2);
        Assert.Equal(plain, figures.PlayerCp);
    }
}
