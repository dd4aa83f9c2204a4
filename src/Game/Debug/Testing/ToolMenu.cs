/*
 * Builds the tester's menu and turns its choices into a list of ScenarioData, which Battle hands
 * to ToolGlobal. Scenarios come from a CSV file picked in ChooseScenario, or from the preset
 * buttons, which make one for each campaign wave or dungeon level. OnStart loads services, save
 * and assets, then fills the file list. ToolGlobal and AutoPlayBot drive the run from there, and
 * ToolGlobal loads this scene again after the last scenario. Battle needs an AutoPlayBot to have
 * set ToolGlobal.Bot.
 */
namespace Game.Testing;

/// <summary>Where test runs begin. Nothing is saved from here on: what the runs make of the profile ends with the program.</summary>
public sealed class ToolMenu : Component
{
    public const string SceneName = "TesterTool";
    const string FolderKey = "test_profile_folder_history";
    const int TestGear = 999, Strength = 100_000, InBag = 2;

    /// <summary>
    /// The drop-down shows these names in the same order, so its Selected serves as an index into
    /// this array.
    /// </summary>
    static readonly (string Name, int Dungeon)[] Dungeons =
        [("Gold cave", 40101), ("Sky tower", 40201), ("Elemental 1", 40301), ("Elemental 2", 40401), ("Elemental 3", 40501), ("Elemental 4", 40601)];

    readonly Label _scenarioText = new("", Style.Small with { Align = SKTextAlign.Left }) { Anchor = Anchor.StretchTop };
    readonly TextInput _folder = new() { Name = "Folder", Placeholder = "Folder with scenarios", MostLetters = 400, Size = new(900, 84) };
    readonly DropDown _files = new([]) { Size = new(560, 84) };
    readonly Button _scenarioButton, _battleButton;
    /// <summary>
    /// Battle gives this very list to ToolGlobal. ChooseScenario and Play put a new list here
    /// instead of altering it, while OverrideScenarioWithDungeon changes the scenarios inside.
    /// </summary>
    List<ScenarioData> _scenarioDatas = [];

    ToolMenu()
    {
        _scenarioButton = Do("Choose scenario", ChooseScenario);
        _battleButton = Do("Battle", Battle);
        _battleButton.Interactable = false;
        _folder.Changed += _ => ListFiles();
    }

    /// <summary>Where scenarios were found last.</summary>
    public static string FolderHistory
    {
        get => Preferences.GetText(FolderKey) is { Length: > 0 } folder && Directory.Exists(folder) ? folder : Engine.Current.Options.DataFolder;
        set => Preferences.Set(FolderKey, value);
    }

    public static SceneObject BuildScene()
    {
        var menu = new ToolMenu();
        // The waves are listed at the click and not here, as OnStart loads the game's services and
        // save by itself, apart from this building.
        var presets = new Grid(2, new(420, 110), new(16)) { Children = [menu.Do("Whole campaign", () => menu.Play(GetListCombatDataOfCampaign(), "CampaginTest"))] };
        foreach (var (name, dungeon) in Dungeons) presets.Add(menu.Do(name, () => menu.Play(GetListCombatDataOfDungeonId(dungeon), $"DungeonTest_{dungeon}")));
        var places = new DropDown([.. Dungeons.Select(static dungeon => dungeon.Name)]) { Size = new(560, 84) };
        return new(SceneName)
        {
            menu,
            new Canvas("Menu")
            {
                new Panel("Ground", Style.Sheet)
                {
                    Anchor = Anchor.Stretch, Margin = new(30, 60, 30, 60),
                    Children =
                    [
                        new Column(spacing: 24)
                        {
                            Anchor = Anchor.Top, Y = -40,
                            Children =
                            [
                                new Label("Test runs", Style.Heading), menu._folder, new Row(spacing: 16) { menu._files, menu._scenarioButton },
                                new Row(spacing: 16) { places, menu.Do("Play them there", () => menu.OverrideScenarioWithDungeon(Dungeons[places.Selected].Dungeon)) }, menu._battleButton,
                                new ScrollArea { Size = new(900, 420), Children = [menu._scenarioText] }, presets,
                                menu.Do("Close the game", static () => Engine.Current.Platform.RequestQuit()),
                            ],
                        },
                    ],
                },
            },
            ToastNotification.Build(),
        };
    }

    /// <summary>Every wave of every chapter, with one stone in the bag.</summary>
    public static List<TestProfileData.Sub> GetListCombatDataOfCampaign() =>
        [.. Database.AllCampaigns.SelectMany(static chapter => Enumerable.Range(0, chapter.LevelCount).Select(wave => OneGear(TestProfileData.TYPE_MAIN_CAMPAIGN, chapter.Id, wave)))];

    public static List<TestProfileData.Sub> GetListCombatDataOfDungeonId(int id) =>
        [.. Database.EventDungeon_DungeonConfigs.Where(level => level.item.Dungeon_ID == id).Select(static level => OneGear(TestProfileData.TYPE_DUNGEON, level.item.Dungeon_ID, level.item.Dungeon_Level))];

    /// <summary>The rows after the first; a broken one ends the list.</summary>
    public static List<ScenarioData> ReadScenarios(IEnumerable<string> lines)
    {
        var scenarios = new List<ScenarioData>();
        foreach (var line in lines.Skip(1))
        {
            var fields = line.Split(',');
            // Name, attack, health, loop and a word, in this order; further fields are ignored.
            // "Profile,120.5,3000,2,late" plays Profile twice with attack 120.5 and health 3000.
            // Quotes have no meaning here, so a comma inside a name shifts the rest.
            if (fields.Length < 5 || GetFloat(fields, 1) is not { } attack || GetFloat(fields, 2) is not { } health || GetInt(fields, 3) is not { } loop)
            {
                Log.Error($"[Testing] Not a scenario: {line}");
                break;
            }
            scenarios.Add(new() { ProfilePath = fields[0], Atk = attack, Hp = health, Loop = loop, DataPath = fields[4] });
        }
        return scenarios;
    }

    /// <summary>The chosen scenarios keep their strength, and are played on the levels of this dungeon: the first on the first, and so on.</summary>
    public void OverrideScenarioWithDungeon(int dungeonId)
    {
        var levels = GetListCombatDataOfDungeonId(dungeonId);
        Log.Info($"{levels.Count}");
        // Zip stops at the shorter side: with five scenarios and three levels, the last two keep
        // what they had. ToolGlobal.Next prefers OverrideProfile to the file, and choosing a CSV
        // file again makes new scenarios without it.
        foreach (var (scenario, level) in _scenarioDatas.Zip(levels)) scenario.OverrideProfile = new() { SaveDatas = [level] };
    }

    protected override void OnStart() => Run(async () =>
    {
        // Set before the save is loaded, because runs overwrite the attack and health of the
        // loaded player.
        Globals.DontSave = true;
        Audio.Mute(SoundTrack.Master, true);
        await LoadingScreen.LoadGameServices(null);
        await LoadingScreen.LoadSave(null);
        await LoadingScreen.LoadAddressable();
        _folder.Text = FolderHistory;
        ListFiles();
    });

    // The menu may be left for a run only, and a run leads back here or ends with the program.
    protected override void OnDestroy() => Globals.LoadAudioSettings();

    /// <summary>
    /// TryParse also accepts NaN and Infinity, which would become a player's stat; null marks the
    /// row as broken instead.
    /// </summary>
    static float? GetFloat(string[] fields, int index) => float.TryParse(fields[index], CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : null;
    static int? GetInt(string[] fields, int index) => int.TryParse(fields[index], CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>
    /// The gear lies on the default cell (0, 0), which AutoPlayBot unlocks, if need be, before it
    /// lays out a wave.
    /// </summary>
    static TestProfileData.Sub OneGear(int type, int id, int number) => new()
    {
        Type = type,
        CombatSaveData = new() { CampaignId = id, WaveReached = number, SelectedBuffIds = [], GearDatas = [new() { Id = TestGear, Location = InBag, Positions = [new(default(Vector2Int))] }] },
    };

    void ListFiles()
    {
        var folder = _folder.Text.Trim();
        // A missing folder empties the list, and ChooseScenario then returns at once, keeping the
        // earlier choice.
        _files.Options = Directory.Exists(folder) ? [.. Directory.GetFiles(folder, "*.csv").Select(Path.GetFileName).Order(StringComparer.Ordinal)!] : [];
    }

    void ChooseScenario()
    {
        if (_files.Options.Count == 0) return;
        FolderHistory = _folder.Text.Trim();
        var path = Path.Combine(FolderHistory, _files.Options[_files.Selected]);
        // Emptied first, so that a file deleted since the listing leaves nothing to play and turns
        // the battle button off.
        _scenarioDatas = [];
        if (File.Exists(path))
        {
            ToolGlobal.ScenarioName = Path.GetFileName(path);
            _scenarioDatas = ReadScenarios(File.ReadAllLines(path));
            _scenarioText.Text = $"<b>{ToolGlobal.ScenarioName}</b>\n" + string.Concat(_scenarioDatas.Select(static row =>
                string.Create(CultureInfo.InvariantCulture, $"- {row.ProfilePath}, <b>Atk</b>: {row.Atk}, <b>Hp</b>: {row.Hp}, <b>Loop</b>: {row.Loop}, <b>Data</b>: {row.DataPath}\n")));
        }
        else Log.Error($"CSV file not found at: {path}");
        _battleButton.Interactable = _scenarioDatas.Count > 0;
    }

    void Play(List<TestProfileData.Sub> waves, string name)
    {
        // Three waves make three scenarios of one round each. When the next one names the campaign
        // and wave the game has reached, AutoPlayBot goes on without loading the scene again.
        _scenarioDatas = [.. waves.Select(static wave => new ScenarioData { Atk = Strength, Hp = Strength, Loop = 1, OverrideProfile = new() { SaveDatas = [wave] } })];
        ToolGlobal.ScenarioName = name;
        Battle();
    }

    void Battle()
    {
        if (_scenarioDatas.Count == 0) return;
        // Reset sets the index to -1, from which Next goes to scenario 0 and loads its profile, so
        // ScenarioDatas must be filled before Next. Play then applies attack and health and loads
        // the scene, or throws when the profile is missing.
        ToolGlobal.Reset();
        ToolGlobal.Bot!.Report.ClearReports();
        ToolGlobal.ScenarioDatas = _scenarioDatas;
        ToolGlobal.Next();
        ToolGlobal.Play();
    }

    Button Do(string text, Action action) => new(text, Tone.Sky, Style.Cost) { Name = text, Size = new(420, 110), OnClick = action };
}
