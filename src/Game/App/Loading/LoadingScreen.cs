namespace Game;

/// <summary>
/// Carries every change from one scene to another, in an order that others rely on. It stands in a loading scene, covers
/// the window, and goes when the new scene is ready to be played.
/// </summary>
public partial class LoadingScreen(LoadingCurtain curtain) : AdditiveSceneLoader
{
    protected const string Home = "Home", Gameplay = "Gameplay", EventDungeonGameplay = "EventDungeonGameplay";

    // A run needs a second or two. Seconds of game time, which stands still while the window is minimised.
    const double RunPatience = 20;

    // How far the bar stands after each part of the way, by what they cost.
    const float Covered = .15f, Fetched = .25f, Built = .75f;

    /// <summary>A tutorial leads through the home and opens its tabs itself.</summary>
    public bool FtueLoading { get; init; }

    // Names of sounds, each for the moment in which its scene comes into view.
    public string OpenHomeSound { get; init; } = "UI_Open_Home";
    public string OpenGameplaySound { get; init; } = "UI_Open_Gameplay";
    public string OpenDungeonSound { get; init; } = "UI_Open_Dungeon";
    public string DefaultOpenSceneSound { get; init; } = "UI_Open_Default";

    public void SetStatusText(string key) => curtain.StatusText.Text = key;

    public void PlayEnterSceneSound()
    {
        var sound = DestinationSceneName switch
        {
            Home => OpenHomeSound,
            Gameplay => OpenGameplaySound,
            EventDungeonGameplay => OpenDungeonSound,
            _ => "",
        };
        if (sound == "") sound = DefaultOpenSceneSound;
        DefaultSoundConfig.PlaySound(sound);
    }

    protected override void OnCreate()
    {
        _current = this;
        SetStatusText("");
        base.OnCreate();
    }

    protected override async Task LoadSequence()
    {
        try
        {
            await ChangeScenes();
        }
        // Work that ends with the loading scene is no failure.
        catch (Exception error) when (this.Exists())
        {
            StartFailure.Show(error);
        }
    }

    async Task ChangeScenes()
    {
        InLoading = true;
        if (AlreadLoadSaveFile) SaveManager.Instance.SaveImmediately();
        await LoadGameServices(SetStatusText);
        await LoadSave(SetStatusText);
        SetStatusText("LOADINGSCREEN/Text_LoadingService");
        await EntryFade();
        ShowProgress(Covered);

        RaiseFadeEntered();
        CheckAdsRemoval1();
        Globals.PlayerInfo.FetchSubscriptions();
        await LoadAddressable();
        SendAppLoaded();
        ShowProgress(Fetched);

        await UnloadOriginScenes();
        var wanted = DestinationSceneName;
        try
        {
            await Arrive();
        }
        catch (Exception error) when (this.Exists() && wanted != Home)
        {
            Log.Error(error, $"[Loading] \"{wanted}\" can't be played, so the player goes home");
            await TurnTo(Home);
            if (wanted is Gameplay or EventDungeonGameplay) Globals.PlayerInfo.SetCombatSaveDataAside();
            await Arrive();
        }
        ShowProgress(1);

        InLoading = false;
        await ExitFade();
        RaiseFadeExited();
        PlayEnterSceneSound();
        if (wanted != DestinationSceneName) ToastNotification.Show(GameMessageType.Toast, "LOADINGSCREEN/BrokenRun", "Info");
        UnloadSceneLoader();
    }

    /// <summary>Ends when the destination can be played.</summary>
    async Task Arrive()
    {
        var begun = Environment.TickCount64;
        await LoadDestinationScene();
        await DelayBeforeExitFade();
        await DestinationSceneActivation();
        SetStatusText("LOADINGSCREEN/Text_SigningService");
        Globals.SkillTimeGroups.ClearActiveTimes();
        if (DestinationSceneName == Home && !FtueLoading) await LoadHomeUi(done => ShowProgress(Built + (1 - Built) * done));
        if (DestinationSceneName is Gameplay or EventDungeonGameplay) await WaitForGameplay();
        // Last, so that what the building itself leaves behind goes, too.
        Assets.ReleaseUnused();
        Engine.Current.DropUnusedSince(begun);
        Engine.Current.Platform.ReleaseMemory();
    }

    protected override Tween Cover(float duration) => curtain.Close(duration);
    protected override Tween Uncover(float duration) => curtain.Open(duration);
    protected override void OnProgress(float progress) => ShowProgress(Fetched + (Built - Fetched) * progress);

    /// <param name="progress">0 to 1, of this change.</param>
    protected virtual void ShowProgress(float progress) => curtain.Bar.Value = progress;

    static async Task WaitForGameplay()
    {
        Log.Info("Waiting for Gameplay ready...");
        var last = Time.Now + RunPatience;
        await Frame.Until(() => IsRunReady() || Time.Now > last);
        if (!IsRunReady()) throw new TimeoutException("The run's bag was never ready");
        await Frame.RealSeconds(.2);
    }

    static bool IsRunReady() => Scenes.Find<IGameplayReady>() is { Ready: true };
}
