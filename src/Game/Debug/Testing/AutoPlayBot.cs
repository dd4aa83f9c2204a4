using Game.Combat;

namespace Game.Testing;

/// <summary>Plays the scenarios of a test run: lays every wave out as it was recorded, lets it be fought, and goes on.</summary>
public sealed class AutoPlayBot : Component
{
    const int EnoughGold = 999_999;

    readonly Label _scenarioText = new("", Style.Caption) { Anchor = Anchor.Top, Y = -200, Size = new(900, 50), BlocksHits = false };
    bool _ready, _new;

    public AutoReportBot Report { get; } = new();

    public static SceneObject Build()
    {
        var bot = new AutoPlayBot();
        return new Canvas("Test run", order: 8900) { bot, bot.Report, new SaveLoadProgress(), bot._scenarioText, bot.Report.Table };
    }

    // A run is a test run from the menu's start to its return.
    bool IsPlaying => ToolGlobal.CurrentScenarioIndex >= 0 && !ToolGlobal.ReturnMenu;

    protected override void OnCreate()
    {
        ToolGlobal.Bot = this;
        Scenes.SceneLoaded += OnSceneLoaded;
        PlayerActionEvent.PlayerActionObserver.Subscribe(action =>
        {
            if (!IsPlaying) return;
            if (action.EventType == PlayerActionEventType.EnterShop) Run(LoadWaveTestProfile);
            else if (action.EventType == PlayerActionEventType.EndWave) Run(CheckEndGame);
        }).RegisterTo(DestroyToken);
    }

    protected override void OnDestroy() => Scenes.SceneLoaded -= OnSceneLoaded;

    void OnSceneLoaded(Scene scene)
    {
        _ready = false;
        _scenarioText.Text = "";
        // Somebody has left the run, and plays for themselves.
        if (scene.Name == "Home") ToolGlobal.Reset();
        if (IsPlaying && scene.Name.Contains("Gameplay")) Run(InitializeGameplay);
    }

    async Task InitializeGameplay()
    {
        await Frame.Until(static () => !LoadingScreen.InLoading);
        Globals.PlayerInfo.ReceiveResource(ResourceId.CombatGold, EnoughGold, "cheat");
        await Frame.Next();
        var slots = Scenes.Find<BagNewSlotManager>(includeInactive: true)!;
        while (slots.BuySlot()) await Frame.Next();
        if (Globals.GetBag(1)!.ContentDropArea is var bag && !bag.IsUnlocked(default))
        {
            bag.UnlockPosition(default);
            await Frame.Next();
        }
        (_ready, _new) = (true, true);
    }

    async Task LoadWaveTestProfile()
    {
        await Frame.Until(() => _ready);
        // All waves of a dungeon's level may be fought with the same gears.
        if (!_new && (!Globals.IsEventDungeonCampaign || !ToolGlobal.IsFinalProfileIndex()))
        {
            ToolGlobal.Next();
            // The profile has fewer waves than its chapter has left: this run ends here.
            if (ToolGlobal.ReturnMenu || ToolGlobal.CurrentProfileIndex == 0 && !IsForThisWave(ToolGlobal.GetSaveData()))
            {
                ToolGlobal.Play();
                return;
            }
        }
        _new = false;
        var save = ToolGlobal.GetSaveData();
        _scenarioText.Text = $"Test {ToolGlobal.CurrentScenarioIndex}/{ToolGlobal.ScenarioDatas.Count}, {Globals.GetCurrentCampaign()!.Id} - {(Globals.IsEventDungeonCampaign ? Globals.EventDungeonLevel : Globals.Wave)}";
        await LoadBuff(save);
        await Frame.Next();
        await LoadGear(save);
        await Frame.Next();
        Scenes.Find<EnterBattleView>(includeInactive: true)!.SetReadyEnterBattle();
    }

    static bool IsForThisWave(CombatSaveData save) => save.CampaignId == Globals.GetCurrentCampaign()!.Id && save.WaveReached == Globals.Wave;

    static async Task LoadBuff(CombatSaveData save)
    {
        var (player, shop) = (Globals.GetPlayer(1)!, Scenes.Find<RewardPhaseTraitShop>(includeInactive: true)!);
        player.PassiveManager.ClearAllCombatBuffs();
        player.SkillSwap.Clear();
        shop.ClearSelected();
        await Frame.Next();
        shop.LoadBuffFromSave(save);
    }

    static async Task LoadGear(CombatSaveData save)
    {
        foreach (var gear in Gear.AllGears.Reverse().ToList())
        {
            if (gear.IsDestroyed) continue;
            gear.SetState(GearState.Destroyed);
            gear.Object.Destroy();
            await Frame.Next();
        }
        await Frame.Next();
        Scenes.Find<GearSaveLoader>(includeInactive: true)!.LoadData(save);
    }

    static async Task CheckEndGame()
    {
        if (!Globals.IsLastLevel) return;
        // Its last Keeper falls slowly, and the fight would count the next scenario's wave as its own.
        await Frame.Until(static () => FightPhase.Instance is not { Object.ActiveInHierarchy: true });
        await Frame.Seconds(1);
        ToolGlobal.Next();
        ToolGlobal.Play();
    }
}
