/*
 * Checks how adverts, their offers, the removal packs and the remote settings behave against a
 * TestPublisher in place of a real advert provider. A test asks AdsService or Globals for an
 * advert, ends it through the publisher's Close, and steps the game, since callbacks wait for a
 * step unless adverts were bought away. What the callbacks say is gathered in a list and compared
 * in order. The publisher must be connected before the first request.
 */
using Newtonsoft.Json.Linq;

namespace Game.Tests.Services;

public class AdvertTests
{
    const int AdsRemovalPack = 9;

    /// <summary>
    /// xUnit builds a new instance for each case, so the list starts empty without being cleared.
    /// </summary>
    readonly List<string> _heard = [];

    [Theory]
    [InlineData(true, true, "reward, closed False")]
    [InlineData(true, false, "closed False")]
    [InlineData(false, false, "closed False")] // nothing is shown
    public void The_reward_comes_first_then_the_end(bool shows, bool watched, string expected)
    {
        using var game = new TestEngine();
        using var publisher = new TestPublisher { Shows = shows };

        AdsService.ShowRewardAds(() => _heard.Add("reward"), said => _heard.Add($"closed {said}"), AdsService.PLACEMENT_RW_GAMEPLAY_REVIVE);
        // Closing only queues the answer: nothing may be heard before the game steps, and the
        // second call must not bring a second reward or a second end.
        publisher.Close(watched);
        publisher.Close(watched); // a provider that stutters
        Assert.Empty(_heard);
        game.Step(3);

        Assert.Equal(["ad_rewarded_gameplay_revive"], publisher.Adverts);
        Assert.Equal(expected, string.Join(", ", _heard));
    }

    [Fact]
    public void An_offer_counts_once_until_its_advert_has_closed()
    {
        using var game = new TestEngine();
        using var publisher = new TestPublisher();
        // Three offers at one place give one event. The place stays counted until the advert's end
        // has been handled in a step, so the offer sent right after Close adds nothing either.
        for (var i = 0; i < 3; i++) TrackingServices.SendAdsRewardOffer("more_energy");
        Assert.Equal(["rewarded_offer {'place':'ad_rewarded_more_energy','extra':'','limit':1}"], publisher.Events);

        // The reward throws on purpose. The offer has to be released all the same, or this place
        // would never be counted again.
        AdsService.ShowRewardAds(() => throw new InvalidOperationException("a broken reward"), null, "more_energy");
        publisher.Close(true);
        TrackingServices.SendAdsRewardOffer("more_energy");
        Assert.Single(publisher.Events);
        game.Step();
        TrackingServices.SendAdsRewardOffer("more_energy");
        Assert.Equal(2, publisher.Events.Count);

        // The last offer is still open, and the tracking is reached statically, so it is released
        // here for tests that follow.
        TrackingServices.ResetTrackAdsRewardOffer("more_energy");
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)] // it vanished between the question and the show
    [InlineData(false, true)]
    public void After_an_interstitial_the_caller_goes_on_once(bool isReady, bool shows)
    {
        using var game = new TestGame();
        using var publisher = new TestPublisher { IsReady = isReady, Shows = shows };

        AdsService.ShowInterAds(() => _heard.Add("on"), AdsService.PLACEMENT_INTER_TUT_DAILY_LOGIN);
        // Even without an advert the caller isn't called from inside ShowInterAds but in a later
        // step, so code after the call runs first in these three cases.
        Assert.Empty(_heard);
        if (isReady && shows)
        {
            game.Step(3);
            Assert.Empty(_heard);
        }
        publisher.Close(false);
        publisher.Close(false);
        game.Step(3);

        Assert.Equal(["on"], _heard);
    }

    [Theory, InlineData(true, 1), InlineData(false, 0)]
    public void Only_an_interstitial_that_was_shown_counts_as_seen(bool shows, int seen)
    {
        using var game = new TestGame();
        using var publisher = new TestPublisher { Shows = shows };
        // Equals the default InterAdsStartLevel of 3 that the settings test below expects, so the
        // level doesn't hold the interstitial back.
        game.Profile.PlayerData.MainCampaginProgress.Value = 3;
        game.Step();

        Globals.CheckShowInterAdsWhenLeaveGameplay(AdsService.PLACEMENT_INTER_GAMEPLAY_PAUSE, () => _heard.Add("home"), 0);
        if (shows) publisher.Close(false);
        game.Step(3);

        Assert.Equal(["home"], _heard);
        Assert.Equal(seen, Globals.InterAdsCount);
    }

    [Fact]
    public void Who_bought_the_adverts_away_goes_on_at_once_until_that_ends()
    {
        using var game = new TestGame(storage => storage.ShopRawDatas = [new() { Id = AdsRemovalPack, IapProductId = "offer_ad_removal_1" }]);
        using var publisher = new TestPublisher();
        // The removal rests on a claim in the shop history and its time. With it the caller goes
        // on within the call, without any step; 14 days later the same request reaches the
        // publisher.
        game.Profile.PlayerDataShop.ShopPackHistory.Add(new() { Id = AdsRemovalPack, TotalClaimCount = 1, ClaimLatestTime = PlayerInfo.GetTimeNowInLong() });

        AdsService.ShowInterAds(() => _heard.Add("on"), "gameplay_pause");
        Assert.Equal(["on"], _heard);
        Assert.True(WendleServices.WendleServices.HasAdsRemoval1());
        Assert.Empty(publisher.Adverts);

        game.Travel(TimeSpan.FromDays(14));
        AdsService.ShowInterAds(() => _heard.Add("on"), "gameplay_pause");
        Assert.Equal(["ad_interstitial_gameplay_pause"], publisher.Adverts);
        Assert.False(WendleServices.WendleServices.HasAdsRemoval1());
    }

    [Fact]
    public void The_remote_configuration_replaces_single_defaults()
    {
        using var game = new TestEngine();
        using var publisher = new TestPublisher();
        // Reads the settings by reflection in the order of their declaration and casts each to
        // int, so adding, moving or retyping a property changes the expected rows.
        int[] Values() => [.. typeof(BrelvoGameConfig).GetProperties().Select(property => (int)property.GetValue(Brelvo.gameConfig)!)];
        Assert.Equal([3, 4, 3, 8, 0, 0, 7, 7, 0], Values());

        publisher.GameSettings = JObject.Parse("""{ "InterAdsStartLevel": 5, "Unknown": 1 }""");
        Assert.Equal([5, 4, 3, 8, 0, 0, 7, 7, 0], Values());

        // A value that can't be read brings back the defaults: the 5 from the settings before is
        // gone, and one error is noted.
        publisher.GameSettings = JObject.Parse("""{ "InterAdsStartLevel": "many" }""");
        Assert.Equal([3, 4, 3, 8, 0, 0, 7, 7, 0], Values());
        Assert.Single(game.Errors);
    }

    /// <summary>
    /// Upper and lower case count the same. A further number of 0, or none, means full price, while
    /// 1 and 2 mean a discount, with or without the nc ending.
    /// </summary>
    [Theory]
    [InlineData("offer_ad_removal_1", true, false)]
    [InlineData("OFFER_AD_REMOVAL_1_0_NC", true, false)]
    [InlineData("offer_ad_removal_1_2", true, true)]
    [InlineData("offer_ad_removal_1_1_nc", true, true)]
    [InlineData("offer_ad_removal_2", false, false)]
    public void Products_that_remove_adverts_are_known_by_their_names(string productId, bool removes, bool isDiscount) =>
        Assert.Equal((removes, isDiscount), (IAPManager.IsAdsRemoval1(productId), IAPManager.IsAdsRemoval1Discount(productId)));
}
