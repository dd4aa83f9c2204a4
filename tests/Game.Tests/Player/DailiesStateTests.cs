/*
 * Checks the parts of a profile that run by the day: gift offers, the login reward and the
 * seven-day event. Each test starts at noon, changes the profile, moves the clock with Travel or
 * Restart and asks again, so twelve hours lead exactly to midnight. After a Restart the profile
 * has to be taken from the game anew.
 */
namespace Game.Tests.Player;

public class DailiesStateTests
{
    [Fact]
    public void Gifts_stay_for_twelve_hours_whatever_the_day()
    {
        using var game = new TestGame();
        var profile = game.Profile;
        Assert.True(profile.IsDailyGiftCycleExpired());
        profile.StartNewDailyGiftCycle();
        profile.AddDailyGiftOffers([new() { Id = 5 }, new() { Id = 3 }]);
        // Progress is counted only for an offer of the running cycle: 3 is one and goes to 1, 4 is
        // not and gives 0.
        Assert.Equal((1, 0), (profile.IncreaseDailyGiftOfferProgress(3), profile.IncreaseDailyGiftOfferProgress(4)));
        profile.IncreaseDailyGiftClaimedCount(3);

        game.Restart(new TimeSpan(11, 59, 0));
        profile = game.Profile;
        profile.GetDailyGiftOfferStatus(3, out var progress, out var claimed);
        Assert.Equal((1, 1), (progress, claimed));
        Assert.Equal([5, 3], profile.GetDailyGiftOfferIds());
        Assert.False(profile.IsDailyGiftCycleExpired());
        game.Travel(TimeSpan.FromMinutes(1));
        Assert.True(profile.IsDailyGiftCycleExpired());
    }

    [Fact]
    public void A_login_reward_comes_once_a_day()
    {
        using var game = new TestGame();
        var profile = game.Profile;
        Assert.False(profile.WasDailyLoginClaimedToday());
        profile.UpdateDailyLoginLastClaimedTime();
        game.Travel(TimeSpan.FromHours(11.9));
        Assert.True(profile.WasDailyLoginClaimedToday());
        game.Travel(TimeSpan.FromHours(.1));
        Assert.False(profile.WasDailyLoginClaimedToday());
        // A claim that lies in the future, because the clock was set back, still counts as
        // today's, so turning the clock back yields no second reward.
        game.Travel(TimeSpan.FromDays(-9));
        Assert.True(profile.WasDailyLoginClaimedToday());
    }

    [Fact]
    public void An_event_of_seven_days_counts_midnights_and_begins_each_loop_afresh()
    {
        using var game = new TestGame();
        var profile = game.Profile;
        // At 23:00 the two ways of counting part: the check-in day turns to 2 after one hour, at
        // midnight, while the challenge has expired only when 24 hours have passed.
        game.Travel(TimeSpan.FromHours(11));
        Assert.Equal((false, false), (profile.IsSevenDaysEventStarted(2), profile.HasSevenDaysChallengeExpired(2, 1)));
        profile.ActivateSevenDaysEvent(2, PlayerInfo.GetTimeNowInLong(), 0);
        Assert.Equal((1, 0), (profile.GetSevenDaysChallengeCheckInDays(2), profile.GetSevenDaysLoopCheckInDays(2)));
        game.Travel(TimeSpan.FromHours(1));
        Assert.Equal(2, profile.GetSevenDaysChallengeCheckInDays(2));
        Assert.False(profile.HasSevenDaysChallengeExpired(2, 1));

        profile.SetSevenDaysProgressClaimedLevelOfQuest(2, 3);
        profile.AddSevenDaysClaimedBundleInLoop(2, 70);
        profile.AddSevenDaysClaimedBundleInLoop(2, 70);
        Assert.Equal([70], profile.GetSevenDaysClaimedBundleIdsInLoop(2));
        profile.SetSevenDaysLoopPopupPending(2, false);
        profile.SetSevenDaysExpiredMailSent(2);
        game.Travel(TimeSpan.FromHours(23));
        Assert.True(profile.HasSevenDaysChallengeExpired(2, 1));
        // A new loop clears the claimed level and bundles, raises the loop index and sets the
        // popup pending again, but keeps the note that the mail was sent.
        profile.AdvanceSevenDaysLoop(2, PlayerInfo.GetTimeNowInLong());

        var state = profile.GetOrCreateSevenDayEventSaveData(2);
        Assert.Equal((0, 1, true, true), (state.ProgressQuestClaimedLevel, state.CurrentLoopIndex, state.LoopPopupPending, state.ExpiredMailSent));
        Assert.Empty(state.ClaimedBundleIdsInLoop);
        Assert.Equal(1, profile.GetSevenDaysLoopCheckInDays(2));
    }

    /// <summary>
    /// Eleven days ago makes today day 12, and an offset of 4 brings that down to 8. Four days ago
    /// makes it day 5, which needs no offset.
    /// </summary>
    [Theory, InlineData(11, 4), InlineData(4, 0)]
    public void A_profile_from_the_time_of_a_single_event_keeps_it_and_its_days_are_capped(int daysAgo, int offset)
    {
        using var game = new TestGame();
        var data = game.Profile.PlayerData;
        data.SevenDaysUnlockedTime = TypeConverter.ConvertDateTimeToEpoch(NetworkTime.TimeNow.AddDays(-daysAgo));
        data.SevenDaysProgressQuestClaimedLevel = 3;
        data.SevenDaysProgressBundleClaimedLevel = 2;

        Assert.False(game.Profile.IsSevenDaysEventStarted(2)); // any question moves the old state
        Assert.Equal((3, 2), (game.Profile.GetSevenDaysProgressClaimedLevelOfQuest(), game.Profile.GetSevenDaysProgressClaimedLeveOfBundle()));
        Assert.Equal(daysAgo + 1, game.Profile.GetSevenDaysChallengeCheckInDays());
        game.Profile.TryCapLegacyTimeline(1);
        // The cap is settled by the first call: 30 days later the second one leaves the offset as
        // it was, even where it is 0.
        game.Travel(TimeSpan.FromDays(30));
        game.Profile.TryCapLegacyTimeline(1);
        Assert.Equal(offset, game.Profile.GetSevenDaysTimelineDayOffset());
    }
}
