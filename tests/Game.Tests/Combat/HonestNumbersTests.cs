using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>What a gear's popup promises is what its log counts. tools/Tables sets the hits of each weapon on one monster (AttackMod).</summary>
public sealed class HonestNumbersTests
{
    const int Seconds = 60;

    [Fact]
    public void Every_weapon_does_what_its_popup_says()
    {
        using var fight = new GearFight();
        // Where most Keepers stand and strike.
        fight.AddDummy(3.7f);
        fight.Play(Seconds);
        Assert.True(fight.Gears.Length > 50);
        Assert.Equal([], fight.Gears.Select(CompareWithLog).Where(static wrong => wrong != ""));
    }

    static string CompareWithLog(Gear gear)
    {
        var figures = GearFigures.Of(gear, gear.GearData);
        var ratio = gear.Object.Require<GearLog>().Value / (figures.Value.With / figures.Cooldown.With * Seconds);
        return ratio is > .9f and < 1.1f ? "" : $"{gear.Id} {gear.Name} does {ratio:0.00} of what it says";
    }
}
