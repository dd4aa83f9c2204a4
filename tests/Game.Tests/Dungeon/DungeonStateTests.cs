/*
 * Checks the rules for dungeon tickets: when they can be bought, at what price, and when an unlock
 * brings one. Start builds a game with two dungeons that share one ticket currency and open one
 * chapter apart. The tests then change the profile step by step and ask the view states again
 * after each change, so the order of the steps within a test matters.
 */
namespace Game.Tests.Dungeon;

/// <summary>What the player has of a dungeon, and what it may still sell.</summary>
public class DungeonStateTests
{
    const int Fire = 40301, Ice = 40401, Ticket = 403, Chapter = 12;

    static TestGame Start() => new(storage =>
    {
        // Keeps the currencies that the test game already has and adds the ticket, of which a
        // player starts with 2.
        storage.CurrencyRawDatas = [.. storage.CurrencyRawDatas!, new() { Id = Ticket, Limit = -1, Default = 2 }];
        storage.DungeonUnlockRawDatas =
        [
            new() { Dungeon_ID = Fire, Ticket_ID = Ticket, Unlock_Campaign_ID = Chapter, Rebuy_Ads = 1, Rebuy_Currency = 2, Rebuy_value = "103|50;;103|100;103", Category = " Elemental Trial " },
            new() { Dungeon_ID = Ice, Ticket_ID = Ticket, Unlock_Campaign_ID = Chapter + 1, Category = "Odd places!" },
        ];
        // The second level needs a later chapter than the first, so a player can own a ticket
        // without having a level to use it on.
        storage.DungeonRawDatas = [new() { Dungeon_ID = Fire, Dungeon_Level = 1, Unlock_Chapter_ID = Chapter }, new() { Dungeon_ID = Fire, Dungeon_Level = 2, Unlock_Chapter_ID = Chapter + 1 }];
    });

    [Fact]
    public void Tickets_are_for_sale_only_to_who_has_none_and_could_use_one()
    {
        using var game = Start();
        var dungeon = Database.GetEventDungeonUnlockViewState(Fire)!;
        (int, int) Left() => (dungeon.CountRemainBuyAdsTicket(), dungeon.CountRemainBuyCurrencyTicket());
        dungeon.SetRemainTickets(0, notify: false);
        game.Profile.CreateNewEventDungeonProgressData(dungeon);
        // The player has no ticket, but the chapter isn't finished and a ticket would be of no
        // use, so none is for sale.
        Assert.Equal((0, 0), Left());
        game.Profile.CompleteCampaign(Chapter);
        Assert.Equal((1, 2), Left());
        dungeon.SetBuyTicketTimes(5, notify: false);
        // Five purchases are more than the two allowed, and the rest is 0, not -3. Purchases by
        // advert are counted apart and keep their one.
        Assert.Equal((1, 0), Left());
        dungeon.SetRemainTickets(1, notify: false);
        Assert.True(dungeon.HasNotification());
        Assert.Equal((0, 0), Left());
        // The next level lies beyond the player's chapter.
        game.Profile.CompleteEventDungeonLevel(Fire, 1);
        Assert.False(dungeon.HasNotification());
    }

    [Fact]
    public void Each_purchase_has_its_price_and_the_last_one_stays()
    {
        using var game = Start();
        var dungeon = Database.GetEventDungeonUnlockViewState(Fire)!;
        // The empty entry and the one without an amount are skipped, which leaves the prices 50
        // and 100. Any later purchase costs the last price.
        Assert.Equal([(103, 50), (103, 100), (103, 100)], new[] { 0, 1, 7 }.Select(time => dungeon.GetBuyTicketPrices(time)!.Value));
        Assert.Null(Database.GetEventDungeonUnlockViewState(Ice)!.GetBuyTicketPrices(0));
    }

    [Fact]
    public void Later_trials_bring_a_ticket_and_names_of_kinds_become_keys()
    {
        using var game = Start();
        var (fire, ice) = (Database.GetEventDungeonUnlockViewState(Fire)!, Database.GetEventDungeonUnlockViewState(Ice)!);
        game.Profile.CompleteCampaign(Chapter);
        fire.Unlock();
        // With just one dungeon open, the unlock adds nothing to the 2 tickets of the start.
        Assert.Equal(2, fire.GetRemainTickets());
        game.Profile.CompleteCampaign(Chapter + 1);
        ice.Unlock();
        // The ticket that the second dungeon brings shows up at the first, because both use the
        // same currency.
        Assert.Equal(3, fire.GetRemainTickets());
        // Of two that are open already when they are announced, the first brings one as well.
        fire.Unlock();
        Assert.Equal(4, fire.GetRemainTickets());
        // Spaces at the ends are removed, and other characters that can't stand in a key become
        // underscores. A key that is not in the enum gives undefined.
        Assert.Equal((EventDungeonCategory.Elemental_Trial, "Odd_places_", EventDungeonCategory.undefined), (fire.GetEventCategoryType(), ice.GetEventCategory(), ice.GetEventCategoryType()));
    }
}
