namespace Game.Combat;

/// <summary>The fight of one wave: gears leave the bag, monsters come, and when all are gone the wave pays and the next one follows.</summary>
public class FightPhase : Component
{
    const double SettleTime = .5, FlyTime = .2, SkillDelay = 1;
    const float FadeTime = .2f, HudDelay = .8f;
    // The last one of a wave falls slowly.
    const float LastBlowSpeed = .3f, LastBlowTime = .25f;

    readonly GearSynercyPhase _synercyPhase = new();
    readonly UiObject _tapToFinish = new("TapToFinish") { Anchor = Anchor.Stretch, TakesHits = true, Active = false };

    List<Gear> _gears = [];
    int _killCount, _shownCount = -1;
    double _startTime;
    bool _shouldEndNow, _isWon, _isEnding;
    Work? _fight;

    public static FightPhase? Instance { get; private set; }

    static FightPhase() => Engine.Changed += static () => Instance = null;

    public Spawner Spawner { get; init; } = null!;
    public RewardPhase RewardPhase { get; init; } = null!;
    public GearFlyToCombatPhase _gearFlyToCombatPhase { get; init; } = null!;
    public FightPhaseEndWaveScenario? _endWaveScenario { get; init; }
    public Label? _monsterCountText { get; init; }
    public string _monsterCountTextFormat { get; init; } = "{0}";
    public FeedbackPlayer? _killCountChangeFeedback { get; init; }
    public Label? _countTimeTxt { get; init; }
    /// <summary>Hidden while the gears fly, shown while the fight runs, gone after the last wave.</summary>
    public IReadOnlyList<UiObject> _hideAtOpen { get; init; } = [];
    public ActiveSkillUIManager? _activeSkillUIManager { get; init; }
    public GearAnalysisUI? _gearAnalysisUI { get; init; }
    public SkillCooldownOfGearManager? _skillCooldownOfGearManager { get; init; }
    /// <summary>Seconds between the end of a wave and its clearing up.</summary>
    public float DelayEndWave { get; init; }
    public float DelayEndFinalWave { get; init; } = 1;

    /// <summary>From the first monster until the end of the wave begins.</summary>
    public bool InCombat { get; private set; }

    /// <summary>Booked, and waiting for its page. Null until the run is won.</summary>
    public VictoryPhase? Victory { get; private set; }

    protected static PlayerProfile Player => Globals.GetPlayer(1)!;
    protected static ListUnits Monsters => ListUnits.GetByTeam(Team.TeamB);
    UiObject View => (UiObject)Object;

    public void Open()
    {
        Globals.GamePhase = GamePhase.Fight;
        Globals.TrackChunk2Start();
        Object.Active = true;
        foreach (var group in _hideAtOpen) group.Alpha = 0;
        _fight = RunWhileActive(Fight);
    }

    /// <summary>Nobody comes any more, and the wave ends with the next frame.</summary>
    public void SetEndImeddiately()
    {
        Spawner.Stop();
        _shouldEndNow = true;
    }

    /// <summary>
    /// The last one that counts has fallen. From here on the wave is won, whatever happens to the program, and nothing that
    /// still flies does the hero any harm. The rest only shows it.
    /// </summary>
    public void Win()
    {
        if (_isWon) return;
        _isWon = true;
        Player.PlayerUnit.Unit.health.GodMode = true;
        Globals.TrackChunk2End();
        PlayerActionEvent.Trigger(PlayerActionEventType.WinWave);
        Globals.ClaimWinWaveRewardPack();
        if (Globals.IsLastLevel) (Victory = CreateVictory()).Book();
        else CombatSaveManager.Save(isWaveWon: true);
    }

    /// <summary>Ends the wave whatever it is doing.</summary>
    public void ForceEnd()
    {
        // It ends already.
        if (_isEnding) return;
        Spawner.Stop();
        _fight?.Stop();
        _tapToFinish.Active = false;
        _synercyPhase.Dispose();
        RunWhileActive(End);
    }

    /// <summary>The wave ends here, and nothing follows.</summary>
    internal void BreakOff()
    {
        Spawner.Stop();
        Monsters.KillAll();
        InCombat = false;
        ApplyTimeScale(combat: false);
        Object.Active = false;
    }

    public void SetCombatTimeScale(float value)
    {
        SetCombatTimeScaleNotUpdate(value);
        ApplyTimeScale(InCombat);
    }

    /// <summary>Counts from the next fight on.</summary>
    public void SetCombatTimeScaleNotUpdate(float value) => CombatTimeScale = value;

    public float CombatTimeScale { get; private set; } = 1;

    protected override void OnCreate()
    {
        Instance = this;
        _tapToFinish.GetOrAdd<PointerEvents>().Pressed += _ => _synercyPhase.Skip();
        View.Parent!.Add(_tapToFinish);
        Hide(View);
    }

    protected override void OnStart()
    {
        if (_fight is null) Object.Active = false;
    }

    protected override void OnUpdate()
    {
        var coming = Math.Max(0, Spawner.TotalSpawnNumber - Spawner.CurrentSpawnNumber);
        if (_monsterCountText is { } count && coming != _shownCount)
        {
            _shownCount = coming;
            (count.Values, count.Alpha) = ([string.Format(CultureInfo.InvariantCulture, _monsterCountTextFormat, coming)], coming > 0 ? 1 : 0);
        }
        if (_countTimeTxt is { } time) time.Text = (Time.Now - _startTime).ToString("0.000", CultureInfo.InvariantCulture);
    }

    protected override void OnDestroy()
    {
        Monsters.OnRemove -= CountKill;
        ApplyTimeScale(combat: false);
        _synercyPhase.Dispose();
        if (Instance == this) Instance = null;
    }

    async Task Fight()
    {
        var (health, world) = (Player.PlayerUnit.Unit.health, WorldUI.Instance!);
        health.FetchHpByOffset();
        GearInfoPopup.CurrentPopup?.PopImmediately();
        Spawner.SpawnId = Globals.Level.SpawnId;
        Spawner.CalculateTotalSpawnCount();
        (_killCount, _shouldEndNow, _isWon, _isEnding) = (0, false, false, false);
        if (_monsterCountText is { } count) count.Active = !Globals.Level.BossWave;
        _gears = Player.Bag!.ContentDropArea.GetGearsByTopDownLeftRight(includeTestMode: false);
        _ = world.HideBagUi();
        world.CloseBagCounter();

        // Nothing hangs in front of the numbers.
        _ = _gearFlyToCombatPhase.HideAllOrbitters();
        var isShown = false;
        _tapToFinish.Active = true;
        _synercyPhase.Run(_gears, () => isShown = true);
        await Frame.Until(() => isShown);
        _tapToFinish.Active = false;
        await _gearFlyToCombatPhase.HideAllOrbitters();
        await _gearFlyToCombatPhase.Run();
        await Frame.Seconds(FlyTime);

        world.CloseBag(null);
        CounterDropArea.Instance?.RemoveAll();
        Show(View, delay: 0);
        await Frame.End();
        // It outlasts a fight that ends at once, and then does nothing.
        _ = RunWhileActive(ActivateSkills);
        _gearAnalysisUI?.RefreshList();
        foreach (var group in _hideAtOpen) Show(group, HudDelay);
        _activeSkillUIManager?.ShowActiveSkillUI(_gears);
        _skillCooldownOfGearManager?.Show(_gears);
        if (Globals.PlayerInfo.GetStat(StatName.StartShieldPerWave)?.Value is > 0 and var shield) health.GainShield(new() { Source = Player.PlayerUnit.Unit, Amount = shield, FloatingTextScale = 1 });

        ApplyTimeScale(combat: true);
        InCombat = true;
        _startTime = Time.Now;
        await RunMonsterSpawner();
        await End();
    }

    async Task ActivateSkills()
    {
        await Frame.Seconds(SkillDelay);
        if (_isEnding) return;
        foreach (var gear in _gears)
            if (gear.Exists() && gear.ActiveSkill is not null) gear.ActivateSkill();
    }

    protected virtual async Task RunMonsterSpawner()
    {
        Monsters.OnRemove -= CountKill;
        Monsters.OnRemove += CountKill;
        Spawner.ShowUi(true);
        Spawner.Spawn();
        PlayerActionEvent.Trigger(PlayerActionEventType.StartWave);
        IDialogue.Current?.InvokeWaveStarted(Globals.GetCurrentCampaign()!.Id, Globals.IsEventDungeonCampaign ? Globals.EventDungeonLevel : Globals.Wave + 1);
        // Who has fallen may rise again and wants to find the fight as it was.
        await Frame.Until(() => Player.PlayerUnit.Unit.health.IsAlive() && (IsOver() || Monsters.Units.Count == 0 && Spawner.CurrentSpawnNumber >= Spawner.TotalSpawnNumber));
        Win();
        await Frame.Until(IsOver);
        await Frame.Seconds(SettleTime);

        bool IsOver() => _shouldEndNow || Time.Now - _startTime >= Spawner.TotalSpawningTime && _killCount >= Spawner.TotalSpawnNumber;
    }

    // ---- the end ----

    /// <summary>A second end of the same wave does nothing.</summary>
    async Task End()
    {
        if (_isEnding) return;
        _isEnding = true;
        OnEndCombat();
        Win();
        if (Globals.IsLastLevel) Celebrate();
        // With what the end of the wave gives.
        else CombatSaveManager.Save(isWaveWon: true);
        await OnStartEnd();
        var delay = Globals.IsLastLevel ? DelayEndFinalWave : DelayEndWave;
        if (delay > 0) await Frame.Seconds(delay);
        ApplyTimeScale(combat: false);
        await EndMonsterSpawner();
        if (Globals.ResetShieldNextWave) Player.PlayerUnit.Unit.health.ResetShield();
        HideCombatUi();
        await PlayEndWaveScenarios();
        RetrieveGears();
        Player.PlayerUnit.Unit.health.GodMode = false;
        NextPhase();
    }

    protected virtual void OnEndCombat()
    {
        InCombat = false;
        PlayerActionEvent.Trigger(PlayerActionEventType.EndWave);
        // What lies on the field flies to the player from now on.
        Globals.GamePhase = GamePhase.Prepare;
        Player.PlayerUnit.Object.Get<StatusManager>()?.RemoveAllOfType(StatusType.Poison);
        IDialogue.Current?.InvokeWaveEnded(Globals.GetCurrentCampaign()!.Id, Globals.Wave + 1);
    }

    /// <summary>All that was needed for the fight makes room for the hero's joy.</summary>
    void Celebrate()
    {
        FloatGearVisibleEvent.Trigger(false);
        _gearAnalysisUI?.Hide();
        WorldUI.Instance?.UnpeekBag();
        if (WorldUI.Instance?.ViewBagButton is { } button) button.Active = false;
        (Player.PlayerUnit.Unit.Model as HeroModel)?.PlayWinAnimation();
    }

    protected virtual VictoryPhase CreateVictory() => new();

    protected virtual async Task OnStartEnd() => await Frame.Until(static () => ItemDropFX.Items.Count == 0);

    protected virtual async Task EndMonsterSpawner()
    {
        Spawner.ShowUi(false);
        Monsters.KillAll();
        Monsters.OnRemove -= CountKill;
        await Frame.Next();
    }

    protected virtual void HideCombatUi()
    {
        _gearAnalysisUI?.Hide();
        _activeSkillUIManager?.HideActiveSkillUI();
        Hide(View);
        if (!Globals.IsLastLevel) return;
        foreach (var group in _hideAtOpen) Tween.Fade(group, 0, FadeTime);
    }

    protected virtual async Task PlayEndWaveScenarios()
    {
        if (_endWaveScenario is { } scenario) await scenario.Play();
        // A boss may still have the last word.
        if (Globals.IsLastLevel && IDialogue.Current is { } dialogue) await dialogue.Silence();
    }

    protected virtual void RetrieveGears()
    {
        FloatGearVisibleEvent.Trigger(false);
        foreach (var gear in _gears)
        {
            if (!gear.Exists()) continue;
            gear.DeactiveSkill();
            (gear.Renderer.Color, gear.Renderer.Opacity) = (SKColors.White, 1);
            gear.Object.GetInChildren<GearStats>()?.ShowCpUi(false);
            gear.Object.GetInChildren<GearShadow>(includeInactive: true)?.Show();
        }
    }

    protected virtual void NextPhase()
    {
        // With what the end of the wave has brought since.
        if (Victory is null) CombatSaveManager.Save(isWaveWon: true);
        // First, or a wave without shops would be switched off as soon as it begins.
        Object.Active = false;
        Globals.CheckShowInterAdsWhenBossDied(() =>
        {
            if (Globals.IsLastLevel)
            {
                Run(ShowVictory);
                return;
            }
            Globals.IncreaseWave();
            RewardPhase.Open();
        });
    }

    protected virtual string GetVictoryPage() => nameof(UINameType.Page_CombatVictory);

    // The screens take none while another one moves.
    internal async Task ShowVictory()
    {
        if (UINagivator.Instance is not { } navigator) return;
        await Frame.Until(() => !navigator.Exists() || !navigator.PageContainers[0].IsInTransition);
        if (navigator.Exists()) navigator.Push(GetVictoryPage());
    }

    void CountKill(Unit unit)
    {
        _killCount++;
        _killCountChangeFeedback?.Play();
        if (InCombat && _killCount == Spawner.TotalSpawnNumber && Spawner.CurrentSpawnNumber == _killCount) RunWhileActive(SlowDown);
    }

    async Task SlowDown()
    {
        Time.NormalScale = LastBlowSpeed;
        await Frame.RealSeconds(LastBlowTime);
        ApplyTimeScale(InCombat);
    }

    void ApplyTimeScale(bool combat) => Time.NormalScale = combat ? CombatTimeScale : 1;

    static void Hide(UiObject group)
    {
        Tween.Kill(group);
        (group.Alpha, group.Interactable, group.BlocksHits) = (0, false, false);
    }

    static void Show(UiObject group, float delay)
    {
        Tween.Fade(group, 1, FadeTime).Delay(delay).OnDone(() => group.Interactable = group.BlocksHits = true);
    }
}
