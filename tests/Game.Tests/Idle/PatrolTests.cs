/*
 * Checks the rewards that gather while the player is away, and the quick patrols bought with
 * energy. Start puts two patrol rows and two limits on top of the real content. The tests move the
 * game's clock with Travel and then ask the manager to count. The first one also replaces the
 * network behind NetworkTime, because finds are counted only while the time is known.
 */
using System.Net;
using Game.AFKRewardSystem;

namespace Game.Tests.Idle;

public class PatrolTests
{
    static TestGame Start() => new(storage =>
    {
        // The spread keeps the stats already in the table; assigning the two new rows alone would
        // drop the rest. 8 is the limit in hours, 2 the number of quick patrols a day.
        storage.StatRawDatas = [.. storage.StatRawDatas!, new() { ID = (int)StatName.MaxAfkTime, Default_value = 8 }, new() { ID = (int)StatName.QuickPatrolLimit, Default_value = 2 }];
        storage.PatrolRawDatas = [new() { Campaign_ID = 11, Gold_Per_Tick = 10 }, new() { Campaign_ID = 13, Gold_Per_Tick = 30 }];
    }, realContent: true);

    [Fact]
    public void Finds_come_in_whole_ticks_until_the_time_is_over()
    {
        using var game = Start();
        (NetworkTime.IsNetworkReachable, NetworkTime.HandlerSource) = (static () => true, static () => new Network());
        // The time becomes known some frames after the network is there; 600 frames are the bound,
        // so a failure can't hang the test.
        for (var i = 0; i < 600 && !NetworkTime.HasInternetConnection; i++) game.Step();
        game.Profile.SetUnlockFeature("Mine");
        var patrol = AFKRewardManager.Instance;

        // A tick is 5 minutes and brings 10 gold: 12 minutes hold two whole ticks, 20 gold, and
        // leave 2 minutes over.
        Pass(minutes: 12, gold: 20);
        Pass(minutes: 3, gold: 30); // the rest of the last tick counts
        Assert.True(patrol.GetTimeToClaimReward() > TimeSpan.Zero);
        Pass(minutes: 5, gold: 40);
        Assert.Equal(TimeSpan.Zero, patrol.GetTimeToClaimReward());
        // Twenty hours more are cut at the limit: 8 hours are 96 ticks, 960 gold.
        Pass(minutes: 20 * 60, gold: 960);
        Assert.Equal((8d, true), (patrol.GetAFKTime().TotalHours, patrol.ShouldClaimAFK()));

        patrol.ClaimReward();
        Pass(minutes: 5, gold: 10);

        // What was found is neither counted nor lost while nobody knows the time, and counted before it is taken.
        game.Travel(TimeSpan.FromMinutes(60));
        NetworkTime.IsNetworkReachable = static () => false;
        patrol.ClaimReward();
        Assert.False(patrol.ShouldClaimAFK());
        NetworkTime.IsNetworkReachable = static () => true;
        patrol.ClaimReward();
        // The claim made without a known time left no entry. The 5 and 60 minutes since the first
        // claim count together in the second: 13 ticks, 130 gold.
        Assert.Equal([960, 130], game.Profile.PlayerDataPendingRewards.Entries.Select(static claimed => claimed.Items.Single().Value));

        // The gold is the running total since the last claim, not the gain of this step.
        // Assert.Single also demands that finds of one kind are added up in one entry.
        void Pass(double minutes, int gold)
        {
            game.Travel(TimeSpan.FromMinutes(minutes));
            patrol.CalculateReward(patrol.NewRewardCount());
            Assert.Equal(gold, Assert.Single(game.Profile.GetAFKRewards()).Value);
        }
    }

    [Fact]
    public void It_follows_the_player_and_goes_on_after_the_last_chapter()
    {
        using var game = Start();
        game.Profile.SetUnlockFeature("Mine");
        var patrol = AFKRewardManager.Instance;
        Assert.Equal(10, patrol.CurrentPatrolData!.GoldPerTick);
        for (var chapter = 0; chapter < 5; chapter++) game.Profile.IncreaseMainCampaignProgress();

        // The last patrol row is for campaign 13, and it stays in force once progress has gone
        // past it.
        Assert.Equal(30, patrol.CurrentPatrolData!.GoldPerTick);
        // The first quick patrol is the same for everybody, the next ones come from the chapter.
        patrol.ClaimQuickAFKRewards();
        // 72 ticks of 5 minutes are six hours' worth, here 72 × 30 = 2160 gold, without any time
        // passing.
        Assert.Equal(72 * 30, Assert.Single(game.Profile.GetQuickRewards()).Value);
    }

    [Fact]
    public void Quick_patrols_are_counted_and_begin_anew_with_the_day()
    {
        using var game = Start();
        game.Profile.SetUnlockFeature("Mine");
        game.Profile.ReceiveResource(ResourceId.Energy, 1000, "");
        var panel = QuickAFKRewardPanel.Build().Require<QuickAFKRewardPanel>();
        // Two rounds stand for two days: five taps sell two patrols, and after the reset of the
        // next day two more. Energy is read anew in each round, so what a day does to it stays out
        // of the sum.
        foreach (var sold in new[] { 2, 2 })
        {
            var before = game.Profile.GetOwnedResourceValue(ResourceId.Energy);
            game.Profile.CheckAndResetQuickAFKRewardCounts();
            for (var tap = 0; tap < 5; tap++) panel.PurchaseReward();
            Assert.Equal(before - sold * GlobalConfigs.QuickHuntEnergyCost.Value, game.Profile.GetOwnedResourceValue(ResourceId.Energy));
            game.Travel(TimeSpan.FromDays(1));
        }
    }

    /// <summary>
    /// Answers every request at once with an empty 200, so the test needs no real connection.
    /// </summary>
    sealed class Network : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) => Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK));
    }
}
