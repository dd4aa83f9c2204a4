/*
 * Sets up one hero in an otherwise empty combat scene for tests to work with. The constructor
 * fills the raw data tables, lets the caller change them, registers and opens the scene, and only
 * then builds the hero, enters her as player 1 and switches to the fight phase. Tests add
 * monsters, make skills for the hero and let time pass with Step, which also fails on any error
 * that the game has collected. The player lives in Globals, so an arena has to be disposed before
 * its test ends.
 */
using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>A hero and the monsters that a test needs, on a lane without anything around it.</summary>
sealed class Arena : IDisposable
{
    public const int Mouse = 1, Boss = 2, Baron = 3;
    public const int Claw = 10;

    /// <param name="fill">Changes rows; the mouse has a reach of 1, strikes every second, and walks one unit in a second.</param>
    public Arena(Action<RawDataStorage>? fill = null)
    {
        Game = new(storage =>
        {
            // One row for each number from 0 up to, but not including, StatName.Last. Four stats
            // start at 1 and MaxHealth at 1000; the others start at 0.
            storage.StatRawDatas =
            [
                .. Enumerable.Range(0, (int)StatName.Last).Select(static id => new ExcelStatData { ID = id, Name = $"{id}", Default_value = id is (int)StatName.Attack or (int)StatName.AttackSpeed or (int)StatName.HealingProficiency or (int)StatName.ShieldingProficiency ? 1 : id == (int)StatName.MaxHealth ? 1000 : 0 }),
            ];
            storage.MonsterClassRawDatas = [new() { ID = 1, HP_Scale = 1, Atk_Scale = 1, Atk_Interval_scale = 1, Step_Speed_Modifier = 10 }];
            storage.MonsterLevelRawDatas = [new() { Level = 1, HP = 100, Atk = 10, Atk_interval = 1 }];
            // Mouse and Boss keep behaviour 0, for which there are no rows below; Baron is tied to
            // the three rows with Id 7.
            storage.MonsterRawDatas = [Row(Mouse), Row(Boss, isBoss: true), Row(Baron, behaviour: 7)];
            storage.MonsterBehaviourRawDatas =
            [
                new() { Id = 7, Piority = 1, Condition = "LESSHP", ConditionParams = "0.5", Action = "PHASE", ActionParams = "1", Cooldown = 999 },
                new() { Id = 7, Piority = 2, Condition = "NOT PLAYERINRANGEX", ConditionParams = "2", Action = "MOVETOENEMY", ActiveAnimation = "move" },
                new() { Id = 7, Piority = 3, Action = "CAST", ActionParams = $"{Claw}", Cooldown = 1, SwingTime = .2f, ActiveAnimation = "atk" },
            ];
            // A row for each name in the enum. Only Fire has a Plant value other than 0, and it
            // matters because Row makes its monsters Plant.
            storage.ElementalModRawDatas = [.. Enum.GetNames<Elemental>().Select(static name => new ExcelElementalData { Type = name, Plant = name == nameof(Elemental.Fire) ? .25f : 0 })];
            storage.SkillRawDatas = [new() { ID = Claw, Target_type = "player", Range = "12", EffectDatas = "dmg,,1,,1,0,Physical" }];
            // Comes last, so that a test sees the rows above and can change or replace them.
            fill?.Invoke(storage);
        }, realContent: true);
        Features.Register();
        Scenes.Register("Arena", static () => new SceneObject("Arena"));
        Scenes.Open("Arena");
        Hero = PlayerUnit.Build().Require<PlayerUnit>();
        Scenes.Active.Add(Hero.Object);
        Globals.AddPlayer(new(1, Hero, null));
        Globals.GamePhase = GamePhase.Fight;
        // Her story doesn't protect her here.
        Hero.Unit.health.CanNotBellow1 = false;
    }

    public TestGame Game { get; }
    public PlayerUnit Hero { get; }

    /// <summary>
    /// The number must be the ID of a monster row: one of the constants above, or one that fill has
    /// added.
    /// </summary>
    public EnemyController Add(int monster, float x)
    {
        var model = Templates.Instantiate(Database.AllMonsters[monster].ModelPath);
        var built = Database.AllMonsters[monster].CreateInstance(model, 1, Hero.Unit, 1, 1);
        built.Position = new(x, 0);
        return built.Require<EnemyController>();
    }

    /// <param name="effects">As the skill table writes them.</param>
    public SimpleSkill Skill(string effects) => new SkillData
    {
        Id = 99, ManualCast = true, TargetType = "owner", Range = 9, ProjectileAppearChance = 1, FloatingTextScale = 1, Cooldown = 1, UseLimit = int.MaxValue, UseLimitPerWave = int.MaxValue,
        EffectDatas = [.. effects.Split(';').Select(static row => row.Split(',')).Select(static row => new EffectData(row[0], "", "1", "", row[1..]))],
    }.CreateSkill(new(Hero.Unit, null, null, HasUpdate: false));

    public void Step(double seconds)
    {
        // Time goes in steps of .02 seconds, so Step(1) makes 50. Rounding comes before the cast,
        // which would otherwise cut a quotient just below a whole number.
        Game.Step((int)Math.Round(seconds / .02));
        Assert.Equal("", string.Join("\n", Game.Errors));
    }

    public void Dispose()
    {
        // The same number under which the constructor added the hero.
        Globals.RemovePlayer(1);
        Game.Dispose();
    }

    static ExcelMonsterData Row(int id, bool isBoss = false, int behaviour = 0) => new()
    {
        ID = id, Name = $"{id}", Asset = "keeper-101", Class_ID = 1, Elemental = "Plant", SkillActive_ID = Claw, AttackRangeMin = 1, AttackRangeMax = 1, Scale = 1, StunResistance = .25f, StunResCD = 2, KnockbackResistance = .25f, HasBossBar = isBoss, Behaviour_ID = behaviour,
    };
}
