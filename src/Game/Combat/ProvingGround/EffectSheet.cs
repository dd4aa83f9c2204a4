namespace Game.Combat;

/// <summary>Everything that a skill's row can do, each on a Keeper of its own, again and again.</summary>
sealed class EffectSheet : Component
{
    public const string SceneName = "ProvingEffects";
    const int Columns = 4, Rows = 7, Keeper = 101, Level = 10;
    const float Life = 100, Size = .8f, Pause = 3;

    // What the player's effects do to the struck, and then what lasts on them.
    static readonly string[] Effects =
    [
        "DMG,1,0,Physical", "DMG,1,0,Fire", "BLAST,1,0,Plant,3,.5", "DAMAGEBYMAXHP,.1,0,Ice", "DAMAGEBYTARGETMAXHP,.1,0,Electric", "DMG,1,0,Fire;AOE,.5,Circle,3,3",
        "POISON,.2,0,Fire,0,.5,2.5", "POISON,.2,0,Plant,0,.5,2.5", "POISON,.2,0,Electric,0,.5,2.5", "POISON,.2,0,Ice,0,.5,2.5",
        "HEAL,0,.1", "SHIELD,0,.1", "INSTANTSHIELD,60", "STATBUFF,1,1,.5,2.5", "STATBUFF,3,1,-.5,2.5", "SLOW,-.5,2.5", "STATCONVERT,2,3,false,.1,false,0", "FREEZE,2", "KNOCKBACK,.7,4", "CHANGEMODEL,keeper-121,2",
        "GOLDGAIN,5", "FREEREROLL,1", "CASTSKILL,10001,0", "UPGRADE", "ADDTAG,cosy", "BUFFDPSMOD,.2", "SWAPSKILL,10001,10001", "NOTHING",
    ];

    readonly PlayerUnit _hero;
    readonly List<(SimpleSkill Skill, Unit Target)> _pairs = [];

    EffectSheet(PlayerUnit hero) => _hero = hero;

    public static SceneObject Build()
    {
        var hero = PlayerUnit.Build();
        hero.Position = new(-40, 0);
        return new(SceneName)
        {
            Components = [new EffectSheet(hero.Require<PlayerUnit>())],
            Children =
            [
                RunCamera.Build(), new("Pools") { new GameplayPooler() }, new("Texts") { new FloatingTextSpawner() }, hero,
                new("Ground") { new ShapeRenderer(Painter.Around(0, 0, 1080, 2600), static c => c.DrawColor(Palette.Hex("9DCB7E"))) { SortingLayer = "Background" } },
            ],
        };
    }

    protected override void OnCreate()
    {
        Globals.AddPlayer(new(1, _hero, null));
        Globals.GamePhase = GamePhase.Fight;
    }

    protected override void OnStart() => Run(async () =>
    {
        for (var i = 0; i < Effects.Length; i++) Add(Effects[i], new((i % Columns + .5f) * 1080 / Columns, (i / Columns + .8f) * 1920 / Rows));
        while (true)
        {
            await Frame.Seconds(.5);
            foreach (var (skill, target) in _pairs)
            {
                skill.EffectController.Cancel();
                skill.EffectController.Execute(target);
            }
            await Frame.Seconds(Pause - .5);
        }
    });

    protected override void OnDestroy() => Globals.RemovePlayer(1);

    void Add(string effects, Vector2 at)
    {
        var data = Database.AllMonsters[Keeper];
        var monster = data.CreateInstance(Templates.Instantiate(data.ModelPath), Level, _hero.Unit, 1, Life);
        (monster.WorldPosition, monster.Scale) = (RunLayout.At(at.X, at.Y), new(Size));
        monster.Require<EnemyController>().MoveTo = null;
        monster.Require<Health>().SetCurrentHp(monster.Require<Health>().MaxHP * .7f);
        var skill = new SkillData
        {
            Id = 1, ManualCast = true, TargetType = "owner", ProjectileAppearChance = 1, FloatingTextScale = 1, UseLimit = int.MaxValue, UseLimitPerWave = int.MaxValue,
            EffectDatas = [.. effects.Split(';').Select(static row => row.Split(',')).Select(static row => new EffectData(row[0], "", "1", "", row[1..]))],
        }.CreateSkill(new(_hero.Unit, null, null, HasUpdate: false));
        _pairs.Add((skill, monster.Require<Unit>()));
        Scenes.Active.Add(new SceneObject("Caption")
        {
            Position = RunLayout.At(at.X, at.Y + 30), Components = [new WorldText(effects, Style.Small with { Size = 22, Color = Palette.Plum }) { Width = 250, SortingLayer = "Effects" }],
        });
    }
}
