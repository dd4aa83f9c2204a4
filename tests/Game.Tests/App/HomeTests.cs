/*
 * Plays through the home screen in a HeadlessGame and checks what a player meets there: chapters,
 * badges, a run that was left, news, offers, rewards and purchases. Except for the font check, a
 * test makes its own game, waits until the home or the first fight is there, and moves on by taps,
 * steps and waits. Nothing happens between those calls, so the waits are part of what is tested:
 * they decide whether a tap counts or is taken for half of a double click. Results are read back
 * from static state such as Globals, Scenes and UINagivator, and the player's progress is often
 * raised directly instead of being played for.
 */
using Game.DailyGift;
using Game.Offers;
using Game.SevenDayQuest;
using Mislaid.Shots;

namespace Game.Tests.App;

/// <summary>What a player finds at home.</summary>
public class HomeTests
{
    [Fact]
    public void The_chapters_are_shown_as_far_as_the_player_has_come()
    {
        using var game = new HeadlessGame();
        // Waits for InLoading only, not for Visible as IsHome does: the scene may already be the
        // home while the loading screen still covers it. The call to Play two lines below needs
        // just that moment.
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.InLoading));
        // Kept from before the early Play, so that the comparison at the end shows one payment of
        // 5 for everything that was tried.
        var energy = Globals.PlayerInfo.GetResource(ResourceId.Energy).Value;
        ((ChapterPanel)Scenes.FindObject(static o => o is ChapterPanel)!).Play(); // too early: it must do nothing
        Assert.True(game.WaitUntil(IsHome));
        Globals.PlayerInfo.IncreaseMainCampaignProgress();
        // Five waves of the second chapter are what the panel must show as "5/10". The progress
        // changes while the home is open, and the panel is read only after a trip to the shop and
        // back.
        Globals.PlayerInfo.UpdateMainCampaignProgress(Database.AllCampaigns[1].Id, 5);
        ChapterPanel.TriggerShowHandAnim(true);
        game.Tap("Shop");
        game.Wait(.5);
        game.Tap("Battle");
        game.Wait(.5);
        Assert.Equal(("UMBRELLA WOODS", "5/10", true), Shown());
        // The chapter to the right hasn't been reached: it has a name but no progress, and Play
        // can't be pressed.
        game.Tap("Right");
        Assert.Equal(("PLATFORM NOUGHT", "", false), Shown());
        // Two steps back lead from the third chapter over the second to the first, where no button
        // to the left may remain.
        game.Tap("Left");
        game.Tap("Left");
        Assert.Equal(("ODD SOCK MEADOW", "Chapter cleared!", true), Shown());
        Assert.Null(Scenes.FindObject(o => o.Name == "Left"));
        // Two taps without a wait between them must start one run and take energy once.
        game.Tap("Play");
        game.Tap("Play");
        Assert.True(game.WaitUntil(() => Scenes.Active.Name == "Gameplay"));
        Assert.Equal((1, energy - 5), (Globals.Campaign!.Index, Globals.PlayerInfo.GetResource(ResourceId.Energy).Value));
        Assert.Empty(game.Errors);

        static (string, string, bool) Shown()
        {
            var play = (Button)Scenes.FindObject(o => o.Name == "Play")!;
            // Checked at every reading: the pointing hand is there exactly when Play can be
            // pressed.
            Assert.Equal(play.Interactable, play.Find("Hand")!.Active);
            // Takes the progress out of its markup. A text like "<a><b>5/10</b>" splits at '>'
            // into "<a", "<b", "5/10</b" and an empty rest; the third piece, cut at '<', gives
            // "5/10". A text with fewer than two '>' such as "Chapter cleared!" doesn't fit the
            // pattern and is returned whole.
            return (Texts("Ribbon")[0], Texts("Milestones")[0].Split('>') is [_, _, var best, ..] ? best.Split('<')[0] : Texts("Milestones")[0], play.Interactable);
        }

        // Finds labels among the direct children only, in their order, and fails if nothing has
        // that name.
        static string[] Texts(string name) => [.. Scenes.FindObject(o => o.Name == name)!.Children.OfType<Label>().Select(label => label.ShownText)];
    }

    [Fact]
    public void Buttons_follow_the_clock_while_the_home_stays_open()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(IsHome));
        Brelvo.gameConfig.InterAdsStartLevel = Brelvo.gameConfig.OfferAdsRemovalAtLevel = 1;
        var gifts = new DailyGiftService();
        // The loop below takes free gifts until none is left, so that the badge starts out dark.
        // It ends only because a claimed gift is no longer Claimable; otherwise First would find
        // the same one again.
        gifts.UpdateNRefresh();
        while (gifts.AnyFreeClaimable()) gifts.Claim(gifts.GetDailyGiftDisplayDatas().First(static gift => gift.CurrentState == DailyGiftDisplayData.State.Claimable).Data);
        var gift = Scenes.FindAll<DailyGiftButton>().Single();
        Assert.False(gift._notification.Active);
        // Only the clock moves, and the home isn't loaded again: the button has to notice by
        // itself within 3 seconds.
        NetworkTime.AddOffset(TimeSpan.FromHours(12));
        Assert.True(game.WaitUntil(() => gift._notification.Active, 3));
    }

    [Fact]
    public void A_run_that_was_left_is_offered_again_until_it_is_played_or_ended()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(IsHome));
        Globals.SetCampaign(Database.AllCampaigns[1], wave: 0, isContinuing: false);
        AdditiveSceneLoader.LoadScene("Gameplay", LoadingSceneSettings.Default);
        Assert.True(game.WaitUntil(() => RunHands.IsPacking));
        // Twice, because going on with a run must not use up the offer: after the second pause the
        // home has to ask again.
        for (var visit = 0; visit < 2; visit++)
        {
            game.Tap("Pause");
            game.Wait(.5);
            game.Tap("PAUSE/Home");
            Assert.True(game.WaitUntil(IsHome));
            game.Wait(.5);
            game.Tap("Continue");
            Assert.True(game.WaitUntil(() => RunHands.IsPacking));
            // Index counts from 1, so AllCampaigns[1], begun above, has index 2.
            Assert.Equal(2, Globals.Campaign!.Index);
        }
        game.Tap("Pause");
        game.Wait(.5);
        game.Tap("PAUSE/Home");
        Assert.True(game.WaitUntil(IsHome));
        game.Wait(.5);
        var energy = Globals.PlayerInfo.GetOwnedResourceValue(ResourceId.Energy);
        // No wave has been won in this run, so a single tap ends it. With won waves a second
        // button asks again, as the next test shows.
        game.Tap("Abandon");
        game.Wait(.25);
        // The second half of a double click: below lies the button that plays.
        game.Tap(540, 1480);
        game.Wait(.5);
        // Unchanged energy shows that the tap didn't reach the button below and start a new run.
        Assert.Equal(energy, Globals.PlayerInfo.GetOwnedResourceValue(ResourceId.Energy));
        Assert.False(CombatSaveManager.HasSave);
        Assert.True(UINagivator.Instance!.IsClear);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Offers_and_news_wait_until_the_player_has_decided_about_the_run_that_was_left()
    {
        using var game = new HeadlessGame(halfArt: true);
        Assert.True(game.WaitUntil(IsHome));
        while (Globals.PlayerInfo.GetMainCampaignProgress() < 5) Globals.PlayerInfo.IncreaseMainCampaignProgress();
        var hands = new RunHands(game);
        hands.Begin(2, wave: 3);
        hands.Take(RunHands.Traits[0]);
        Assert.True(game.WaitUntil(() => RunHands.IsPacking));
        game.Tap("Pause");
        game.Wait(.5);
        game.Tap("PAUSE/Home");
        Assert.True(game.WaitUntil(IsHome));
        // Whoever is impatient to play hammers on the place where that run can be ended.
        for (var tap = 0; tap < 40; tap++)
        {
            // Forty taps, .15 seconds apart, last six seconds. None of them may end the run,
            // though they fall where the button for it appears.
            game.Tap(540, 1480);
            game.Wait(.15);
        }
        // Unanswered, the question goes away again.
        game.Wait(4);
        // The question about the run is the only thing open: no offer and no news has come up
        // beside it or over it.
        Assert.Equal([nameof(UINameType.Page_ContinueSavePopup)], Open());
        game.Tap("Abandon");
        // Short enough that the next tap still passes for the second half of a double click and
        // leaves the save alone. After another half second the same button counts.
        game.Wait(.45);
        // Won waves aren't thrown away by one tap, and a double click is one.
        game.Tap("AbandonForSure");
        game.Wait(.5);
        Assert.True(CombatSaveManager.HasSave);
        game.Tap("AbandonForSure");
        // Only now, with the run given up, may the news that was held back appear, either as an
        // unlock or as a page.
        Assert.True(game.WaitUntil(() => UnlockPopup.Instance!.IsCurrentlyShowing() || Open().Length > 0));

        // Names whatever is open: the children of the unlock popup first, then the pages of all
        // layers. With nothing open the list is empty.
        static string[] Open() => [.. UnlockPopup.Instance!.Object.Children.Concat(UINagivator.Instance!.PageContainers.SelectMany(static layer => layer.Pages)).Select(static open => open.Name)];
    }

    [Fact]
    public void Quests_that_the_player_has_found_are_not_introduced_afterwards()
    {
        using var game = new HeadlessGame(halfArt: true);
        Assert.True(game.WaitUntil(IsHome));
        while (HomeNews.HasRoom) HomeNews.Tell();
        while (Globals.PlayerInfo.GetMainCampaignProgress() < 7) Globals.PlayerInfo.IncreaseMainCampaignProgress();
        // New events are looked for every minute.
        Assert.True(game.WaitUntil(static () => SevenDayEventGroupController.HasNews, 70));
        game.Wait(1);
        // The player gets to the quests before they have been introduced. Opening the page must
        // clear HasNews, or the introduction would still follow.
        game.Tap("HOME/Quests");
        game.Wait(1);
        Assert.NotNull(Scenes.Find<SevenDayQuestQuestUI>());
        Assert.False(SevenDayEventGroupController.HasNews);
    }

    [Fact]
    public void The_second_half_of_a_double_click_buys_nothing_on_the_page_that_comes()
    {
        using var game = new HeadlessGame(halfArt: true);
        Assert.True(game.WaitUntil(IsHome));
        while (Globals.PlayerInfo.GetMainCampaignProgress() < GlobalConfigs.QuickMineChapterUnlock) Globals.PlayerInfo.IncreaseMainCampaignProgress();
        game.Wait(8);
        var energy = Energy();
        // The first tap opens the page, the second comes .3 seconds later and must buy nothing.
        // The third, after a full second, is meant and has to cost energy.
        TapPatrol();
        game.Wait(.3);
        TapPatrol();
        game.Wait(1);
        Assert.Equal(energy, Energy());
        // Below the finger lies what costs some.
        TapPatrol();
        Assert.True(Energy() < energy);

        // The same point serves for both: at home it opens the page, and on that page it lies over
        // the button that costs energy.
        void TapPatrol() => game.Tap(924, 1518);
        static int Energy() => Globals.PlayerInfo.GetOwnedResourceValue(ResourceId.Energy);
    }

    [Fact]
    public void Whoever_taps_in_haste_gets_through_a_row_of_rewards()
    {
        using var game = new HeadlessGame(halfArt: true);
        Assert.True(game.WaitUntil(IsHome));
        game.Wait(6);
        var left = 4;
        // Shows the first of four rewards; the others follow from its callback.
        Next();
        game.Wait(1);
        // The place is looked up once and kept, because the taps are to fall blindly on the same
        // pixels while one reward gives way to the next.
        var claim = Engine.Current.Screen.ToPixels(((UiObject)Scenes.FindObject(static found => found is Button { Active: true, Label.Text: "REWARD/Claim" })!).Middle);
        for (var tap = 0; tap < 30; tap++)
        {
            game.Tap(claim.X, claim.Y);
            game.Wait(.25);
        }
        Assert.Equal((0, 0), (left, RewardReceivedPopup.VisibleCount));

        // Hands itself on as the callback of the reward it shows. left goes 4, 3, 2, 1, 0, which
        // makes four rewards; the fifth call finds 0 and ends the row.
        void Next()
        {
            if (left == 0) return;
            left--;
            RewardReceivedPopup.Show([new(ResourceId.Gold, 10)], Next);
        }
    }

    [Fact]
    public void Features_open_as_chapters_are_won_and_are_announced_together()
    {
        using var game = new HeadlessGame();
        // With everything open no feature would be locked, and the first tap on the shop would
        // already lead there.
        FeatureUI.AllOpen = false;
        Assert.True(game.WaitUntil(IsHome));
        game.Tap("Shop");
        Assert.False(Globals.PlayerInfo.IsFeatureShopUnlocked());
        // The tap on the locked shop has changed nothing: the battle sheet is still the active
        // one.
        Assert.Equal(nameof(UINameType.Sheet_Battle), UINagivator.Instance!.SheetContainer.ActiveSheet!.Name);
        Globals.PlayerInfo.IncreaseMainCampaignProgress();
        Globals.PlayerInfo.IncreaseMainCampaignProgress();
        game.Step(3);
        Assert.True(Globals.PlayerInfo.IsFeatureShopUnlocked());
        Assert.False(Globals.PlayerInfo.IsFeatureUnlocked("Dungeon"));

        var news = Scenes.Find<UnlockPopup>()!;
        var shown = 0;
        // The limit of 20 keeps a popup that never closes from hanging the test; the count below
        // then fails instead.
        for (; !news.IsFullyClose && shown < 20; shown++)
        {
            game.Key("Escape"); // to the end of its show
            game.Key("Escape");
            game.Wait(1.5);
        }
        Assert.Equal(2, shown); // four of them, then two
        game.Tap("Shop");
        game.Wait(.5);
        Assert.Equal(nameof(UINameType.Sheet_Shop), UINagivator.Instance!.SheetContainer.ActiveSheet!.Name);
    }

    [Fact]
    public void Each_visit_home_has_little_to_tell_and_nothing_is_left_out()
    {
        using var game = new HeadlessGame(isNew: true, halfArt: true);
        Assert.True(game.WaitUntil(static () => Globals.IsGameplayNow() && !LoadingScreen.Visible, 30));
        // ToArray plays all nine chapters before anything is checked, so the assertions below see
        // the news of all visits.
        var visits = new HomeVisits(game).WinChapters(9).Select(static visit => visit.News).ToArray();
        Assert.All(visits, static news => Assert.InRange(news.Count, 1, 3));
        string[] all = [nameof(UINameType.Modal_EventDungeonUnlocked), "Page_BattlePassBanner", "Page_SevenDayIntro"];
        // The expected names come first, the found ones second. Other news may occur too, but
        // these three must have been told at some visit.
        Assert.Superset(all.ToHashSet(), visits.SelectMany(static news => news).ToHashSet());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Offers_and_questions_come_alone_and_one_a_day_to_who_knows_the_game()
    {
        using var game = new HeadlessGame(halfArt: true) { FrameTime = 1 / 30d };
        Assert.True(game.WaitUntil(IsHome));
        PostHomeOpenScreens.SetShowRatingPopup();
        var visits = new HomeVisits(game);
        // The steps build on each other: nothing at chapter 3, one offer at chapter 4, and the
        // next one only after the clock has moved on by a day.
        Assert.Equal([], Offers(chapter: 3));
        Assert.Equal(["Page_NewbiePopup"], Offers(chapter: 4));
        NetworkTime.AddOffset(TimeSpan.FromDays(1));
        Assert.Equal(["Service"], Offers(chapter: 4));
        // What has ended unseen takes no other offer's day.
        Globals.PlayerInfo.PlayerNewbieEventData.List.Clear();
        Globals.PlayerInfo.NewbieUnlockGroup(9, 7);
        Globals.PlayerInfo.NewbieUnlockGroup(1, 7);
        NetworkTime.AddOffset(TimeSpan.FromDays(8));
        Assert.Equal([], Offers(chapter: 4));
        // Four visits have shown no offer, and yet one is still due: the ended ones haven't used
        // up the day.
        Assert.True(HomeNews.IsOfferDue);

        // Those of a few visits.
        string[] Offers(int chapter)
        {
            while (Globals.PlayerInfo.GetMainCampaignProgress() < chapter) Globals.PlayerInfo.IncreaseMainCampaignProgress();
            // Comes home four times and joins the news of a visit into one string. An offer with
            // company would read "Page_NewbiePopup and Service" and match no expected entry, so
            // equality also proves that it came alone. Visits without an offer drop out.
            return [.. Enumerable.Range(0, 4).Select(_ => string.Join(" and ", ComeHome())).Where(static news => news.Contains("Newbie") || news.Contains("Service"))];
        }

        List<string> ComeHome()
        {
            AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default);
            // Without this wait IsHome could still be true of the home that is about to go, and
            // its news would be read instead.
            Assert.True(game.WaitUntil(static () => LoadingScreen.InLoading));
            Assert.True(game.WaitUntil(IsHome));
            return visits.MeetNews();
        }
    }

    [Fact]
    public void Whoever_follows_the_badges_finds_something_at_each_and_is_soon_done()
    {
        using var game = new HeadlessGame(isNew: true, halfArt: true) { FrameTime = 1 / 30d };
        Assert.True(game.WaitUntil(static () => Globals.IsGameplayNow() && !LoadingScreen.Visible, 30));
        foreach (var (chapter, _) in new HomeVisits(game).WinChapters(4))
        {
            var (seconds, _, left) = new Collector(game).Play();
            // The lower bound shows that there was something to do, the upper one that it comes to
            // an end. Badges still lit afterwards are compared below: none before chapter 3, later
            // just the one for the dungeons.
            Assert.InRange(seconds, 10, 120);
            // Tickets wait to be used.
            Assert.Equal(chapter < 3 ? [] : ["HOME/Dungeons"], left);
        }
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Sandwiches_cost_more_with_each_purchase_of_a_day()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(IsHome));
        var profile = Globals.PlayerInfo;
        profile.ReceiveResource(ResourceId.Gems, 650, "test");
        game.OpenScreen(nameof(UINameType.Page_EnergyPurchasePopup));
        var (popup, energy) = (Scenes.Find<EnergyPurchasePopup>()!, profile.GetResource(ResourceId.Energy).Value);
        // Three purchases succeed and bring 20 energy each, which leaves 50 gems. The fourth and
        // fifth are beyond that and must change nothing.
        for (var i = 0; i < 5; i++) popup.Purchase(); // the fourth costs 400
        Assert.Equal((50, energy + 60), (profile.GetResource(ResourceId.Gems).Value, profile.GetResource(ResourceId.Energy).Value));
        profile.ReceiveResource(ResourceId.Gems, 100_000, "test");
        // Gems are plentiful now, so only the daily limit counts: after the first three, seven of
        // these nine succeed. Ten times 20 makes the 200 below.
        for (var i = 0; i < 9; i++) popup.Purchase();
        Assert.Equal(energy + 200, profile.GetResource(ResourceId.Energy).Value); // ten a day
    }

    /// <summary>
    /// Asks for the loading screen to be out of sight as well, since the home is current before its
    /// cover has gone.
    /// </summary>
    static bool IsHome() => Globals.IsHomeNow() && !LoadingScreen.Visible;

    [Fact]
    public void Without_a_network_a_small_tab_says_so_and_nothing_else_happens()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
        Assert.Null(Tab());
        game.IsOnline = false;
        Assert.True(game.WaitUntil(() => Tab() is not null));
        // Two steps later only one popup may be left, whichever scene it belongs to.
        Scenes.Active.Add(NoInternetConnectionPopup.Build()); // another scene's own one
        game.Step(2);
        Assert.Single(Scenes.FindAll<NoInternetConnectionPopup>());
        game.Tap("Play");
        game.IsOnline = true;
        Assert.True(game.WaitUntil(() => Tab() is null));

        static SceneObject? Tab() => Scenes.FindObject(o => o.Name == "Offline");
    }

    /// <summary>
    /// Entries are separated by semicolons, and spaces around them don't matter. An entry has to
    /// match as a whole and in its case: "KO" isn't found in "ja;ko", nor "zh" in "zh-CN".
    /// </summary>
    [Theory]
    [InlineData("", "en", true)]
    [InlineData("ja ; ko", "ko", true)]
    [InlineData("ja;ko", "KO", false)]
    [InlineData("zh-CN", "zh", false)]
    public void Fonts_are_made_ready_for_the_languages_that_need_them(string languages, string language, bool matches) =>
        Assert.Equal(matches, BootLoader.FontMatchesLanguage(new() { Languages = languages }, language));
}
