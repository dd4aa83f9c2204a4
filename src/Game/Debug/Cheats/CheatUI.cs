/*
 * Builds a drawer of test controls on a canvas of its own and lets them act on the player, the run
 * and the clock. The button's Toggle calls Fill at the first opening after the profile is loaded,
 * and the Add methods then build their rows through Line. Rows kept in _inRun or _atHome are shown
 * or hidden by the scene's name, at the end of Fill and at each scene load; the others stay
 * visible. The static cheatUI holds the live instance, and a second one destroys itself on
 * creation.
 */
using Game.Combat;
using Game.EventDungeon;
using Game.MailBox;

namespace Game.Testing;

/// <summary>A drawer with a short way to everything. It only does what play does too, so what follows from it follows here.</summary>
public sealed partial class CheatUI : Component
{
    const string Placement = "cheat";
    /// <summary>
    /// In a view centred on x = 0, LeftEdge lies one unit beyond the left border, so a gear put
    /// there starts out of sight.
    /// </summary>
    const float High = 84, Gap = 10, LeftEdge = -RunLayout.ViewWidth / 2 - 1;
    const int AboveScreens = 9000;
    // Neither money nor goods: limits, marks and the player's experience.
    static readonly int[] NoCurrency = [9996, 9997, 9998, 9999, ResourceId.Exp];

    static CheatUI? cheatUI;

    readonly Button CheatBtn = new("Cheats", Tone.Plum, Style.Small with { Color = SKColors.White }) { Name = "CheatBtn", Anchor = Anchor.TopLeft, X = 20, Y = -250, Size = new(150, 64) };
    readonly Panel CheatTab = new("CheatTab", Style.Sheet) { Anchor = Anchor.Stretch, Margin = new(20, 330, 20, 40), Active = false };
    readonly Column _rows = new(Gap) { Align = Anchor.TopLeft };
    /// <summary>
    /// A row has to be in one of these lists for CheckNewScene to switch it; a row in neither is
    /// left alone.
    /// </summary>
    readonly List<UiObject> _inRun = [], _atHome = [];
    /// <summary>
    /// These arrays are filled once by Fill. The drop-downs are built from them and report only a
    /// position, which is used as an index here, so the order must not change afterwards.
    /// </summary>
    EquipmentData[] _equipmentDatas = [];
    GearData[] _gearDatas = [];
    EventDungeonUnlockViewState[] _dungeons = [];

    /// <summary>
    /// The static field would otherwise carry an instance over into the next engine.
    /// </summary>
    static CheatUI() => Engine.Changed += static () => cheatUI = null;

    CheatUI() => CheatBtn.OnClick = Toggle;

    /// <summary>Gears show what they have done.</summary>
    public static bool EnableGearLog { get => GearLog.ShowsTexts; set => GearLog.ShowsTexts = value; }

    static PlayerInfo PInfo => Globals.PlayerInfo;

    public static SceneObject Build()
    {
        var panel = new CheatUI();
        return new Canvas("Cheats", AboveScreens) { panel, new CheatLog(), new TestNavigator(), panel.CheatTab, panel.CheatBtn };
    }

    /// <summary>The hero of the scene that is played.</summary>
    public static Unit? GetPlayer() => Scenes.FindTagged("Player")?.Get<Unit>();

    /// <summary>Shows what has a use there.</summary>
    public void CheckNewScene(string newSceneName)
    {
        // Part of the name is enough for a match. A scene whose name has neither word hides both
        // sets.
        foreach (var row in _inRun) row.Active = newSceneName.Contains("Gameplay");
        foreach (var row in _atHome) row.Active = newSceneName.Contains("Home");
    }

    protected override void OnCreate()
    {
        if (cheatUI.Exists())
        {
            // Object is the canvas made in Build, so the whole second copy goes, along with its
            // CheatLog, TestNavigator, drawer and button.
            Object.Destroy();
            return;
        }
        cheatUI = this;
        Scenes.SceneLoaded += OnSceneLoaded;
    }

    /// <summary>
    /// This may also run for a second copy that returned before it subscribed; removing a handler
    /// that was never added does nothing.
    /// </summary>
    protected override void OnDestroy() => Scenes.SceneLoaded -= OnSceneLoaded;

    void OnSceneLoaded(Scene scene)
    {
        CheatTab.Active = false;
        CheckNewScene(scene.Name);
    }

    void Toggle()
    {
        if (!Globals.IsProfileLoaded) return;
        // The child count tells whether the drawer is filled: Fill adds one scroll area, so later
        // taps find a count of 1 and only open or close.
        if (CheatTab.Children.Count == 0) Fill();
        CheatTab.Active = !CheatTab.Active;
    }

    // Not before the tables are there.
    void Fill()
    {
        // Heroes are left out of the list because the "Add hero" button gives one by itself.
        _equipmentDatas = [.. Database.AllEquipments.Values.Where(static item => item.Type is not (EquipmentPart.None or EquipmentPart.Character))];
        // Gears of merge level 2 and up are not offered here; SpawnGear reaches them from these by
        // following MergeTo.
        _gearDatas = [.. Database.AllGears.Values.Where(static gear => gear is { MergeLevel: < 2, IsActive: true })];
        _dungeons = [.. Database.GetEventDungeonUnlockViewStates()];
        CheatTab.Add(new ScrollArea { Anchor = Anchor.Stretch, Margin = new(14, 24), Children = [_rows] });
        AddResources();
        AddRun();
        AddTrials();
        AddProgress();
        AddEvents();
        AddTime();
        AddSwitches();
        // The scene was loaded before these rows existed, so their visibility has to be set once
        // by hand.
        CheckNewScene(Scenes.Active.Name);
    }

    void AddResources()
    {
        TextInput id = Number("resource"), amount = Number("amount");
        // Whole gives null for an empty or unreadable field, and the tap then does nothing. Remove
        // is the same call with the sign turned, so 50 becomes -50.
        Line("Resource", id, amount,
            Do("Add", () => { if (Whole(id) is { } resource && Whole(amount) is { } count) PInfo.ReceiveResource(resource, count, Placement); }),
            Do("Remove", () => { if (Whole(id) is { } resource && Whole(amount) is { } count) PInfo.ReceiveResource(resource, -count, Placement); }),
            Do("Add to all", () =>
            {
                if (Whole(amount) is not { } count) return;
                // OfType drops the resources that are not currencies, and ToList fixes the
                // selection before the first payment is made.
                foreach (var currency in Database.AllResources.Values.OfType<CurrencyData>().Where(static currency => !NoCurrency.Contains(currency.Id)).ToList()) PInfo.ReceiveResource(currency.Id, count, Placement);
            }));
        // The rarity level is added only above 0, to tell apart entries that share a name and
        // rarity.
        var items = new DropDown([.. _equipmentDatas.Select(static item => $"{item.LocalizedName} {item.Rarity}{(item.RarityLevel > 0 ? $" {item.RarityLevel}" : "")}")]) { Size = new(290, High) };
        Line("Item", items,
            Do("Add", () => { if (items.Selected < _equipmentDatas.Length) PInfo.ReceiveItem(_equipmentDatas[items.Selected].Id, Placement); }),
            Do("Add all", () => { foreach (var item in _equipmentDatas) PInfo.ReceiveItem(item.Id, Placement); }),
            Do("Add hero", static () => PInfo.ReceiveItem(Database.AllEquipments.Values.First(static item => item.Type == EquipmentPart.Character).Id, Placement)));

        TextInput stat = Number("stat"), value = Number("value");
        // The names come in the order of the enum's values and the position is cast straight back
        // to ModificationType, so the values have to count up from 0 without gaps.
        var kind = new DropDown(Enum.GetNames<ModificationType>()) { Size = new(180, High) };
        Line("Stat", stat, value, kind,
            Do("Add", () =>
            {
                // The invariant culture makes "0.5" read the same on every device. A field that
                // cannot be read or an unknown stat ends the tap without a change.
                if (Whole(stat) is not { } number || PInfo.GetStat(number) is not { } found || !float.TryParse(value.Text.Trim(), CultureInfo.InvariantCulture, out var amount)) return;
                // This drawer is given as the source, which lets Clear find the modifiers added
                // here and leave those of other sources in place.
                found.AddModifier(new(amount, (ModificationType)kind.Selected, this));
                PInfo.TriggerStatChanged();
            }),
            Do("Clear", () =>
            {
                foreach (var changed in PInfo.Stats) changed.RemoveAllModifiersFromSource(this);
                PInfo.TriggerStatChanged();
            }));
    }

    void AddRun()
    {
        _inRun.Add(Line("Run", Do("Win", static () => Frame.Run(Globals.CheatInstantWin)), Do("End wave", EndWave), Do("+100 gold", static () => AddGold(100)), Do("+1000 gold", static () => AddGold(1000))));
        var buffs = new TextInput { Placeholder = "ids; ids", Size = new(300, High) };
        _inRun.Add(Line("Traits", buffs,
            Do("Add", () => Frame.Run(() => AddBuffs(TypeConverter.ToIntsArray(buffs.Text)))),
            Do("Remove", () => { foreach (var id in TypeConverter.ToIntsArray(buffs.Text)) Globals.GetPlayer(1)?.PassiveManager.RemoveFirstPassiveWithSkillId(id); })));

        var gears = new DropDown([.. _gearDatas.Select(static gear => gear.LocalizedName)]) { Size = new(340, High) };
        // Selected counts from 0, so the entry "1" means no merge step and "5" means up to four.
        var level = new DropDown(["1", "2", "3", "4", "5"]) { Size = new(130, High) };
        _inRun.Add(Line("Gear", gears, level, Do("Lay down", () => SpawnGear(gears.Selected, level.Selected)), Do("Clear bench", ClearBench)));
    }

    void AddProgress()
    {
        var chapter = Number("chapter");
        // Strength takes the typed chapter or, if there is none, the current progress. The clamp
        // is needed because progress can be one past the last chapter: with 20 chapters, 21
        // becomes 20.
        Line("Chapter", chapter, Do("Reach", () => { if (Whole(chapter) is { } target) UnlockChapter(target); }), Do("Win next", NextChapter),
            Do("Strength", () => ChapterStrength.Of(Math.Clamp(Whole(chapter) ?? PInfo.GetMainCampaignProgress(), 1, Database.AllCampaigns.Count)).GiveTo(PInfo)), Do("Level up", static () => PInfo.LevelUp()));
        var dungeons = new DropDown([.. _dungeons.Select(static dungeon => dungeon.item.LocalizedDisplayName)]) { Size = new(340, High) };
        var floor = Number("floor");
        // The length check also covers an empty dungeon list, where no position is valid.
        Line("Dungeon", dungeons, floor, Do("Unlock", () => { if (Whole(floor) is { } wanted && dungeons.Selected < _dungeons.Length) UnlockFloor(_dungeons[dungeons.Selected], wanted); }));
        _atHome.Add(Line("Talents", Do("+10 normal", static () => { for (var i = 0; i < 10; i++) PInfo.IncreaseTalent0Progress(); }), Do("+10 special", static () => { for (var i = 0; i < 10; i++) PInfo.IncreaseTalent1Progress(); })));
        _atHome.Add(Line("Letters", Do("Send again", static () =>
        {
            PInfo.ResetMailBox();
            MailHomeLoader.LoadStartMail();
        })));
    }

    void AddEvents() =>
        _atHome.Add(Line("Events", Do("Introduce all", static () => Scenes.Find<SevenDayEventGroupController>()?.TestShowAllRunningIntroPopups()),
            Do("Fill bars", static () => { foreach (var bar in Scenes.FindAll<ProgressPointUI>()) bar.TestProgressBar(); })));

    void AddTime() =>
        _atHome.Add(Line("Clock", Do("+1 minute", static () => Travel(TimeSpan.FromMinutes(1))), Do("+1 hour", static () => Travel(TimeSpan.FromHours(1))), Do("+1 day", static () => Travel(TimeSpan.FromDays(1)))));

    void AddSwitches()
    {
        // Mute asks for the opposite of what the switch shows, hence the negation.
        Line("Show", Turn("Sums", EnableGearLog, static isOn => EnableGearLog = isOn), Turn("Sounds", true, static isOn => Audio.Mute(SoundTrack.Sfx, !isOn)), Turn("Music", true, static isOn => Audio.Mute(SoundTrack.Music, !isOn)));
        _inRun.Add(Line("Run's panels", Turn("Shown", true, static isOn =>
        {
            // An alpha of 0 makes the panels invisible without making them inactive.
            if (Scenes.Active.Root.Find("Run") is UiObject panels) panels.Alpha = isOn ? 1 : 0;
            if (FloatingTextSpawner.Instance is { } texts) texts.ShowUiText = isOn;
        }), Turn("Shapes", false, ShowShapes)));
        _inRun.Add(Line("Record waves", Do("Start", () => Recorder?.StartRecord()), Do("Stop", () => Recorder?.StopRecord()), Turn("Always", ToolGlobal.IsAutoTest, ToolGlobal.SetAutoTestSave)));
        Line("Tests", Do("Test runs", static () => AdditiveSceneLoader.LoadScene(ToolMenu.SceneName, LoadingSceneSettings.Default)));
    }

    /// <summary>
    /// The view draws as long as it is a component of this canvas, so the switch adds and removes
    /// it instead of setting a flag.
    /// </summary>
    void ShowShapes(bool isOn)
    {
        if (isOn) Object.Add(new GizmoView());
        else Object.Get<GizmoView>()?.Destroy();
    }

    /// <summary>
    /// Looked up at each use, so a recorder that appears after the drawer was filled is still
    /// found; without one, Start and Stop do nothing.
    /// </summary>
    static SaveLoadProgress? Recorder => Scenes.Persistent.Root.GetInChildren<SaveLoadProgress>();

    static void EndWave()
    {
        if (FightPhase.Instance is { Object.ActiveInHierarchy: true } fight) fight.ForceEnd();
    }

    static void AddGold(int amount) => PInfo.ReceiveResource(ResourceId.CombatGold, amount, Placement);

    static void Travel(TimeSpan time)
    {
        // The clock moves first, so that the check-in runs at the new time.
        NetworkTime.AddOffset(time);
        PInfo.CheckIn();
    }

    // The first unknown one ends it; those before it stay.
    static async Task AddBuffs(int[] ids)
    {
        // Zeros are skipped. The hero is looked up anew for each id, because a frame passes
        // between two buffs and the scene may have changed by then.
        foreach (var id in ids.Where(static id => id != 0))
        {
            if (GetPlayer() is not { } player || Database.GetBuff(id) is not { } buff) return;
            buff.Activate(player);
            await Frame.Next();
        }
    }

    void SpawnGear(int index, int level)
    {
        if (index >= _gearDatas.Length || GetPlayer() is not { } player || CounterDropArea.Instance is not { } shelf) return;
        var data = _gearDatas[index];
        // Follows MergeTo once per level and stops early where the chain ends: three steps asked
        // of a gear that can merge twice give its second successor.
        for (var i = 0; i < level && data.MergeTo is { } next; i++) data = next;
        var gear = data.CreateInstance(player, increaseMastery: false).Require<Gear>();
        // Only X changes; the gear waits beyond the left border until the shelf takes it.
        gear.Object.WorldPosition = gear.Object.WorldPosition with { X = LeftEdge };
        GearUtility.PreventGearInteractionIn(gear, .5f);
        shelf.DropGearHere(gear);
    }

    static void ClearBench()
    {
        // The matches are copied first, so the loop does not depend on AllGears while gears are
        // being destroyed.
        foreach (var gear in Gear.AllGears.Where(static gear => gear.State == GearState.InBench).ToList())
        {
            gear.SetState(GearState.Destroyed);
            gear.Object.Destroy();
        }
    }

    static void NextChapter()
    {
        // Progress counts chapters from 1 but the index starts at 0, so progress 3 is
        // AllCampaigns[2]. Past the last chapter nothing is left to win, and the index would be
        // out of range.
        if (PInfo.GetMainCampaignProgress() is var progress && progress > Database.AllCampaigns.Count) return;
        var chapter = Database.AllCampaigns[progress - 1];
        CombatSaveManager.SaveCampaignProgress(chapter.Id, chapter.LevelDatas.Length);
        PInfo.IncreaseMainCampaignProgress();
        PInfo.CompleteCampaign(chapter.Id);
        ChapterPanel.RefreshChapterReward();
    }

    // The chapters on the way count as reached, not as won.
    static void UnlockChapter(int target)
    {
        // One past the last chapter is the highest progress allowed, and it means that none is
        // left.
        target = Math.Min(target, Database.AllCampaigns.Count + 1);
        // Progress is read anew in each round and never lowered; a target at or below it skips the
        // loop and only refreshes the rewards.
        while (PInfo.GetMainCampaignProgress() is var progress && progress < target)
        {
            // The last step saves no levels. Going from 2 to 5 saves chapters 2 and 3 as played to
            // their last level, then passes 4 without a save.
            if (progress < target - 1)
            {
                var chapter = Database.AllCampaigns[progress - 1];
                CombatSaveManager.SaveCampaignProgress(chapter.Id, chapter.LevelDatas.Length);
            }
            PInfo.IncreaseMainCampaignProgress();
        }
        ChapterPanel.RefreshChapterReward();
    }

    static void UnlockFloor(EventDungeonUnlockViewState dungeon, int floor)
    {
        int[] levels = [.. dungeon.GetLevels().Select(static level => level.item.Dungeon_Level)];
        // Min and Max throw on an empty array, so a dungeon without levels has to leave here.
        if (levels.Length == 0) return;
        PInfo.CompleteCampaign(dungeon.item.Unlock_Campaign_ID);
        PInfo.CreateNewEventDungeonProgressData(dungeon);
        // The floor is held within the dungeon's own levels: with levels 1 to 30, a typed 99
        // completes 30. The campaign and the progress data come before it, since the level is
        // recorded on top of them.
        PInfo.CompleteEventDungeonLevel(dungeon.item.Dungeon_ID, Math.Clamp(floor, levels.Min(), levels.Max()));
    }

    // ---- rows ----

    Row Line(string name, params UiObject[] controls)
    {
        // The row joins the drawer here, so callers keep the returned row only to put it into
        // _inRun or _atHome.
        var row = new Row(name, Gap) { Align = Anchor.Left, Children = [new Label(name, Style.Body with { Align = SKTextAlign.Left }) { Size = new(140, High) }, .. controls] };
        _rows.Add(row);
        return row;
    }

    /// <summary>
    /// Text that is empty, has a fraction or does not fit an int gives null, which callers take as
    /// a reason to do nothing.
    /// </summary>
    static int? Whole(TextInput field) => int.TryParse(field.Text.Trim(), CultureInfo.InvariantCulture, out var number) ? number : null;
    static TextInput Number(string name) => new(numbersOnly: true) { Name = name, Placeholder = name, Size = new(160, High) };
    static Button Do(string text, Action action) => new(text, Tone.Sky, Style.Small with { Color = SKColors.White }) { Name = text, Size = new(158, High), OnClick = action };

    static Row Turn(string name, bool isOn, Action<bool> changed)
    {
        var box = new Switch(isOn) { Name = name };
        // The handler is attached after the starting state is set, so building the switch does not
        // call it.
        box.Changed += changed;
        return new(Gap) { box, new Label(name, Style.Small) { Size = new(130, High) } };
    }
}
