/*
 * Checks the daily gifts through DailyGiftService, on a test game with four gifts of its own.
 * Gifts open in a chain by Order, and a service shows them only after UpdateNRefresh, so each test
 * calls that first. What was claimed or watched is kept in the game's profile, which several
 * services share. Two of the tests let twelve hours pass to bring the next cycle while an older
 * service or an advert is still open.
 */
using Game.DailyGift;
using Game.Tests.Services;
using State = Game.DailyGift.DailyGiftDisplayData.State;

namespace Game.Tests.Dailies;

public class DailyGiftTests
{
    /// <summary>
    /// The rows stand out of order on purpose: the service has to show 11, 21, 31. Gift 41 would
    /// come first by its Order of 0, but it needs chapter 5 and is not shown at all.
    /// </summary>
    static TestGame Start() => new(storage => storage.DailyGiftRawDatas =
    [
        new() { Id = 21, GroupId = 2, Order = 2, AdsRequire = 2, MaxPerDay = 1, Rewards = "101|300" },
        new() { Id = 11, GroupId = 1, Order = 1, MaxPerDay = 2, Rewards = "103|10" },
        new() { Id = 31, GroupId = 3, Order = 3, MaxPerDay = 1, Rewards = "103|50" },
        new() { Id = 41, GroupId = 4, Order = 0, MaxPerDay = 1, UnlockAtChapter = 5 },
    ]);

    [Fact]
    public void Gifts_open_one_after_the_other_and_pay_once()
    {
        using var game = Start();
        var service = new DailyGiftService();
        service.UpdateNRefresh();
        Shows((11, State.Claimable), (21, State.Locked), (31, State.Locked));

        // Gift 31 is still locked, so this claim pays nothing. Gift 11 may be taken twice, and its
        // first claim is enough to open gift 21.
        service.Claim(Gift(31));
        service.Claim(Gift(11));
        Shows((11, State.Claimable), (21, State.AdsRequire), (31, State.Locked));
        Assert.True(service.AnyFreeClaimable());
        service.Claim(Gift(11));
        // The third claim is one more than MaxPerDay allows and must add no reward.
        service.Claim(Gift(11));
        Assert.False(service.AnyFreeClaimable());

        game.Profile.ReceiveResource(ResourceId.AdsTicket, 5, "");
        // Four tries, but the gift needs two adverts: only two of the five tickets are spent, and
        // three are left.
        for (var i = 0; i < 4; i++) service.WatchAds(Gift(21));
        Shows((11, State.Claimed), (21, State.Claimed), (31, State.Claimable));
        Assert.Equal(3, game.Profile.GetCurrentAdsTicket());
        Assert.Equal([(103, 10), (103, 10), (101, 300)], game.Profile.GetPendingRewardEntries().SelectMany(entry => entry.Items).Select(item => (item.Id, item.Value)));

        void Shows(params (int, State)[] gifts) => Assert.Equal(gifts, service.GetDailyGiftDisplayDatas().Select(gift => (gift.Data.Id, gift.CurrentState)));
    }

    [Fact]
    public void A_gift_of_the_last_cycle_gives_nothing_in_the_next()
    {
        using var game = Start();
        DailyGiftService open = new(), other = new();
        open.UpdateNRefresh();
        open.Claim(Gift(11));
        game.Travel(TimeSpan.FromHours(12));
        // The other service starts the new cycle; the open one has not refreshed since and still
        // holds the gifts of the old one.
        other.UpdateNRefresh();

        open.Claim(Gift(31));

        Assert.Equal(0, game.Profile.GetDailyGiftOfferClaimedCount(31));
        Assert.Equal(State.Claimable, other.GetDailyGiftDisplayDatas().First().CurrentState);
    }

    [Fact]
    public void An_advert_pays_for_its_gift_also_when_the_next_gifts_come_meanwhile()
    {
        using var game = Start();
        using var publisher = new TestPublisher();
        var service = new DailyGiftService();
        service.UpdateNRefresh();
        service.Claim(Gift(11));
        for (var advert = 0; advert < 2; advert++)
        {
            service.WatchAds(Gift(21));
            // The cycle changes while the second advert is showing, after it was started and
            // before it is closed.
            if (advert == 1)
            {
                game.Travel(TimeSpan.FromHours(12));
                new DailyGiftService().UpdateNRefresh();
            }
            publisher.Close(true);
            game.Step();
        }
        Assert.Equal([(103, 10), (101, 300)], game.Profile.GetPendingRewardEntries().SelectMany(entry => entry.Items).Select(item => (item.Id, item.Value)));
        // The gift is paid, yet the advert must not count as progress in the new cycle.
        Assert.Equal(0, game.Profile.GetDailyGiftOfferProgress(21));
    }

    static DailyGiftData Gift(int id) => Database.AllDailyGifts[id];
}
