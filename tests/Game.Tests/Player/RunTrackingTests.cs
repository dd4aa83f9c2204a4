/*
 * Checks what a run reports to a TestPublisher: the events of chunks, gears and levels with their
 * order and context, the length of a chunk, and the advert shown when a run is left. A test starts
 * a run through Globals, calls the Track methods in the order of play and then reads the recorded
 * events, whose text begins with the event's name. The board and the run are static, so tests set
 * them up and put them back.
 */
using Game.Tests.Services;

namespace Game.Tests.Player;

public class RunTrackingTests
{
    [Fact]
    public void A_failed_chapter_is_told_with_its_gears_and_the_chunk_that_ran()
    {
        using var game = new TestGame();
        using var publisher = new TestPublisher();
        Globals.SetCampaign(Database.AllCampaigns[2], 3, isContinuing: false);
        Globals.Board = new Board();

        Globals.TrackChunk2Start();
        Globals.TrackChunkFail();
        Globals.TrackLevelFailed();
        // Has to come after the failures are told, since they carry the chunk's number; afterwards
        // the context is empty.
        Globals.ResetChunk();
        Globals.Board = null;

        // Each wave has two chunks, so the second chunk of wave 3 is 2 * 3 + 2 = 8.
        const string context = @"'context':'{\'m\':\'m\',\'l\':3,\'ch\':8}'";
        Assert.Equal(["chunk_started", "chunk_failed", "gear_7_outcome", "gear_9_outcome", "level_failed"], publisher.Events.Select(text => text.Split(' ')[0]));
        Assert.All([0, 1, 4], i => Assert.Contains(context, publisher.Events[i]));
        Assert.Contains("{'param1':2,'param2':2,'extra1':'level_finish'}", publisher.Events[2]);
        Assert.Equal("", Globals.GetModeContext(TrackingServices.ChunkChunkNumber));
    }

    /// <summary>
    /// Halves go to the even neighbour, as Math.Round does by default: 2.5 becomes 2, but 3.5
    /// becomes 4.
    /// </summary>
    [Theory, InlineData(2.5, 2), InlineData(3.5, 4)]
    public void A_chunk_in_a_dungeon_lasts_whole_seconds(double seconds, int expected)
    {
        using var game = new TestGame();
        using var publisher = new TestPublisher();
        Globals.SetEventDungeonCampaign(new() { Id = 40201 }, 4, 0, isContinuing: false);

        Globals.TrackChunk1Start();
        // 1/64 is exact in binary, so 160 steps make precisely 2.5 seconds; steps of .1 could miss
        // the half and round the other way.
        game.Step((int)(seconds * 64), 1 / 64d);
        Globals.TrackChunk1End();
        Globals.SetCampaign(Database.AllCampaigns[0], 0, isContinuing: false);

        Assert.StartsWith($"chunk_extra_completed {{'tag':'','param1':1,'param2':{expected},", publisher.Events[^1]);
    }

    [Theory]
    [InlineData(3, true, 1)]
    [InlineData(3, false, 0)] // none is ready
    [InlineData(1, true, 0)] // too early for adverts
    public void Leaving_a_run_leads_home_exactly_once(int progress, bool isReady, int adverts)
    {
        using var game = new TestGame();
        using var publisher = new TestPublisher { IsReady = isReady };
        game.Profile.PlayerData.MainCampaginProgress.Value = progress;
        game.Step();
        var home = 0;

        Globals.CheckShowInterAdsWhenLeaveGameplay(AdsService.PLACEMENT_INTER_GAMEPLAY_PAUSE, () => home++, 0);
        // Either an advert is open and home has to wait for its end, or there is none and home is
        // called at once.
        Assert.Equal((adverts, 1 - adverts), (publisher.Adverts.Count, home));
        if (adverts > 0) publisher.Close(true);
        game.Step(2);

        Assert.Equal(1, home);
    }

    sealed class Board : IRunBoard
    {
        /// <summary>
        /// Gear 7 is there twice, yet its outcome is told only once.
        /// </summary>
        public IEnumerable<int> GearIds => [7, 9, 7];
        public int BenchCharges => 1;
        public BackpackContextData Describe() => new() { gears = ["gear_7"] };
    }
}
