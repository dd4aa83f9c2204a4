/*
 * Loads the pictures of a run and wires its whole object tree by hand. Build first makes the
 * visible pieces, then the phases and managers, hands them references that Part finds inside those
 * pieces, and finally hangs everything under one root. Many instances are shared: the spawner, for
 * one, is held by the fight phase, the boss manager and the run host alike. The statements
 * therefore stand in the order of who needs whom, and moving one can break a reference further
 * down.
 */
namespace Game.Combat;

/// <summary>The scene of a run: land, hero, bag, shops and fight, and the phases that lead from one to the next.</summary>
public static class GameplayScene
{
    public const string Name = "Gameplay";

    // Where Keepers come from, back to front. Bosses land in full view.
    static readonly Vector2[] Portals = [RunLayout.At(1034, 880), RunLayout.At(1034, 1090), RunLayout.At(1034, 1300), RunLayout.At(800, 1170)];
    const float BossBarTop = -126;

    public static async Task Prepare(IProgress<float> progress)
    {
        // Both loads are called before the first await, so neither has to wait for the other to
        // begin.
        Task[] parts = [Battlefield.Load(Land), Sprites.Load("interface", "small", "combat", "gears", "skills", "creatures-parts", Heroes.Picture("-parts"))];
        for (var i = 0; i < parts.Length; i++)
        {
            await parts[i];
            // With two parts this reports 0.5 and then 1. The parts are awaited in array order, so
            // a second part that ends early isn't reported until the first is done. The 1f keeps
            // the division from being one of integers.
            progress.Report((i + 1f) / parts.Length);
        }
    }

    public static SceneObject Build() => Build<RewardPhase, FightPhase>(new DungeonController(), PlayerUnit.Build(), BagScene.Build());

    /// <summary>Other kinds of runs bring their own parts where their rules differ.</summary>
    public static SceneObject Build<TRewards, TFight>(DungeonController controller, SceneObject player, SceneObject board) where TRewards : RewardPhase, new() where TFight : FightPhase, new()
    {
        var (chest, traits) = (RewardPhaseGearChest.Build(), RewardPhaseTraitShop.Build());
        var (organizer, hud) = (GearOrganizer.Build(), RunHud.Build());
        // The board brings the WorldUI along, so it must be built before this. The figures, and
        // later the power and boss outlook, are added to that WorldUI's BagUi.
        var (world, figures) = (Part<WorldUI>(board), BagGeneralStats.Build());
        world.BagUi.Add(figures);
        (world.StartButton, world.RerollBtn) = (Part<EnterBattleView>(chest).Object, Part<GearRerollView>(chest).Object);
        (world.GoldBar, world.PauseButton, world.SpeedUpButton) = (Part<GoldBar>(hud).Object, hud.Find("Top/Pause"), Part<CombatSpeedButton>(hud).Object);
        // The trait shop reads BagGeneralStats from the bag's ContentDropArea and skips its
        // synergy texts where it finds null.
        Part<BagContentDropArea>(board).BagGeneralStats = Part<BagGeneralStats>(figures);
        // One Unit owns both the organizer and the gear manager, so gear acts for the same hero in
        // both.
        var unit = player.Require<Unit>();
        player.Add(new EnviromentSkillManager());
        organizer.Require<GearOrganizer>().Owner = unit;
        // These are loose objects until the component list of the root takes them in. The composer
        // gets the very same instances, so don't create them a second time there.
        var (gears, luck, synergies) = (new GameplayGearManager { GearOwner = unit }, new GearLuckyEffectSpawner(), new GearSynercyEffectManager());

        // The outer object gives the place and size and also serves the spawner as its canvas; the
        // label inside stretches over it and is what the fight phase gets as its monster count
        // text.
        var (coming, counter) = (new UiObject("Coming") { Anchor = Anchor.Top, Size = new(420, 44), Y = -116 }, new Label("BATTLE/ToCome", Style.Caption) { Anchor = Anchor.Stretch, Wraps = false });
        coming.Add(counter);
        // Thousandths of seconds are for those who measure.
        var stopwatch = TesterMode.IsOn ? new Label("", Style.Caption with { Size = 34 }) { Anchor = Anchor.Top, Y = -170, Wraps = false } : null;
        var spawner = new Spawner { _portals = Portals, _combatGoldBar = Part<GoldBar>(hud), _uiCanvas = coming };
        var (power, boss) = (WaveOutlook.Power(), WaveOutlook.Boss());
        world.BagUi.Add(power);
        world.BagUi.Add(boss);
        // TRewards and TFight are made through their new() constraint, so a variant needs a
        // constructor without parameters and receives what it depends on through these properties.
        var rewardPhase = new TRewards
        {
            GearChest = Part<RewardPhaseGearChest>(chest), TraitShop = Part<RewardPhaseTraitShop>(traits), Recycle = Part<RecyleDropArea>(board), BenchSlot = Part<BenchSlot>(board),
            RecommendCpText = power, RecommendCpFormat = "{0}", BossIcon = boss,
        };
        var flight = new GearFlyToCombatPhase { _gearOrganizer = Part<GearOrganizer>(organizer), _playerCpUi = Part<PlayerCpUi>(hud) };
        var bossBars = new Column(spacing: 10) { Anchor = Anchor.Top, Y = BossBarTop, Align = Anchor.Top, BlocksHits = false };
        // Shared by three: it holds the boss bars, is the screen of the boss introduction, and is
        // where the boss entrance is built.
        var overField = new Group("Over the field") { bossBars };
        var scenario = new BossRedIntroduction { _backgroundUis = [(UiObject)hud], Screen = overField };
        // The wrapped scenario is also added as a component beside the phase in the "Fight" group
        // below. The stopwatch is null unless tester mode is on; then that group has no children
        // either.
        var fightPhase = new TFight
        {
            Spawner = spawner, RewardPhase = rewardPhase, _gearFlyToCombatPhase = flight, _endWaveScenario = new(scenario), _hideAtOpen = [Part<RunHud>(hud).Fight], _monsterCountText = counter, _countTimeTxt = stopwatch,
            _activeSkillUIManager = Part<ActiveSkillUIManager>(hud), _gearAnalysisUI = Part<GearAnalysisUI>(hud), _skillCooldownOfGearManager = Part<SkillCooldownOfGearManager>(hud),
        };
        // The two phases know each other. The fight phase takes the reward phase when it is
        // created, so the way back can only be set afterwards.
        rewardPhase.FightPhase = fightPhase;
        // StartPhase waits for this loader to be done before it opens the reward phase. The
        // composer and the snapshot take their drop areas from it, which keeps them on the same
        // objects.
        var loader = new GearSaveLoader { Counter = Part<CounterDropArea>(board), Bench = Part<BenchDropArea>(board) };

        var entrance = BossEntrance.Build(overField, (UiObject)Part<GearAnalysisUI>(hud).Object);
        var bosses = new BossManager { _bossUiContainer = bossBars, _bossAppearFeedback = entrance, Spawner = spawner, FightPhase = fightPhase };

        // Managers sit on the root, phases and screens on children. That lets StartPhase switch
        // off its own object after its work without touching the managers.
        return new("Gameplay")
        {
            Components =
            [
                controller,
                new GameplayComposer
                {
                    _bag = Part<Bag>(board), _bagLayoutManager = Part<BagLayoutManager>(board), _bagNewSlotManager = Part<BagNewSlotManager>(board),
                    _bagInitializer = board.Find("Initializer")!.Require<GameplayBagInitializer>(), _bagSaveInitializer = Part<GameplayBagSaveInitializer>(board),
                    _gameplayGearManager = gears, _recycleDropArea = Part<RecyleDropArea>(board), _counterDropArea = loader.Counter, _benchDropArea = loader.Bench, _gearLuckEffectSpawner = luck, _gearSynercyEffectManager = synergies,
                },
                new RunHost { Spawner = spawner, BossManager = bosses, GearChest = rewardPhase.GearChest },
                new RunSnapshot { RewardPhase = rewardPhase, GearLoader = loader, LayoutManager = Part<BagLayoutManager>(board), Bench = loader.Bench, Recycle = rewardPhase.Recycle },
                new GameplayPooler(new GameplayPooler.PoolData(Spawner.ArrivalEffect, 3, 12)), gears, luck, new GearLuckyEffect(), new GearVFXStartEffect(), synergies, new FloatingTextSpawner { IsKeptFree = KeptInSight.Touches }, new RunMusic(), loader, bosses, spawner, flight, entrance, scenario,
                new FetchBagStatsOnPhase(Part<BagGeneralStats>(figures), GamePhase.Fight), new CanvasInteractiveController(chest, traits) { _interactableOnPrepare = true },
                new BarePaws { FightPhase = fightPhase }, new ElbowRoom(),
            ],
            Children =
            [
                RunCamera.Build(),
                Battlefield.Build(Land, player, Part<WorldUI>(board)),
                new("Waiting") { new WaitingKeepers { WorldUI = Part<WorldUI>(board) } },
                player, organizer, FogController.Build(), board,
                new("Reward phase") { rewardPhase }, WaveOutlook.LootBox(),
                new("Start phase") { new StartPhase { RewardPhase = rewardPhase, GearLoader = loader } },
                new Canvas("Run", order: 1) { hud, coming, overField, new Group("Fight") { Components = [fightPhase, fightPhase._endWaveScenario!], Children = stopwatch is null ? [] : [stopwatch] }, chest, traits },
                FTUECanvasManager.BuildForRun(),
                new Canvas("Screens", order: 3) { new UINagivator { SaveOnDestroy = false } },
                ToastNotification.Build(),
            ],
        };
    }

    /// <summary>
    /// Without a campaign, or with an empty path, the land is "1". It is read anew on each use, so
    /// the campaign must stay the same between Prepare and Build, or the land that was loaded isn't
    /// the one that is built.
    /// </summary>
    static string Land => Globals.GetCurrentCampaign() is { BackgroundPath: not "" } campaign ? campaign.BackgroundPath : "1";

    /// <summary>
    /// Looks into inactive objects too, because the trait shop, for example, is built switched off.
    /// The ! checks nothing: a part that isn't found would go on as null.
    /// </summary>
    static T Part<T>(SceneObject of) where T : class => of.GetInChildren<T>(includeInactive: true)!;
}
