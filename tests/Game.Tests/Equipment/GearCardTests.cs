/*
 * Checks the upgrades of gears, the mastery levels and the rewards for gears seen in a fight. Most
 * tests start a game with the rows from Wardrobe and change the profile in steps, asking the gear
 * what it allows after each one. The last test goes through GearUpgrading, which does the asking,
 * paying and changing together, and shows that a repeated call has no further effect.
 */
using static Game.Tests.Equipment.Wardrobe;

namespace Game.Tests.Equipment;

public class GearCardTests
{
    [Fact]
    public void A_gear_rises_while_its_cards_last()
    {
        using var game = new TestGame(Fill);
        var (dagger, plain) = (Database.AllGears[Dagger], Database.AllGears[LateGear]);
        Assert.Equal((false, false), (dagger.IsUpgradeable(), dagger.IsMaxUpgraded()));
        // The upgrade costs exactly 3 gold, so this is just enough.
        game.Profile.ReceiveResource(ResourceId.Gold, 3, "test");
        Assert.True(dagger.IsUpgradeable());

        game.Profile.IncreaseGearUpgradeLevel(dagger.UpgradeID);
        Assert.Equal((3f, true), (dagger.GetGearUpgradeData().StatModifiers[0].Value, dagger.IsMaxUpgraded()));
        // A profile from a time with more levels.
        game.Profile.IncreaseGearUpgradeLevel(dagger.UpgradeID);
        // The level is now beyond the table, and the data of the last level keeps being used.
        Assert.Equal(3, dagger.GetGearUpgradeData().StatModifiers[0].Value);

        // A gear without further levels counts as fully upgraded from the start.
        Assert.Equal((1, true), (plain.GetGearUpgradeData().Level, plain.IsMaxUpgraded()));
    }

    [Theory]
    [InlineData(0, 0, "")]
    [InlineData(25, 0, "1 2")]
    [InlineData(25, 1, "2")]
    [InlineData(100, 2, "3 4")]
    public void Mastery_levels_are_claimed_up_to_the_first_that_is_out_of_reach(int points, int claimed, string expected)
    {
        // Level 4 asks for fewer points than level 3 on purpose. With 25 points it would be within
        // reach, but the list ends at level 3, which needs 40. Levels up to the claimed one are
        // left out.
        var mastery = new GearMasteryData { LevelDatas = [Level(1, 10), Level(2, 20), Level(3, 40), Level(4, 15)] };

        Assert.Equal(expected, string.Join(' ', mastery.GetClaimables(points, claimed).Select(level => level.Level)));
        Assert.Equal(expected != "", mastery.IsClaimable(points, claimed));

        static GearMasteryData.LevelData Level(int level, int points) => new() { Level = level, MasteryRequire = points };
    }

    [Fact]
    public void Every_gear_seen_in_a_fight_is_rewarded_once()
    {
        using var game = new TestGame(Fill);
        var dagger = Database.AllGears[Dagger];
        Assert.False(dagger.IsCollectionClaimable());
        game.Profile.AddShowedGearInCombat(Dagger);
        Assert.True(dagger.IsCollectionClaimable());
        game.Profile.MarkGearCollectionClaimed(Dagger);
        Assert.False(dagger.IsCollectionClaimable());
    }

    [Fact]
    public void The_armory_takes_and_gives_once()
    {
        using var game = new TestGame(Fill);
        var dagger = Database.AllGears[Dagger];
        game.Profile.ReceiveResource(ResourceId.Gold, 100, "test");
        var before = game.Profile.GetOwnedResourceValue(ResourceId.Gold);

        Assert.False(GearUpgrading.ClaimCollection(dagger));
        game.Profile.AddShowedGearInCombat(Dagger);
        // The calls run from left to right: the first claims the reward and the second finds it
        // already claimed.
        Assert.Equal((true, false), (GearUpgrading.ClaimCollection(dagger), GearUpgrading.ClaimCollection(dagger)));

        game.Profile.AddShowedGearInCombat(LateGear);
        Assert.True(GearUpgrading.ClaimAll(Database.AllGears[LateGear]));
        // One entry comes from the dagger and one from ClaimAll. Both wait in the profile as
        // pending rewards.
        Assert.Equal(["gear_collection", "gear_collection"], game.Profile.GetPendingRewardEntries().Select(static entry => entry.Placement));

        // The upgrade needs a gear the player has, and a gear that is already equipped must not be
        // added again.
        if (!game.Profile.IsEquippedGear(Dagger)) game.Profile.AddGear(Dagger);
        Assert.Equal((true, false), (GearUpgrading.Upgrade(dagger), GearUpgrading.Upgrade(dagger)));
        // The second upgrade fails although there is gold enough, because level 2 is the dagger's
        // last. So the price of 3 is paid once.
        Assert.Equal((2, before - 3), (game.Profile.GetGearUpgradeLevel(dagger.UpgradeID), game.Profile.GetOwnedResourceValue(ResourceId.Gold)));
    }
}
