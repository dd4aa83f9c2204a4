/*
 * Runs the lessons for new players and the tours at home in a HeadlessGame. A Pupil does what the
 * guide asks, while other tests skip, tap elsewhere or close the game in the middle.
 * FTUECanvasManager.Instance shows what is being taught, and IsSilent has to be false before a
 * tour at home is expected. Tests that go on after a kill pass the profile to the next game
 * through a temporary folder, which they delete at the end.
 */
using Game.Combat;
using Game.EquipmentSystem;
using Mislaid.Shots;

namespace Game.Tests.Tutorial;

/// <summary>What new players are taught, played by those who want to learn and by those who don't.</summary>
public class FirstStepsTests
{
    const string Step = "[FTUE Tracking] Step: ";
    const int Ruler = 530201;

    /// <summary>For a thousand: tools/Shots "wait 5; player reach 4; lessons 1000".</summary>
    [Fact]
    public void Whoever_obeys_ignores_or_fights_a_lesson_comes_into_the_next_fight()
    {
        using var game = new HeadlessGame();
        new Script(game).Play("wait 5; player reach 4");
        new GuidedRuns(game).Play(16);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_first_run_teaches_everything_in_turn_up_to_the_red_sword()
    {
        List<string> steps = [];
        // Keeps the part after the prefix, so "[FTUE Tracking] Step: 010_begin" is noted as
        // "010_begin"; other log lines are passed over.
        void Note(LogLevel level, string text)
        {
            if (text.StartsWith(Step)) steps.Add(text[Step.Length..]);
        }
        // Listens before the game is made, so that the first step isn't missed. Log.Written is
        // static and outlives the game, which is why the finally block has to take the listener
        // off again.
        Log.Written += Note;
        try
        {
            using var game = new HeadlessGame(isNew: true);
            // && binds before ||: an open gear popup fails at any time, while the buy button fails
            // only before wave 2, during the tutorial and with a lid that is not fully opaque.
            var pupil = new Pupil(game);
            // The first chapter has no cards, and its first two waves no cells to buy: not for a single frame.
            game.Stepped += static () => Assert.False(GearInfoPopup.CoversField || Globals.Wave < 2 && FTUECanvasManager.Instance is { IsTutorial: true } && WorldUI.Instance is { Lid.Opacity: < 1, BuySlotBtnContent.Active: true });
            Assert.True(game.WaitUntil(() =>
            {
                // Cuts a wave short as soon as it is being fought, so the time limit is spent on
                // the lessons. If it runs out, the last step noted is the message.
                if (FightPhase.Instance is { InCombat: true }) Globals.NextCombatWave();
                pupil.Obey();
                return steps is [.., "121_end_wave_1_4"];
            }, 260), steps.LastOrDefault());
            Assert.Contains(Globals.GetBag(1)!.ContentDropArea.Gears, static gear => gear.Id == GameEpicSwordMergeStep.Legend);
            Assert.Empty(game.Errors);
        }
        finally { Log.Written -= Note; }
        // Compares the whole list, so a step that is missing, repeated or out of turn fails too.
        Assert.Equal(
        [
            "010_begin", "011_end", "020_begin_bag_1_1", "021_placing_gears", "022_allgear_placed", "023_end_bag_1_1", "030_begin_wave_1_1", "031_end_wave_1_1", "040_begin_buff_1_2", "041_end_buff_1_2",
            "050_begin_bag_1_2", "051_merge_gear", "052_reroll", "053_reroll_end", "054_end_bag_1_2", "060_begin_wave_1_2", "061_end_wave_1_2", "070_begin_buff_1_3", "071_end_buff_1_3",
            "080_begin_bag_1_3", "081_buy_slot", "082_end_bag_1_3", "090_begin_wave_1_3", "091_end_wave_1_3", "100_begin_buff_1_4", "101_end_buff_1_4",
            "110_begin_bag_1_4", "111_synergy", "112_reroll", "113_red_sword", "114_end_bag_1_4", "120_begin_wave_1_4", "121_end_wave_1_4",
        ], steps);
    }

    [Fact]
    public void One_tap_skips_a_lesson_and_after_a_kill_in_its_middle_it_begins_anew()
    {
        var remains = Directory.CreateTempSubdirectory("mislaid-killed-").FullName;
        try
        {
            using (var game = new HeadlessGame(isNew: true))
            {
                Assert.True(game.WaitUntil(static () => FTUECanvasManager.Instance is { Hand.Drag: not null }, 60));
                game.Wait(1);
                // Keeps the state from the middle of the lesson. It has to be taken before the
                // tap, or the second game would start from a lesson that was already skipped.
                game.SaveRemains(remains);
                game.Tap("SkipLesson");
                game.Wait(.2);
                new GuidedRuns(game).CheckTable();
                Assert.False(FTUECanvasManager.Instance!.IsTeaching);
                game.Tap("Battle");
            }
            using (var game = new HeadlessGame(profile: remains, isNew: true)) Assert.True(game.WaitUntil(static () => FTUECanvasManager.Instance is { Hand.Drag: not null }, 60));
        }
        finally { Directory.Delete(remains, recursive: true); }
    }

    [Fact]
    public void At_home_a_tour_leads_to_what_has_opened_and_who_taps_elsewhere_is_left_alone()
    {
        using var game = new HeadlessGame();
        game.Wait(5);
        FTUECanvasManager.IsSilent = false;
        var guide = FTUECanvasManager.Instance!;
        // Gives the tour something to put on; without a piece of equipment there would be nothing
        // for the pupil to wear.
        Globals.PlayerInfo.ReceiveItem(Ruler, "none");
        guide.ShowFeatureTutorial("Equipment");
        var pupil = new Pupil(game);
        Assert.True(game.WaitUntil(() =>
        {
            pupil.Obey();
            return Globals.PlayerInfo.IsFTUECompleted(PlayerInfo.KEY_EQUIPMENT);
        }, 20));
        Assert.True(Globals.PlayerInfo.HasAnyEquipmentEquippedAtPart(Database.AllEquipments[Ruler].Type));

        game.Wait(2);
        guide.ShowFeatureTutorial("Dungeon");
        Assert.True(game.WaitUntil(() => guide.Hand.Target is not null));
        // Taps beside the target as often as the guide insists on its lesson. After that it must
        // give up and take its dark cover away.
        for (var i = 0; i < FTUECanvasManager.Insists; i++) game.Tap(700, 700);
        game.Wait(.2);
        Assert.False(guide.IsTeaching);
        Assert.False(guide.ObjHighlighter.Active);
    }

    [Theory, InlineData(2, true), InlineData(3, false)]
    public void After_the_calendars_lesson_comes_an_advert_and_the_offer_to_remove_them(int advertsFrom, bool isOffered)
    {
        using var game = new HeadlessGame();
        new Script(game).Play("wait 5; player reach 2");
        Brelvo.gameConfig.InterAdsStartLevel = advertsFrom;
        // Marks the other tours as done, so that only the calendar's can come. The player has
        // reached 2: adverts from 2 on bring the advert and the offer, adverts from 3 on bring
        // neither.
        foreach (var known in (string[])[PlayerInfo.KEY_EQUIPMENT, PlayerInfo.KEY_TALENT, PlayerInfo.KEY_DUNGEON]) Globals.PlayerInfo.SetFTUECompleted(known);
        FTUECanvasManager.IsSilent = false;
        AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default);
        Assert.Equal(isOffered ? [nameof(ChapterUnlocked), "a tour", "Service", nameof(UINameType.Page_NoAdsOffer)] : [nameof(ChapterUnlocked), "a tour"], new HomeVisits(game).MeetNews());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void While_lines_are_read_all_else_stays_dark_and_what_they_tell_of_answers_no_tap()
    {
        using var game = new HeadlessGame();
        game.Wait(5);
        var guide = FTUECanvasManager.Instance!;
        var play = (Button)Scenes.FindObject(static o => o is Button { Name: "Play" })!;
        Frame.Run(() => guide.Teach(() => guide.PointOut(play, TutorialStep.BenchSlot_FTUE, TutorialStep.BenchSlot_FTUE_2)));
        game.Wait(.5);
        // The light follows what it shows into a window of another shape.
        game.Resize(800, 1900);
        game.Wait(.2);
        // The two lines take one tap each, the first beside the button and the second right on it.
        // The button's place is read after the resize, and its height is turned over because Tap
        // counts y from the other edge.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(540, 700), (play.CanvasBounds.MidX, game.Engine.Screen.Height - play.CanvasBounds.MidY)])
        {
            Assert.True(guide.ObjHighlighter is { Active: true, Alpha: 1, HoleScale: 1 });
            Assert.False(guide.ObjHighlighter.Contains(new(play.CanvasBounds.MidX, play.CanvasBounds.MidY)));
            game.Tap(x, y);
            game.Wait(.3);
        }
        Assert.False(guide.IsTeaching);
        // The second tap hit the button itself and must only have turned the page.
        Assert.Equal(0, play.ClickCount);
    }

    [Fact]
    public void News_and_tours_that_the_player_never_saw_come_again_after_the_game_was_closed()
    {
        var remains = Directory.CreateTempSubdirectory("mislaid-killed-").FullName;
        try
        {
            using (var game = new HeadlessGame(isNew: true, halfArt: true))
            {
                Assert.True(game.WaitUntil(static () => Globals.IsGameplayNow() && !LoadingScreen.Visible, 60));
                // Takes only the first item of the sequence and leaves the rest of the chapter
                // unplayed.
                foreach (var _ in new HomeVisits(game).WinChapters(1)) break;
                Globals.PlayerInfo.SetFTUECompleted(PlayerInfo.KEY_7DAY);
                Globals.PlayerInfo.IncreaseMainCampaignProgress();
                game.Step(3);
                game.SaveProfile(remains);
            }
            List<string> seen = [];
            // Each Open starts the game twice on the same folder, and the second time closes what
            // it sees. Three things therefore take six starts, and two more find nothing and end
            // the loop.
            for (var next = Open(remains); next is not null; next = Open(remains)) seen.Add(next);
            Assert.Equal([nameof(ChapterUnlocked), nameof(FeaturesUnlocked), "a tour"], seen);
        }
        finally { Directory.Delete(remains, recursive: true); }

        // Looks at one thing and leaves: unseen it comes again, seen it never does.
        static string? Open(string profile)
        {
            string? Look(bool closes)
            {
                using var game = new HeadlessGame(profile, isNew: true, halfArt: true);
                Assert.True(game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, 60));
                if (!game.WaitUntil(static () => HomeVisits.Front() is not null, 5)) return null;
                var (thing, name) = HomeVisits.Front()!.Value;
                if (closes)
                {
                    if (thing is FTUECanvasManager guide) guide.Skip();
                    // One Escape may not be enough to close a window, so up to four are sent, but
                    // none once something else is in front.
                    for (var i = 0; i < 4 && HomeVisits.Front()?.Thing == thing; i++)
                    {
                        game.Key("Escape");
                        game.Wait(1);
                    }
                }
                // Saves over the profile it was started from, so the next look goes on from here
                // whether or not the thing was closed.
                game.SaveProfile(profile);
                return name;
            }
            var first = Look(closes: false);
            Assert.Equal(first, Look(closes: true));
            return first;
        }
    }

    [Fact]
    public void The_tour_of_the_dungeons_brings_a_ticket_for_the_one_that_it_leads_to()
    {
        using var game = new HeadlessGame();
        game.Wait(5);
        new Script(game).Play("player reach 5");
        var dungeon = Database.GetEventDungeonUnlockViewState(40101)!;
        dungeon.Open();
        // With the count at 0 before the tour, the one ticket found inside the dungeon can only
        // have come during it.
        dungeon.SetRemainTickets(0, notify: true);
        FTUECanvasManager.IsSilent = false;
        FTUECanvasManager.Instance!.ShowFeatureTutorial("Dungeon");
        var pupil = new Pupil(game);
        Assert.True(game.WaitUntil(() =>
        {
            pupil.Obey();
            return Globals.IsEventDungeonCampaign;
        }, 30));
        Assert.Equal(1, dungeon.GetRemainTickets());
    }
}
