/*
 * Checks what the shop's offers do over time: subscriptions and their daily bonus, advert removal,
 * discounts and purchase limits. Shop supplies the packs and stats that the tests need, and a test
 * then buys through the pack or writes the claim to the profile directly. The game starts at noon
 * and its clock moves only as the test says, so that ends and midnights can be hit to the second.
 */
using Game.Tests.Services;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Player;

public class OffersTests
{
    /// <summary>
    /// Subscription ids, not pack ids: Shop ties each of them to the one pack that sells it.
    /// </summary>
    const int Card = 1, CardMonthly = 2, Midas = 3, MidasMonthly = 4;

    /// <summary>
    /// Packs 3005 to 3008 each name their subscription, for 36500 days or for 30. 3009 names none,
    /// and its effect shows only when its claim is raised. The two stats are added to the rows
    /// already there, so these must be loaded before.
    /// </summary>
    static void Shop(RawDataStorage storage)
    {
        storage.ShopRawDatas =
        [
            new() { Id = 1901, IapProductId = "offer_ad_removal_1" },
            new() { Id = 1905, IapProductId = "offer_ad_removal_1_0_nc" },
            new() { Id = 3005, Duration = 36500, SubscriptionIds = $"{Card}" },
            new() { Id = 3006, Duration = 30, SubscriptionIds = $"{CardMonthly}" },
            new() { Id = 3007, Duration = 36500, SubscriptionIds = $"{Midas}" },
            new() { Id = 3008, Duration = 30, SubscriptionIds = $"{MidasMonthly}" },
            new() { Id = 3009 },
        ];
        storage.StatRawDatas =
        [
            .. storage.StatRawDatas!,
            new() { ID = (int)StatName.MaxAfkTime, Default_value = 8 },
            new() { ID = (int)StatName.BuffFreeReroll },
        ];
    }

    [Fact]
    public void A_subscription_stacks_while_it_runs_and_begins_anew_when_it_has_ended()
    {
        using var game = new TestGame(Shop);
        var (profile, card) = (game.Profile, Database.AllShopPacks[3006]);
        List<double> bought = [];
        profile.OnSubscribedEvent += (_, duration) => bought.Add(duration.TotalDays);

        card.Subscribe();
        var began = profile.GetSubscriptionData(CardMonthly)!.LatestSubscriptionTime;
        game.Travel(TimeSpan.FromDays(10));
        card.Subscribe();
        Assert.Equal(began, profile.GetSubscriptionData(CardMonthly)!.LatestSubscriptionTime);
        // Two purchases of 30 days less the 10 gone by. The start stays where it was and only the
        // length grows, which is why the event reports 60 for the second purchase.
        Assert.Equal(TimeSpan.FromDays(50), profile.GetSubcriptionRemainDuration(CardMonthly));

        // This lands exactly on the end, which no longer belongs to the subscription.
        game.Travel(TimeSpan.FromDays(50));
        Assert.False(profile.IsSubscribed(CardMonthly));
        card.Subscribe();
        Assert.Equal(TimeSpan.FromDays(30), profile.GetSubcriptionRemainDuration(CardMonthly));
        Assert.Equal([30, 60, 30], bought);

        // For life, many times over: no date is that late.
        for (var i = 0; i < 100; i++) Database.AllShopPacks[3005].Subscribe();
        // A hundred times 36500 days is nearly 10,000 years, so the end would lie beyond the last
        // year a DateTime can hold.
        Assert.True(profile.IsSubscribed(Card));
        // 0 is no valid subscription id and must not be stored as a running one.
        profile.AddSubscription(0, TimeSpan.FromDays(1));
        Assert.False(profile.IsSubscribed(0));
    }

    [Fact]
    public void The_daily_bonus_comes_at_once_and_then_at_midnight()
    {
        using var game = new TestGame(Shop);
        var profile = game.Profile;
        (bool, bool, int) Ask() => (profile.IsSubscriptionDailyClaimable(CardMonthly, out var today, out var days), today, days);

        // Ask gives whether a bonus can be claimed, whether one was claimed today, and for how
        // many days it is due.
        Assert.Equal((false, false, 0), Ask());
        Database.AllShopPacks[3006].Subscribe();
        Assert.Equal((true, false, 1), Ask());
        game.Travel(new TimeSpan(11, 59, 0));
        // Claimed at 23:59, so a single minute later the next bonus is due. Days not claimed add
        // up: two more make it 3.
        profile.SetSubscriptionDailyClaimTimeNow(CardMonthly);
        Assert.Equal((false, true, 0), Ask());
        game.Travel(TimeSpan.FromMinutes(1));
        Assert.Equal((true, false, 1), Ask());
        game.Travel(TimeSpan.FromDays(2));
        Assert.Equal((true, false, 3), Ask());
    }

    [Fact]
    public void The_bundle_brings_both_cards_and_the_board_gets_better_at_the_next_fetch()
    {
        using var game = new TestGame(Shop);
        var bundle = Database.AllShopPacks[3009];
        // Raises the claim directly, without a purchase. The subscriptions begin at once, but the
        // bench turns premium only after the restart.
        bundle.OnClaimed.OnNext(bundle);
        Assert.True(game.Profile.IsSubscribed(Card) && game.Profile.IsSubscribed(Midas));
        Assert.False(game.Profile.IsBenchPremium());

        game.Restart();

        Assert.True(game.Profile.IsBenchPremium() && game.Profile.IsRecyclePremium());
        bundle = Database.AllShopPacks[3009];
        bundle.OnClaimed.OnNext(bundle);
        // The second bundle is added to the first, as with single cards. The comparison is to one
        // decimal place of a day.
        Assert.Equal(2 * 36500, game.Profile.GetSubcriptionRemainDuration(Card).TotalDays, 1);
    }

    [Fact]
    public void The_monthly_card_helps_as_long_as_it_runs()
    {
        using var game = new TestGame(Shop);
        // The value is thrown away; the manager is only brought to life here, before the stats are
        // read.
        _ = CustomEffectManager.Instance;
        (float, float, float) Stats() => (game.Profile.GetStat(StatName.MaxAfkTime)!.Value, game.Profile.GetStat(StatName.BuffFreeReroll)!.Value, Globals.MaxCombatSpeedLevel.Value);

        game.Step(30, .1);
        Assert.Equal((8, 0, 1), Stats());
        Database.AllShopPacks[3006].Subscribe();
        // The effects aren't there at once: 11 steps of .1 leave a little over a second for the
        // change to be noticed, both when the card begins and when it ends.
        game.Step(11, .1);
        Assert.Equal((24, 1, 2), Stats());
        Database.AllShopPacks[3006].Subscribe();
        game.Step(30, .1);
        // Two cards prolong the time but don't double the effect: 8 + 16 stays 24.
        Assert.Equal((24, 1, 2), Stats());
        game.Travel(TimeSpan.FromDays(60));
        game.Step(11, .1);
        Assert.Equal((8, 0, 1), Stats());
    }

    [Fact]
    public void Adverts_stay_away_for_the_time_that_was_bought()
    {
        using var game = new TestGame(Shop);
        var profile = game.Profile;
        // Writes the purchase to the profile as two entries, the time and the count, without going
        // through the pack.
        void Buy(int pack)
        {
            profile.UpdateShopPackLatestClaimTime(pack);
            profile.IncreaseShopPackClaimCount(pack);
        }

        Assert.False(profile.InAdsRemoval1());
        Buy(1901);
        // Pack 1901 lasts 14 days: one second before the end it still holds, and at the end it is
        // over.
        game.Travel(TimeSpan.FromDays(14) - TimeSpan.FromSeconds(1));
        Assert.True(profile.InAdsRemoval1());
        Assert.Equal(TimeSpan.FromSeconds(1), profile.GetRemainDurationAdsRemoval1());
        game.Travel(TimeSpan.FromSeconds(1));
        Assert.False(profile.InAdsRemoval1());
        Buy(1905);
        Buy(1901);
        // Pack 1905 has no end, shown as 9999 days, and the shorter 1901 bought after it doesn't
        // cut that down.
        Assert.Equal(9999, profile.GetRemainDurationAdsRemoval1().TotalDays);
    }

    [Fact]
    public void Discounts_on_advert_removal_come_and_go_over_a_week()
    {
        using var game = new TestGame(Shop);
        var profile = game.Profile;
        Assert.Equal(0, profile.GetAdsRemoval1OfferType());
        Assert.Equal(0, profile.PlayerData.AdsRemovalAppearTime); // too early in the campaign

        profile.PlayerData.MainCampaginProgress.Value = 4;
        var offers = new List<string>();
        // The clock moves at the end of each round, so the offer, its time and the minutes left
        // are all read at the same moment.
        for (var halfHour = 0; halfHour < 7 * 48; halfHour++, game.Travel(TimeSpan.FromMinutes(30)))
            if (profile.GetAdsRemoval1OfferType() is not 0 and var offer)
                offers.Add($"{NetworkTime.TimeNow:dd HH:mm} {offer} {profile.GetAdsRemovalDiscountRemainTime(offer).TotalMinutes}");

        // Each offer lasts one hour from midnight. Type 1 comes first, type 2 the night after,
        // then two nights bring none, so the pattern repeats every four days.
        Assert.Equal(
        [
            "06 00:00 1 60", "06 00:30 1 30",
            "07 00:00 2 60", "07 00:30 2 30",
            "10 00:00 1 60", "10 00:30 1 30",
            "11 00:00 2 60", "11 00:30 2 30",
        ], offers);
    }

    [Fact]
    public void Daily_counts_begin_anew_at_midnight_also_while_the_game_is_closed()
    {
        using var game = new TestGame(Shop);
        game.Profile.CheckAndResetEnergyCounts();
        // Uses up the whole day's allowance, so that only a reset can make CanPurchaseEnergy true
        // again.
        for (var i = 0; i < GlobalConfigs.MaxEnergyPurchasePerDay; i++) game.Profile.IncreaseDailyEnergyPurchaseCount();
        game.Profile.UpdateShopPackLatestClaimTime(7);
        game.Profile.IncreaseShopPackClaimCount(7);
        game.Profile.IncreaseGachaDrawCount(301);
        game.Profile.UpdateGachaAdsDrawRefreshTime(301);
        game.Profile.IncreaseGachaAdsDrawCount(301);
        (bool, bool, int) Ask()
        {
            game.Profile.CheckAndResetEnergyCounts();
            game.Profile.CheckResetClaimCountNextDay(7);
            game.Profile.UpdateGachaAdsDrawRefreshTime(301);
            return (game.Profile.CanPurchaseEnergy(), game.Profile.CanPurchaseShopPackToday(7, 1, 2), game.Profile.GetGachaAdsDrawCount(301));
        }

        // One minute before midnight the reset calls in Ask must change nothing; the next restart
        // crosses midnight and all three counts are free again.
        game.Restart(new TimeSpan(11, 59, 0));
        Assert.Equal((false, false, 1), Ask());
        game.Restart(TimeSpan.FromMinutes(1));
        Assert.Equal((true, true, 0), Ask());
        // The last two arguments are the limits per day and for good. Pack 7 was claimed once,
        // which a total of 1 forbids even on a new day, and a total of 0 forbids the first
        // purchase of pack 8 as well.
        Assert.False(game.Profile.CanPurchaseShopPackToday(7, 1, 1)); // sold out for good
        Assert.False(game.Profile.CanPurchaseShopPackToday(8, 1, 0));
    }

    [Fact]
    public void What_the_store_delivers_after_midnight_counts_for_the_new_day_alone()
    {
        using var game = new TestGame(Shop);
        var pack = Database.AllShopPacks[3006];
        pack.Claim();
        pack.Claim();
        game.Travel(TimeSpan.FromDays(1));
        // No reset is called in between, so the claim itself has to drop yesterday's two before it
        // counts: 1 for today, 3 in all.
        pack.Claim();
        Assert.Equal((1, 3), (pack.PurchaseCount, game.Profile.GetShopPackTotalClaimCount(pack.Id)));
    }

    [Fact]
    public void A_card_for_life_costs_less_for_a_day_every_eighth_day_while_the_other_one_is_owned()
    {
        using var game = new TestGame(Shop);
        using var publisher = new TestPublisher { GameSettings = JObject.Parse("""{ "PackCardLifeTimeDiscountActive": 1, "PackMidasLifeTimeDiscountActive": 1 }""") };
        var hours = new List<double>();
        Database.AllShopPacks[3007].Subscribe();
        // Added up, the questions come 0, 167, 168, 191, 192, 358, 359 and 360 hours after the
        // purchase. The discount runs from 168 to 192, and the next begins at 192 + 168 = 360.
        foreach (var pause in new[] { 0, 167, 1, 23, 1, 166, 1, 1 })
        {
            game.Travel(TimeSpan.FromHours(pause));
            hours.Add(game.Profile.GetLifeTimeDiscountRemain(3005).TotalHours);
        }
        Assert.Equal([0, 0, 24, 1, 0, 0, 0, 24], hours);
        // 3007 is owned, but the other card is not, so there is no discount for it.
        Assert.Equal(TimeSpan.Zero, game.Profile.GetLifeTimeDiscountRemain(3007));
    }
}
