/*
 * Follows the game through its scene changes: the first start, the way home, runs that can't be
 * loaded, starts that fail, and what stays in memory afterwards. Most tests start a HeadlessGame,
 * ask AdditiveSceneLoader for a scene and wait until the loading screen has gone. Where the fight
 * itself doesn't matter, "Gameplay" is registered anew with the small Run component, whose Ready
 * decides when loading may end. The memory tests use Count before or after such changes and hold
 * scenes by weak references, so that the test itself keeps none of them alive.
 */
using System.Runtime.CompilerServices;
using Mislaid.Desktop.Services;
using Mislaid.Shots;
using Xunit.Abstractions;

namespace Game.Tests.App;

/// <summary>The real game on its way from scene to scene.</summary>
public class SceneChangeTests(ITestOutputHelper output)
{
    [Fact]
    public void A_new_player_begins_in_the_first_fight_and_comes_home_from_a_pause()
    {
        using var game = new HeadlessGame(isNew: true, begin: () =>
        {
            GameStart.Begin();
            // Comes after Begin, because the later registration of a name is the one that is used.
            Scenes.Register("Gameplay", () => new("Gameplay") { new Run() });
        });
        Assert.True(game.WaitUntil(() => Globals.IsGameplayNow()));
        Assert.Equal((Database.AllCampaigns[0], 0), (Globals.Campaign, Globals.Wave));
        game.Step(2);
        Assert.True(Globals.PlayerInfo.IsFTUECutsceneCompleted()); // the next start leads home
        var run = Scenes.Find<Run>()!;
        Assert.Equal(0, Time.Scale); // it waits until the opening has been seen
        game.Wait(1);
        game.Tap("SkipIntro");
        Assert.True(game.WaitUntil(() => Time.Scale == 1, seconds: 1));
        game.Wait(1);
        // The intro is over and time runs, but loading lasts as long as Run.Ready is false.
        Assert.True(LoadingScreen.InLoading); // its bag isn't packed yet
        run.Ready = true;
        Assert.True(game.WaitUntil(() => !LoadingScreen.Visible));

        List<string> trace = [];
        // Notes the moment when the screen is fully covered: the old run must still exist and be
        // the current scene, so that the player doesn't see it vanish.
        void Covered() => trace.Add($"covered {run.Exists()} {Globals.IsGameplayNow()}");
        // Notes the moment when the cover begins to give way: loading has ended, the screen is
        // still visible, and the battle sheet is already in place.
        void Seen() => trace.Add($"seen {LoadingScreen.InLoading} {LoadingScreen.Visible} {UINagivator.Instance!.SheetContainer.ActiveSheet!.Name}");
        LoadingScreen.onFadeEntered += Covered;
        LoadingScreen.onFadeExited += Seen;
        // Leaves with time held, so that the scale of 1 at the end proves that the hold went with
        // the scene.
        run.Pause();
        Assert.True(AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default));
        // A second change is refused while the first is under way.
        Assert.False(AdditiveSceneLoader.LoadScene("Gameplay", LoadingSceneSettings.Default));
        Assert.True(game.WaitUntil(() => !LoadingScreen.Visible));
        // The events are static and would go on calling these handlers after the test.
        LoadingScreen.onFadeEntered -= Covered;
        LoadingScreen.onFadeExited -= Seen;

        Assert.Equal(["covered True True", "seen False True Sheet_Battle"], trace);
        Assert.False(run.Exists());
        Assert.Equal(1, Time.Scale);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The three faults strike at different times: while the scene is built, while it is prepared,
    /// and after that, when Run never becomes ready and the loader has to give up.
    /// </summary>
    [Theory]
    [InlineData("build")]
    [InlineData("prepare")]
    [InlineData("ready")]
    public void A_run_that_cannot_be_played_leads_home_and_is_offered_no_more(string fault)
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
        // The gold is a mark by which the copy of this save is recognized below.
        Globals.PlayerInfo.CombatSaveData = new() { CampaignId = 11, Gold = 7 };
        Scenes.Register("Gameplay",
            () => fault == "build" ? throw new KeyNotFoundException("gear 999") : new("Gameplay") { new Run() },
            async _ =>
            {
                // Lets a frame pass first, so that the fault comes out of a task already under way
                // and not out of the call itself.
                await Frame.Next();
                if (fault == "prepare") throw new KeyNotFoundException("gear 999");
            });
        Assert.True(AdditiveSceneLoader.LoadScene("Gameplay", LoadingSceneSettings.Default));
        Assert.True(game.WaitUntil(() => !LoadingScreen.Visible, seconds: 40));

        Assert.Equal(("Home", "Sheet_Battle", false), (Scenes.Active.Name, UINagivator.Instance!.SheetContainer.ActiveSheet!.Name, LoadingScreen.InLoading));
        Assert.Contains(fault == "ready" ? "never ready" : "gear 999", Assert.Single(game.Errors));
        // The save is emptied, so the home has no run to offer, but its content is kept under
        // another name with the 7 gold.
        Assert.Equal(0, Globals.PlayerInfo.CombatSaveData.CampaignId);
        Assert.Equal(7, ((CombatSaveData)SaveLoadManager.Load(typeof(CombatSaveData), "CombatSaveData.damaged", SaveManager.SaveFolder)!).Gold);

        // A sound scene must load after the failure: the loader may not stay blocked by it.
        Scenes.Register("Gameplay", () => new("Gameplay") { new Run { Ready = true } });
        Assert.True(AdditiveSceneLoader.LoadScene("Gameplay", LoadingSceneSettings.Default));
        Assert.True(game.WaitUntil(() => Globals.IsGameplayNow() && !LoadingScreen.Visible));
    }

    [Fact]
    public void A_start_that_cannot_go_on_names_what_is_wrong_and_offers_to_close()
    {
        FileStream? locked = null;
        using var game = new HeadlessGame(begin: () =>
        {
            var folder = SaveLoadManager.DetermineSavePath(SaveManager.SaveFolder);
            Directory.CreateDirectory(folder);
            // FileShare.None keeps the file from being opened a second time, so the game can't
            // read its own save. This happens inside begin, before the game starts and looks for
            // it.
            locked = new(folder + "PlayerData.dat", FileMode.Create, FileAccess.ReadWrite, FileShare.None);
            GameStart.Begin();
        });
        // Locals are disposed in reverse order, so the file is released before the game is.
        using var file = locked;
        Assert.True(game.WaitUntil(() => game.Errors.Count > 0));
        game.Wait(.5);

        Assert.Contains("PlayerData.dat", ((Label)Scenes.FindObject(o => o is Label { Text: "LOADINGSCREEN/Failed_Text" })!).ShownText);
        game.Tap("CLOSE");
        Assert.True(game.Platform.QuitRequested);
    }

    [Fact]
    public void What_fails_at_the_start_says_so_and_is_tried_again()
    {
        using var game = new HeadlessGame();
        game.Services.Settings = game.Services.Settings with { Cloud = new(ServiceAnswer.Fail) };
        List<string> read = [];
        // Uses the condition of WaitUntil to read along: whenever it is asked, a status text that
        // is new and not empty is noted. A text that stays for many frames is noted once.
        void Play(Func<bool> until) => Assert.True(game.WaitUntil(() =>
        {
            var text = (Scenes.FindObject(o => o is LoadingCurtain) as LoadingCurtain)?.StatusText.Text ?? "";
            if (text != "" && text != read.LastOrDefault()) read.Add(text);
            return until();
        }, seconds: 30));

        // Two errors mean that the second attempt has failed as well. Only then does the cloud
        // answer, and the next attempt leads home.
        Play(() => game.Errors.Count == 2);
        game.Services.Settings = game.Services.Settings with { Cloud = new() };
        Play(() => Globals.IsHomeNow());

        const string failed = "LOADINGSCREEN/ServiceError", again = "LOADINGSCREEN/ServiceRetry";
        Assert.Equal([failed, again, failed, again], read.Take(4));
        Assert.All(game.Errors, error => Assert.Contains("the cloud is closed today", error));
    }

    [Fact]
    public void A_hundred_changes_leave_nothing_behind()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
        var homes = new List<WeakReference>();
        Scenes.SceneLoaded += scene => homes.Add(new(scene.Root));
        Change(5); // what is kept for the next time is there now
        var before = Count();
        homes.Clear();

        Change(100);

        var after = Count();
        output.WriteLine($"before: {before}\nafter:  {after}");
        // Objects and assets must be equal to the last one. Memory varies a little, so it is set
        // to 0 on both sides here and gets its own limit of 5 megabytes below.
        Assert.Equal(before with { Megabytes = 0 }, after with { Megabytes = 0 });
        Assert.InRange(after.Megabytes, 0, before.Megabytes + 5);
        // Whatever a subscription held would be here still: all but the scene that is open now are gone.
        Assert.InRange(homes.Count(home => home.IsAlive), 1, 2);
        Assert.Empty(game.Errors);

        void Change(int times)
        {
            for (var i = 0; i < times; i++)
            {
                AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default);
                Assert.True(game.WaitUntil(() => !LoadingScreen.Visible));
                // Draws at every tenth change, which is ten times in a hundred and once in the
                // first five, so that pictures take part in the count.
                if (i % 10 == 0) game.Draw().Dispose();
            }
        }
    }

    [Fact]
    public void A_run_that_is_over_leaves_the_memory()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
        var run = Play();
        game.Draw().Dispose();
        // Called for its garbage collection; the numbers aren't needed.
        Count();
        Assert.False(run.IsAlive);

        // Must stay a method of its own: inlined, its locals could keep the scene reachable in the
        // caller, and the weak reference would never die.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Play()
        {
            new RunHands(game).Begin(chapter: 2);
            new RunPlayer(game).PlayTo(wave: 2);
            var scene = new WeakReference(Scenes.Active.Root);
            var land = Sprites.Backdrop($"field-{Globals.GetCurrentCampaign()!.BackgroundPath}")!.Layers;
            Assert.All(land, static layer => Assert.True(layer.Picture.IsLoaded));
            AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default);
            Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
            // The pictures of the battlefield are released once the home is there, while those of
            // the home are loaded.
            Assert.All(land, static layer => Assert.False(layer.Picture.IsLoaded));
            Assert.All(Sprites.Backdrop("home")!.Layers, static layer => Assert.True(layer.Picture.IsLoaded));
            return scene;
        }
    }

    static Counts Count()
    {
        Engine.Current.Mixer.Sounds.FinishMaking(); // the music takes its time
        // The first collection finds objects with finalizers, the wait lets these run, and the
        // second collection takes what they have released.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        return new(Scenes.Loaded.Append(Scenes.Persistent).Sum(scene => ObjectsIn(scene.Root)), Assets.HeldCount, GC.GetTotalMemory(true) / 1_000_000);
    }

    /// <summary>
    /// Counts the object itself too: a root with two childless children gives 3.
    /// </summary>
    static int ObjectsIn(SceneObject at) => 1 + at.Children.Sum(ObjectsIn);

    sealed record Counts(int Objects, int Assets, long Megabytes);

    sealed class Run : Component, IGameplayReady
    {
        TimeHold? _hold;

        public bool Ready { get; set; }
        public void Pause() => _hold = Time.Hold(this);
        /// <summary>
        /// Gives time back when the scene goes, even if nobody has ended the pause.
        /// </summary>
        protected override void OnDestroy() => _hold?.Dispose();
    }
}
