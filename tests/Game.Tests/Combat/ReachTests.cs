using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>A fight in which nobody reaches the other would never end.</summary>
public sealed class ReachTests
{
    // The upper and the lower way of the Keepers, from the hero's feet.
    [Theory]
    [InlineData(3.2f)]
    [InlineData(-1)]
    public void Every_weapon_reaches_every_Keeper_where_it_stands(float lane)
    {
        using var fight = new GearFight();
        fight.AddDummy(Database.AllMonsters.Values.Max(static keeper => keeper.AttackRangeMax), lane);
        fight.Play(10);
        Assert.Equal([], fight.Gears.Where(static gear => gear.Object.Require<GearLog>().Value == 0).Select(static gear => gear.Name));
    }
}
