/*
 * Checks the equipment data built from table rows: families, fusion materials, sorting, and the
 * comparison and display of stats. Tests that need rows build the static Database through
 * TestDatabase, and Dispose forgets it so that the next test doesn't see them. The others work on
 * values made on the spot.
 */
using Game.Tests.Data;
using static Game.Tests.Equipment.Wardrobe;

namespace Game.Tests.Equipment;

public class EquipmentDataTests : IDisposable
{
    public void Dispose() => Database.Forget();

    [Fact]
    public void A_family_is_a_ladder_of_ranks_and_each_rank_keeps_the_skills_below_it()
    {
        TestDatabase.Build(Fill);
        var hat = Database.AllEquipments[Hat];

        // Next leads from rank to rank and is null after the best one. A rank adds a passive to
        // those below it, so the counts are 0, 1 and 2.
        Assert.Equal([Hat, FineHat, BestHat], hat.Group.Select(item => item.Id));
        Assert.Equal((FineHat, BestHat, null), (hat.Next?.Id, hat.Next?.Next?.Id, hat.Next?.Next?.Next));
        Assert.Equal([0, 1, 2], hat.Group.Select(item => item.Passives.Count));
    }

    /// <summary>
    /// The main item has id 1. A code of 0 means the item itself, and 2 or 3 means the item with
    /// that id. The 7 is no id here but the Upgrade of both other items, so it admits both. With -5
    /// in front, the same 7 admits only the one from the main item's own group.
    /// </summary>
    [Theory]
    [InlineData("0", true, false, false)]
    [InlineData("2", false, true, false)]
    [InlineData("7", false, true, true)]
    [InlineData("-5;7", false, true, false)]
    [InlineData("3;-1", false, false, true)]
    public void Fusion_codes_name_the_materials(string codes, bool itself, bool sibling, bool stranger)
    {
        TestDatabase.Build(storage => storage.EquipmentRawDatas =
        [
            new() { Id = 1, GroupId = 1, Upgrade = 6, FusionMaterials = codes },
            new() { Id = 2, GroupId = 1, Upgrade = 7 },
            new() { Id = 3, GroupId = 2, Upgrade = 7 },
        ]);
        var main = Database.AllEquipments[1];

        Assert.Equal((itself, sibling, stranger), (main.CanFuseWith(main), main.CanFuseWith(Database.AllEquipments[2]), main.CanFuseWith(Database.AllEquipments[3])));
    }

    [Fact]
    public void Lists_show_the_best_first_and_weapons_before_clothes()
    {
        EquipmentData Item(string name, EquipmentPart part, Rarity rarity = Rarity.Rare, int tier = 0) => new() { NameKey = name, Type = part, Rarity = rarity, Tier = tier };
        EquipmentData[] items =
        [
            Item("relic", EquipmentPart.Relic), Item("hat", EquipmentPart.Head), Item("coat", EquipmentPart.Body), Item("b-sword", EquipmentPart.Weapon),
            Item("a-sword", EquipmentPart.Weapon), Item("s-hat", EquipmentPart.Head, tier: 1), Item("epic", EquipmentPart.Accessory, Rarity.Epic),
        ];

        // Rarity decides first, then the tier, which puts s-hat before the swords, and then the
        // part. The two swords are equal in all of these and are ordered by their keys, against
        // their order in the array.
        Assert.Equal("epic s-hat a-sword b-sword coat hat relic", string.Join(' ', items.Order(new EquipmentDataRarityCompare()).Select(item => item.NameKey)));
    }

    [Fact]
    public void Stats_are_compared_also_where_only_one_side_has_them()
    {
        var comparison = new[] { new StatModifierData(1, 10) }.GetComparison([new(1, 12), new(2, 5)]);

        // The first value belongs to the list the method is called on, the second to the argument.
        // A stat that one side lacks counts as 0 there.
        Assert.Equal([(1, 10f, 12f), (2, 0f, 5f)], comparison.Select(pair => (pair.Key, pair.Value[0].Value, pair.Value[1].Value)));
    }

    /// <summary>
    /// The form has as many decimals as it takes to see a difference. With "0" both 6 and 6.4 would
    /// read 6, and with "0.#" so would 6.04.
    /// </summary>
    [Theory]
    [InlineData(10, 12, "0")]
    [InlineData(6, 6.4, "0.#")]
    [InlineData(6, 6.04, "0.##")]
    public void Whatever_is_paid_for_is_seen_to_grow(float before, float after, string form)
    {
        using var game = new TestEngine();
        Assert.Equal(form, FusionGain.FormOf(before, after));
    }
}
