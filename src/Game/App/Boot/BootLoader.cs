namespace Game;

/// <summary>Prepares whatever must stand before any other scene can run, then leads to the first one.</summary>
public sealed partial class BootLoader : Component
{
    const double SettleTime = .5;

    static BootLoader() => Engine.Changed += static () => SkipsFirstFight = false;

    /// <summary>For tests and tools that want to come home.</summary>
    public static bool SkipsFirstFight { get; set; }

    public required LoadingSceneSettings LoadingSceneSettings { get; init; }
    public required LoadingCurtain Curtain { get; init; }

    public IReadOnlyList<FontEntry> Fonts { get; init; } = [];

    public void SetStatusText(string key) => Curtain.StatusText.Text = key;

    protected override void OnStart() => Run(LoadGame);

    async Task LoadGame()
    {
        try
        {
            await Prepare();
        }
        // Work that ends with the boot scene is no failure.
        catch (Exception error) when (this.Exists())
        {
            StartFailure.Show(error);
        }
    }

    async Task Prepare()
    {
        // By the clock on the wall: the first frames are long ones.
        var begun = Time.RealNow;
        await Frame.Until(() => Time.RealNow - begun >= SettleTime);
        // First, so that a failure can be read, too.
        Globals.ChangeLanguage(Globals.Language);
        Database.Initialize();
        await Frame.End();
        ShowProgress(.4f);
        await PrepareFonts();
        ShowProgress(.5f);
        await LoadingScreen.LoadGameServices(SetStatusText);
        ShowProgress(.7f);
        await LoadingScreen.LoadSave(SetStatusText);
        ShowProgress(1);
        AdditiveSceneLoader.LoadScene(ChooseFirstScene(), LoadingSceneSettings);
    }

    /// <summary>New players begin with their first fight; everybody else comes home.</summary>
    static string ChooseFirstScene()
    {
        if (Globals.PlayerInfo.IsFTUECutsceneCompleted() || SkipsFirstFight) return "Home";
        // Of another player, or of one whose chapters are lost: it would lend the first lesson its Bag.
        Globals.PlayerInfo.RemoveCombatSaveData();
        ChooseFirstRun();
        return "Gameplay";
    }

    public static void ChooseFirstRun()
    {
        Globals.SetCampaign(Database.AllCampaigns[0], wave: 0, isContinuing: false);
        Globals.ProgressResource = Globals.PlayerInfo.GetMainCampaignProgressEntity();
    }

    /// <summary>The typefaces that the player's language needs, each with its letters, so that no later screen waits for them.</summary>
    async Task PrepareFonts()
    {
        var language = Texts.Language;
        foreach (var entry in Fonts)
        {
            if (entry.Font is not { } font || !FontMatchesLanguage(entry, language)) continue;
            Toybox.Fonts.Prepare(font, GetWarmUpCharacters(language));
            await Frame.Next();
        }
    }

    public static bool FontMatchesLanguage(FontEntry entry, string languageCode) =>
        string.IsNullOrEmpty(entry.Languages) || entry.Languages.Split(';', StringSplitOptions.TrimEntries).Contains(languageCode);

    /// <param name="progress">0 to 1, of the boot scene's part of the way.</param>
    void ShowProgress(float progress) => Curtain.Bar.Value = progress * LoadingScreenBoot.Begun;
}
