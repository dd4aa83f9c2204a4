/*
 * Covers how a recurring season is joined and how countdowns are written. The season test gives
 * EventService a parser whose answer it sets itself, moves the device clock with At, and collects
 * in a list the seasons reported as begun.
 */
using Game.Tests;

public class CycleTests
{
    /// <summary>
    /// Gives out Now whatever event and time are asked for; null means that no season runs, with -1
    /// in all three results.
    /// </summary>
    sealed class Seasons : ICycleParseTime
    {
        public (int Id, long Start, long End)? Now;

        public bool TryParse(string eventId, long nowUtc, out int seasonId, out long cycleStartUtc, out long cycleEndUtc)
        {
            (seasonId, cycleStartUtc, cycleEndUtc) = Now ?? (-1, -1, -1);
            return Now is not null;
        }
    }

    [Fact]
    public void A_season_is_joined_once_and_replaced_only_by_another()
    {
        using var game = new TestGame();
        var now = 1500L;
        game.Running.Engine.Clock.DeviceSource = () => DateTimeOffset.FromUnixTimeSeconds(now).LocalDateTime;
        void At(long time)
        {
            now = time;
            // The old NetworkTime has to be gone, which takes a step, before RuntimeLoad makes one
            // that reads the new time.
            if (Scenes.Find<NetworkTime>() is { } clock) { clock.Object.Destroy(); game.Step(); }
            NetworkTime.RuntimeLoad();
        }

        var seasons = new Seasons { Now = (3, 1000, 2000) };
        EventService.CreateProcessor([new() { eventId = "battle_pass", cycleDefinition = new SessionCycle(), cycleParseTime = seasons }]);
        List<int> begun = [];
        void Process() => EventService.ProcessCycleEvent("battle_pass", snapshot => begun.Add(snapshot.seasonId));

        At(1500);
        Process();
        At(1600);
        Process();
        Assert.Equal("{\"seasonId\":3,\"cycleStartUtc\":1000,\"cycleEndUtc\":2000,\"hasJoined\":true}", game.Profile.PlayerDataSeason.Texts["event_cycle_battle_pass"]);
        At(2100);
        // A gap without a season begins nothing and leaves season 3 as the last one joined.
        seasons.Now = null;
        Process();
        Assert.Equal([3], begun);
        seasons.Now = (4, 2100, 3000);
        Process();
        Assert.Equal([3, 4], begun);
    }

    [Fact]
    public void Countdowns_read_as_their_features_want_them()
    {
        using var game = new TestEngine();
        // 90061 seconds are 1 day, 1 hour, 1 minute and 1 second; this format stops after the
        // hours once there are days.
        Assert.Equal(("01D:01H", "01H:02M:05S"), (TimeUtils.FormatTimeSpan(90061), TimeUtils.FormatTimeSpan(3725)));
        // Negative time reads as zero, and hours run past 99.
        Assert.Equal(("00:00:00", "100:00:00"), (TimeUtils.FormatTimeSpan000000(-5), TimeUtils.FormatTimeSpan000000(360000)));
        Assert.Equal(("59s", "1h 0m", "1d 1h"), (TimeUtils.FormatSmartTimeText(59), TimeUtils.FormatSmartTimeText(3600), TimeUtils.FormatSmartTimeText(90061)));
        Assert.Equal("25H 00M ", TimeUtils.FormatSecondAsTime_HHMM(90000));
    }
}
