/*
 * Checks how parcels of gear cards are broken open, first as a bare calculation and then through
 * the profile. Preroll takes a starting pack, the number of breaks, the known packs and the number
 * of parcels. The last test lets the manager turn owned parcels into cards by itself.
 */
namespace Game.Tests.Equipment;

public class StarBreakTests
{
    /// <summary>
    /// The id of the next tier is id + 1 whether or not such a pack exists; a missing one marks the
    /// top. Only the first size has a weight, so growth comes out as size.
    /// </summary>
    static StarBreakPackData Pack(int id, int cards, int size, float grow, float rise) => new()
    {
        Id = id, BaseCard = cards, NextTierID = id + 1, SizeUpgradeWeight = grow, TierUpgradeWeight = rise,
        Sizes = [new() { Weight = 1, Value = size }, new(), new(), new()],
    };

    [Fact]
    public void A_parcel_rises_to_the_top_and_then_doubles()
    {
        using var game = new TestGame();
        var packs = new[] { Pack(1, 10, 5, 0, 1), Pack(2, 20, 8, 0, 1) }.ToDictionary(pack => pack.Id);

        var result = StarBreakingManager.Preroll(packs[1], 3, packs, 3);

        // Three parcels of 10 cards start at 30 and rise to 3 × 20 = 60. Pack 3 doesn't exist, so
        // the two breaks left double the value.
        Assert.Equal([30, 60, 120, 240], result.Values);
        Assert.Equal([BreakResultType.TierUpgrade, BreakResultType.TierUpgradeDouble, BreakResultType.TierUpgradeDouble], result.BreakResults);
        Assert.Equal([1, 2], result.Ids);
        // 20 × 100,000,000 is doubled to 4 billion, which no int holds; the value stops at the
        // maximum instead of wrapping round.
        Assert.Equal(int.MaxValue, StarBreakingManager.Preroll(packs[1], 3, packs, 100_000_000).FinalValue);
    }

    [Fact]
    public void What_grew_before_counts_by_the_new_tier()
    {
        using var game = new TestGame();
        var packs = new[] { Pack(1, 10, 5, 1, 1), Pack(2, 20, 8, 1, 0) }.ToDictionary(pack => pack.Id);
        // Breaks are drawn at random, hence the repeats. One rise and three growths give 20 + 3 ×
        // 8 = 44 wherever the rise falls; four growths without it give 10 + 4 × 5 = 30.
        for (var i = 0; i < 50; i++)
        {
            var result = StarBreakingManager.Preroll(packs[1], 4, packs, 1);
            Assert.Equal((result.Ids.Count == 2 ? 20 : 10) + result.SizeResult.Count * (result.Ids.Count == 2 ? 8 : 5), result.FinalValue);
        }
    }

    [Fact]
    public void Its_cards_are_there_at_once_and_the_parcel_is_gone()
    {
        const int parcel = 651, cards = 601;
        using var game = new TestGame(storage =>
        {
            storage.CurrencyRawDatas = [.. storage.CurrencyRawDatas!, new() { Id = parcel, Limit = -1 }, new() { Id = cards, Limit = -1 }];
            storage.GearRawDatas = [new() { ID = 1, IsActive = true, UpgradeID = 1 }];
            storage.GearUpgradeRawDatas = [new() { ID = 1, Level = 1, Card_ID = cards, Card_Value = 100 }];
            storage.StarBreakRawDatas = [new() { ID = 1, Base_Cards = 10, Fail_Weight = 1, Currency_ID = parcel }];
        });
        game.Profile.AddShowedGearInCombat(1);
        game.Profile.ReceiveResource(parcel, 1, "");
        // Asking for the instance brings the manager to life between two receipts: it must open
        // the parcel already owned as well as the two that follow, 3 × 10 = 30.
        _ = GearCardStarBreakManager.Instance;
        game.Profile.ReceiveResource(parcel, 2, "");

        Assert.Equal((0, 30), (game.Profile.GetOwnedResourceValue(parcel), game.Profile.GetOwnedResourceValue(cards)));
    }
}
