/*
 * Plays each row of the effects table on a monster of its own, in endless rounds, so that the
 * effects can be compared side by side. Build hands the hero to the component, OnCreate registers
 * that hero as the player, and OnStart then turns the rows into monsters, skills and captions
 * through Add. The pairs that Add collects are what the rounds work on. OnDestroy takes the player
 * out of the shared globals again.
 */
namespace Game.Combat;

/// <summary>Everything that a skill's row can do, each on a Keeper of its own, again and again.</summary>
sealed class EffectSheet : Component
{
    public const string SceneName = "ProvingEffects";
    const int Columns = 4, Rows = 6, Keeper = 101, Level = 10;
    // Above the buttons.
    const float Height = 1780;
    const float Life = 100, Size = .8f, Pause = 3;

    // What can be seen on the struck, as the skill table writes it. The rest changes gears and purses.
    static readonly string[] Effects =
    [
        "DMG,,1,Vfx_Hit_Physical,1,0,Physical", "DAMAGEBYMAXHP,,1,Vfx_Hit_Ice,.1,0,Ice", "DAMAGEBYTARGETMAXHP,,1,Vfx_Hit_Electric,.1,0,Electric", "BLAST,,1,Vfx_Hit_Plant,1,0,Plant,3,.5",
        "DMG,,1,Vfx_Hit_Fire,1,0,Fire;AOE,,1,,.5,Circle,3,3", "CASTSKILL,,1,,107520,0", "HEAL,,1,Vfx_Heal,0,.1", "SHIELD,,1,Vfx_Shield,0,.1",
        "POISON,,1,,.2,0,Fire,0,.5,2.5", "POISON,,1,,.2,0,Plant,0,.5,2.5", "POISON,,1,,.2,0,Electric,0,.5,2.5", "POISON,,1,,.2,0,Ice,0,.5,2.5",
        "INSTANTSHIELD,,1,Vfx_Shield,60", "STATBUFF,,1,,1,1,.5,2.5", "STATBUFF,,1,,1,1,-.5,2.5", "STATCONVERT,,1,,1,62,false,.2,false,0",
        "STATBUFF,,1,,56,0,.5,2.5", "STATBUFF,,1,,56,0,-.5,2.5", "SLOW,,1,,-.5,2.5", "STATBUFF,,1,,62,0,.4,2",
        "FREEZE,,1,Vfx_Hit_Electric,2", "DMG,,1,Vfx_Hit_Ice,1,0,Ice;FREEZE,,1,,2", "KNOCKBACK,,1,,.7,4", "CHANGEMODEL,,1,,keeper-121,2",
    ];

    readonly PlayerUnit _hero;
    readonly List<(SimpleSkill Skill, Unit Target)> _pairs = [];

    EffectSheet(PlayerUnit hero) => _hero = hero;

    public static SceneObject Build()
    {
        var hero = PlayerUnit.Build();
        hero.Position = new(-40, 0);
        var flames = BeamLooks.Flames();
        flames.Position = RunLayout.At(60, 1700);
        return new(SceneName)
        {
            Components = [new EffectSheet(hero.Require<PlayerUnit>())],
            Children =
            [
                RunCamera.Build(), new("Pools") { new GameplayPooler() }, new("Texts") { new FloatingTextSpawner() }, hero,
                flames, new Canvas("Controls", 10) { new SeedControls(flames.Require<SyncSeedVFX>()) { Anchor = Anchor.StretchBottom, Height = 110 } },
                new("Ground") { new ShapeRenderer(Painter.Around(0, 0, 1080, 2600), static c => c.DrawColor(Palette.Hex("9DCB7E"))) { SortingLayer = "Background" } },
            ],
        };
    }

    protected override void OnCreate()
    {
        // Has to come before OnStart, which makes monsters and skills around this hero. The number
        // is the one that OnDestroy gives to RemovePlayer.
        Globals.AddPlayer(new(1, _hero, null));
        Globals.GamePhase = GamePhase.Fight;
    }

    protected override void OnStart() => Run(async () =>
    {
        // Fills the grid row by row: index 5 is column 1 of row 1, so it goes to x 405 and y about
        // 540. The 24 entries take up all 4 by 6 places; further ones need more Rows.
        for (var i = 0; i < Effects.Length; i++) Add(Effects[i], new((i % Columns + .5f) * 1080 / Columns, (i / Columns + .82f) * Height / Rows));
        while (true)
        {
            await Frame.Seconds(.5);
            foreach (var (skill, target) in _pairs)
            {
                skill.EffectController.Cancel();
                // Back to 70 percent before each round, so that a heal has room to show and damage
                // doesn't add up from round to round.
                target.health.SetCurrentHp(target.health.MaxHP * .7f);
                skill.EffectController.Execute(target);
            }
            // With the half second above, one round lasts Pause, 3 seconds.
            await Frame.Seconds(Pause - .5);
        }
    });

    protected override void OnDestroy() => Globals.RemovePlayer(1);

    /// <summary>
    /// Each effect row needs at least four fields, since the caption slices from the fifth on:
    /// "FREEZE,,1,,2" reads "FREEZE 2". Rows joined by a semicolon get a line each.
    /// </summary>
    void Add(string effects, Vector2 at)
    {
        var data = Database.AllMonsters[Keeper];
        var monster = data.CreateInstance(Templates.Instantiate(data.ModelPath), Level, _hero.Unit, 1, Life);
        (monster.WorldPosition, monster.Scale) = (RunLayout.At(at.X, at.Y), new(Size));
        monster.Require<EnemyController>().MoveTo = null;
        // The hero is the caster, and the use limits are at their maximum so that the endless
        // rounds don't use the skill up.
        var skill = new SkillData
        {
            Id = 1, ManualCast = true, TargetType = "owner", ProjectileAppearChance = 1, FloatingTextScale = 1, UseLimit = int.MaxValue, UseLimitPerWave = int.MaxValue,
            EffectDatas = RawDataStorage.GetEffectDatas(effects),
        }.CreateSkill(new(_hero.Unit, null, null, HasUpdate: false));
        _pairs.Add((skill, monster.Require<Unit>()));
        // Without tag, chance and effect of the hit.
        var caption = string.Join('\n', effects.Split(';').Select(static row => row.Split(',')).Select(static row => string.Join(' ', [row[0], .. row[4..]])));
        Scenes.Active.Add(new SceneObject("Caption")
        {
            Position = RunLayout.At(at.X, at.Y + 34), Components = [new WorldText(caption, Style.Small with { Size = 21, Color = Palette.Plum }) { SortingLayer = "Effects" }],
        });
    }
}
