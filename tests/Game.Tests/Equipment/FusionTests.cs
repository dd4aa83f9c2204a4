/*
 * Checks how owned items are fused into better ones: by a direct call, by fusing everything at
 * once, and on the table where the player lays out materials. Start builds a small family of hats
 * and a coat and gives the player the listed items. The tests then compare the ids in the profile,
 * since a fusion removes its materials and adds the result there.
 */
using Game.EquipmentSystem;

namespace Game.Tests.Equipment;

public class FusionTests
{
    const int Hat = 1, BetterHat = 2, EpicHat = 4, Coat = 11;

    static TestGame Start(params int[] owned)
    {
        // The code 0 stands for another copy of the same item, so "0;0" asks for two copies
        // besides the first. The epic hat has no materials and ends the ladder.
        var game = new TestGame(storage => storage.EquipmentRawDatas =
        [
            new() { Id = Hat, GroupId = 1, Type = "Head", Rarity = "Common", FusionMaterials = "0;0" },
            new() { Id = BetterHat, GroupId = 1, Type = "Head", Rarity = "Uncommon", FusionMaterials = "0;0" },
            new() { Id = EpicHat, GroupId = 1, Type = "Head", Rarity = "Epic" },
            new() { Id = Coat, GroupId = 2, Type = "Body", Rarity = "Common", FusionMaterials = "0;0" },
        ]);
        foreach (var id in owned) game.Profile.ReceiveItem(id, "");
        return game;
    }

    /// <summary>
    /// Sorted, so that the tests don't depend on the order in which the profile keeps its items.
    /// </summary>
    static IEnumerable<int> Owned => Globals.PlayerInfo.GetAllOwnedItems().Select(item => item.ItemId).Order();

    [Fact]
    public void Three_of_a_kind_make_a_better_one_that_is_worn_in_their_place()
    {
        using var game = Start(Hat, Hat, Hat, Coat);
        var items = game.Profile.GetAllOwnedItems().ToArray();
        // The worn hat is a material and not the first item, yet the result must be worn
        // afterwards.
        game.Profile.EquipItem(items[1]);

        // Refused are too few items, the same item given twice, and an item of another family. A
        // refusal returns null and uses nothing up, since the same items can be fused right after.
        Assert.Null(Fusion.Fuse([items[0], items[1]]));
        Assert.Null(Fusion.Fuse([items[0], items[1], items[1]]));
        Assert.Null(Fusion.Fuse([items[0], items[1], items[3]]));
        var result = Fusion.Fuse(items[..3]);
        // The items are spent by now, so the same call must not pay a second time.
        Assert.Null(Fusion.Fuse(items[..3]));

        Assert.Equal([BetterHat, Coat], Owned);
        Assert.True(game.Profile.IsItemEquipped(result!));
    }

    [Fact]
    public void All_that_can_be_fused_is_fused_once()
    {
        using var game = Start([.. Enumerable.Repeat(Hat, 7), Coat, Coat]);

        var results = Fusion.AutoFuseAll();

        Assert.Equal([(BetterHat, 3)], results.Select(result => (result.Id, result.Value)));
        // Two coats are one short of a fusion and stay as they are.
        Assert.Equal([Hat, BetterHat, BetterHat, BetterHat, Coat, Coat], Owned);
    }

    [Fact]
    public void The_table_has_places_for_what_the_first_item_needs()
    {
        using var game = Start(Hat, Hat, Hat, Hat);
        var items = game.Profile.GetAllOwnedItems();
        var table = new FusePushPopService();
        foreach (var item in items) table.PushMaterial(item);

        // The first item counts among the materials, so one item and its two copies make 3. The
        // fourth hat finds no place and is ignored.
        Assert.Equal((3, true), (table.Materials.Count, table.IsRequireReached()));
        table.PopMaterial(items[1]);
        Assert.Equal((2, false), (table.Materials.Count, table.IsRequireReached()));
        // The first item decides what the table asks for. Taking it away clears the other
        // materials as well.
        table.PopMaterial(items[0]);
        Assert.Equal((0, null), (table.Materials.Count, table.Main));
    }
}
