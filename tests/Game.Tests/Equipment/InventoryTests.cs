/*
 * Checks what the player's profile makes of owned and worn items: stats, passives, levels, badges,
 * talents, heroes and what survives a restart. The tests start a game on the tables of Wardrobe,
 * change the profile by its own methods and compare totals that can be worked out from those
 * tables. Profile, Attack and Health read through Globals on every call, so they show the current
 * player after a restart too. Describe gathers the state into one text, which makes a whole
 * profile comparable at once.
 */
using static Game.Tests.Equipment.Wardrobe;

namespace Game.Tests.Equipment;

public class InventoryTests
{
    static PlayerInfo Profile => Globals.PlayerInfo;
    static float Attack => Profile.GetStat(StatName.Attack)!.Value;
    static float Health => Profile.GetStat(StatName.MaxHealth)!.Value;

    [Fact]
    public void A_player_is_the_same_after_every_restart()
    {
        using var game = new TestGame(Fill);
        Profile.ReceiveResource(ResourceId.Gold, 1000, "test");
        Profile.EquipItem(Profile.ReceiveItem(BestHat, "test"));
        var sword = Profile.ReceiveItem(Sword, "test");
        Profile.EquipItem(sword);
        Profile.IncreaseEquipmentLevel(sword);
        Profile.ReceiveManyItems(Relic, 2, "test");
        Learn();
        Profile.IncreaseGearUpgradeLevel(1);
        Profile.IncreaseGearMasteryPoint(9, 5);
        Profile.AddShowedGearInCombat(Dagger);
        var before = Describe();

        // Attack is 10 bare, 30 from the sword at level 2 (its table says 20, a Rare one counts
        // one and a half times), 5 from the talent and 1 from each of two relics. The relics also
        // bring two of the three passives, the hat the third; the test equips neither relic, so
        // owning them is enough.
        Assert.Contains("attack 47, health 225, passives 3", before);
        for (var i = 0; i < 3; i++)
        {
            game.Restart();
            Assert.Equal(before, Describe());
        }
    }

    [Fact]
    public void Levels_of_an_earlier_version_keep_their_worth()
    {
        using var game = new TestGame(Fill);
        var items = Profile.PlayerDataInventory;
        (items.HasSmallLevels, items.EquipmentLevels) = (false, [new((int)EquipmentPart.Head, 5), new((int)EquipmentPart.Character, 5)]);
        // The changed levels have to be stored first, since the restart reads the profile back
        // from what was saved.
        Profile.SaveItems();
        // The head's 5 becomes 13 while the character's stays 5. The second round proves that the
        // conversion happens once: 13 must not be converted again.
        for (var i = 0; i < 2; i++)
        {
            game.Restart();
            Assert.Equal([13, 5], Profile.PlayerDataInventory.EquipmentLevels.Select(static level => level.Value));
        }
    }

    [Fact]
    public void A_new_player_has_a_hero_who_carries_the_first_gears()
    {
        using var game = new TestGame(Fill);
        // OtherHero and LateGear are in the tables too, but a new player must not own them.
        Assert.Equal([Hero, Dagger], Profile.GetAllOwnedItems().Select(item => item.ItemId));
        Assert.Equal([Dagger], Profile.GetEquippedGears().Select(gear => gear.ItemId));
        Assert.Equal([Hero], Profile.GetEquippedEquipments().Select(item => item.ItemId));
    }

    [Fact]
    public void The_level_belongs_to_the_part_and_never_leaves_an_item_without_stats()
    {
        using var game = new TestGame(Fill);
        var (sword, shortSword) = (Profile.ReceiveItem(Sword, "test"), Profile.ReceiveItem(ShortSword, "test"));
        Profile.EquipItem(sword);
        // The first row of the sword's table gives 10, counted one and a half times: 10 + 15 = 25.
        // Two levels later the third row gives 30, so 10 + 45 = 55.
        Assert.Equal(25, Attack);
        Profile.IncreaseEquipmentLevel(sword, 2);
        Assert.Equal(55, Attack);

        Profile.UnequipItem(sword);
        Assert.Equal(10, Attack);
        Profile.EquipItem(shortSword);
        // It has but two levels, and the part is at its third.
        Assert.Equal((12, 2), (Attack, Profile.GetEquipmentLevel(shortSword)));
    }

    [Fact]
    public void An_item_that_is_gone_or_not_worn_takes_no_other_copy_with_it()
    {
        using var game = new TestGame(Fill);
        // Two copies share one ItemId, so both calls below must tell them apart by the entity and
        // not by the id. Unequipping the second while the first is worn has to leave the first in
        // place.
        var (first, second) = (Profile.ReceiveItem(Hat, "test"), Profile.ReceiveItem(Hat, "test"));
        Profile.EquipItem(first);
        Profile.UnequipItem(second);
        Assert.True(Profile.RemoveItem(second));
        Assert.False(Profile.RemoveItem(second));

        game.Restart();

        // Order makes the comparison independent of the order in which things were put on.
        Assert.Equal([Hat, Hero], Profile.GetEquippedEquipments().Select(item => item.ItemId).Order());
        Assert.Single(Profile.GetAllOwnedItems(), item => item.ItemId == Hat);
    }

    [Fact]
    public void Taking_a_worn_item_apart_puts_on_what_remains_of_it_once()
    {
        using var game = new TestGame(Fill);
        var hat = Profile.ReceiveItem(BestHat, "test");
        Profile.EquipItem(hat);
        Assert.Equal((225, 1), (Health, Globals.PlayerPassives.Count));

        Assert.NotNull(Profile.ExecuteRevert(hat));
        // The second call finds the hat gone: it returns null and gives nothing out again, so gold
        // stays at 5 and the plain hats at 2.
        Assert.Null(Profile.ExecuteRevert(hat));

        Assert.Equal((150, 0), (Health, Globals.PlayerPassives.Count));
        // BestHat falls apart into 5 gold, two plain hats and a sword. One of the hats takes the
        // free head, so health is 100 + 50 = 150, and the passive leaves with BestHat.
        Assert.Equal(Hat, Profile.GetEquippmentEquippedAtPart(EquipmentPart.Head)!.ItemId);
        Assert.Equal((5, 2), (Profile.GetOwnedResourceValue(ResourceId.Gold), Profile.GetAllOwnedItems().Count(item => item.ItemId == Hat)));
        Assert.Single(game.Errors);
    }

    [Fact]
    public void Badges_follow_what_is_owned_and_worn()
    {
        using var game = new TestGame(Fill);
        // What can't be worn calls for nothing.
        Profile.ReceiveItem(Patch, "test");
        Assert.Equal("", Badges());
        var hat = Profile.ReceiveItem(Hat, "test");
        Assert.Equal("better empty", Badges());
        Profile.EquipItem(hat);
        Assert.Equal("upgrade", Badges());
        // Both hats are Common, but this one has RarityLevel 1, enough to count as better than the
        // worn one.
        Profile.ReceiveItem(FineHat, "test");
        Assert.Equal("better upgrade", Badges());
        // Now there are three plain hats, the worn one included; a single one had not called for a
        // fusion.
        Profile.ReceiveManyItems(Hat, 2, "test");
        Assert.Equal("better upgrade fuse", Badges());

        // Names stand in a fixed order and OfType drops the nulls, so no badge at all gives an
        // empty text.
        string Badges() => string.Join(' ', new[]
        {
            Profile.HasBetterEquippableEquipment() ? "better" : null,
            Profile.HasAnyEmptyEquipSlotEquippable() ? "empty" : null,
            Profile.HasAnyEquippedEquipmentUpgradeable() ? "upgrade" : null,
            Profile.HasAnyMergeableEquipments() ? "fuse" : null,
        }.OfType<string>());
    }

    static string Describe() => $"""
        attack {Attack}, health {Health}, passives {Globals.PlayerPassives.Count}, gold {Profile.GetOwnedResourceValue(ResourceId.Gold)}
        owned {List(Profile.GetAllOwnedItems())}, worn {List(Profile.GetEquippedEquipments())}, gears {List(Profile.GetEquippedGears())}
        levels {Profile.GetEquipmentLevel((int)EquipmentPart.Weapon)} {Profile.GetGearUpgradeLevel(1)} {Profile.GetGearMasteryPoint(9)} {Profile.WasGearShowedInCombat(Dagger)} {Profile.GetTalent0Progress()}
        """;

    /// <summary>
    /// Keeps the order of the items, so a restart that only shuffles them fails the comparison too.
    /// </summary>
    static string List(IEnumerable<OwnedItemEntity> items) => string.Join(' ', items.Select(item => item.ItemId));

    // As the talent screen does it.
    static void Learn()
    {
        var talents = TalentGlobal.DataProvider;
        // The talent is held before the progress moves on; looked up afterwards, the current one
        // would no longer be the one just paid for.
        var talent = talents.GetAllTalentDatas().First(talent => talent.IsCurrent);
        talents.SpendUpgradeCosts(talent.UpgradeCosts);
        talents.IncreaseTalent0Progress();
        talents.ApplyTalentEffect(talent);
    }

    [Fact]
    public void One_hero_is_worn_and_seen_and_each_is_paid_once()
    {
        using var game = new TestGame(storage =>
        {
            Fill(storage);
            storage.EquipmentPriceRawDatas = [new() { ID = 1, EQM_ID = OtherHero, CUR = [101, 50] }];
        });
        var other = Database.AllEquipments[OtherHero];
        var face = new Image { Components = [new HeroPicture("-face")] };
        game.Running.Root.Add(new Canvas("Canvas") { face });
        Assert.False(Heroes.Unlock(other));
        game.Profile.ReceiveResource(ResourceId.Gold, 120, "test");

        // The tuple is evaluated from left to right: the first call pays 50 of the 120 gold, the
        // second is refused and takes nothing, which leaves 70.
        Assert.Equal((true, false), (Heroes.Unlock(other), Heroes.Unlock(other)));
        Assert.Equal((OtherHero, 70), (Assert.Single(game.Profile.GetEquippedEquipments()).ItemId, game.Profile.GetOwnedResourceValue(ResourceId.Gold)));
        // No frame runs after the unlock, so the picture has to change during it. The key is the
        // hero's Icon with the suffix given to HeroPicture.
        Assert.Equal("otter-face", face.Key);
    }
}
