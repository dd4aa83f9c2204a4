/*
 * Checks that a clock which was ahead and is then set right neither locks the player out for long
 * nor pays twice. Each test travels forward, uses something up, and restarts with the time taken
 * back. What was stored then lies in the future.
 */
using Newtonsoft.Json;

namespace Game.Tests.Player;

public class WrongClockTests
{
    /// <summary>The player has what a day gives while the clock is ahead, and then sets it right.</summary>
    [Theory]
    [InlineData(1, 2)] // tomorrow's has been had as well
    [InlineData(400, 1)]
    public void A_clock_that_was_ahead_blocks_no_longer_than_a_day_and_gains_nothing(int daysAhead, int daysToWait)
    {
        using var game = new TestGame();
        var profile = game.Profile;
        game.Step(3);
        game.Travel(TimeSpan.FromDays(daysAhead));
        profile.UpdateDailyLoginLastClaimedTime();
        profile.UpdateShopPackLatestClaimTime(7);
        profile.IncreaseShopPackClaimCount(7);
        profile.CheckAndResetEnergyCounts();
        profile.CheckAndRefreshEventDungeonData();

        game.Restart(TimeSpan.FromDays(-daysAhead));
        profile = game.Profile;
        game.Step(3);

        // Each round ends by moving on one day. After one day ahead the limits must hold today and
        // tomorrow, and open on the day after; after 400 they open tomorrow.
        for (var day = 0; day <= daysToWait; day++, game.Travel(TimeSpan.FromDays(1)))
        {
            profile.CheckResetClaimCountNextDay(7);
            var isNew = day == daysToWait;
            // The day is part of the tuple only to name the round that failed. All four limits
            // must open on the same day.
            Assert.Equal((day, isNew, isNew, isNew, isNew),
                (day, !profile.WasDailyLoginClaimedToday(), profile.GetShopPackClaimCount(7) == 0, profile.CheckAndResetEnergyCounts(), profile.ShouldRefreshEventDungeonData()));
        }
    }

    [Fact]
    public void What_was_bought_while_the_clock_was_ahead_pays_from_today_on()
    {
        using var game = new TestGame();
        game.Travel(TimeSpan.FromDays(400));
        game.Profile.NewbieUnlockGroup(4, 7);
        game.Profile.NewbieFindByGroupId(4, out var offer);
        offer!.Purchase();
        // About a hundred years, so the subscription can't run out within the test.
        game.Profile.AddSubscription(1, TimeSpan.FromDays(36500));
        game.Profile.SetSubscriptionDailyClaimTimeNow(1);

        game.Restart(TimeSpan.FromDays(-400));
        game.Step(3);
        Assert.True(game.Profile.IsNewbieEnableNotify());
        game.Travel(TimeSpan.FromDays(1));
        Assert.True(game.Profile.IsSubscriptionDailyClaimable(1, out _, out _));
    }

    [Fact]
    public void A_stored_day_is_the_same_in_every_zone()
    {
        using var game = new TestGame();
        var day = new ShopRefreshTime(RefreshType.Daily);
        day.SaveLastRefreshTime();
        // The closing quote right after the seconds shows that no zone or offset is stored, so
        // reading can't shift the day.
        Assert.Contains("\"2026-03-05T00:00:00\"", JsonConvert.SerializeObject(day));
    }
}
