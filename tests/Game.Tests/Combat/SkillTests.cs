using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>When skills are cast, on whom, and what ends them.</summary>
public sealed class SkillTests : IDisposable
{
    readonly TestEngine _game = new();
    readonly PlayerUnit _hero = new();
    readonly List<(double Time, IEffectTarget? Target)> _hits = [];

    public SkillTests()
    {
        TriggerFeature.Register();
        EffectFactory.Register("Tap", _ => new Tap(target => _hits.Add((Time.Now, target))));
        Scenes.Register("Fight", static () => new SceneObject("Fight"));
        Scenes.Open("Fight");
        Scenes.Active.Add(new SceneObject("Hero") { _hero, new Unit(), new SimpleStatHolder { InitList = [new(StatName.AttackSpeed, 1)] } });
        Globals.AddPlayer(new(1, _hero, null));
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_manual_skill_waits_until_it_is_asked_and_ready()
    {
        var skill = Create(Row(1));
        _game.Step(10);
        Assert.Empty(_hits);
        skill.DoActivateOrCast();
        skill.DoActivateOrCast();
        Assert.Equal(_hero.Unit, Assert.Single(_hits).Target);
        _game.Step(99);
        Assert.False(skill.CooldownReady);
        _game.Step(2);
        skill.DoActivateOrCast();
        Assert.Equal(2, _hits.Count);
        skill.GetLimitCount(out var wave, out var wholeMap);
        Assert.Equal((0, 7), (wave, wholeMap));

        _game.Step(101);
        skill.DoActivateOrCast();
        Assert.Equal(2, _hits.Count);
        PlayerActionEvent.Trigger(PlayerActionEventType.StartWave);
        skill.DoActivateOrCast();
        Assert.Equal(3, _hits.Count);
    }

    [Fact]
    public void A_cast_takes_its_time_and_ends_with_its_skill()
    {
        var skill = Create(Row(1, castingTime: .5f));
        skill.FindTarget();
        skill.Cast();
        _game.Step(24);
        Assert.True(skill.InCastingTime);
        Assert.Empty(_hits);
        _game.Step(2);
        Assert.False(skill.InCastingTime);
        Assert.Single(_hits);

        foreach (var end in (Action[])[skill.Cancel, skill.Deactive])
        {
            skill.Active();
            skill.FindTarget();
            skill.Cast();
            _game.Step(5);
            end();
            Assert.False(skill.InCastingTime);
            skill.Active();
            _game.Step(50);
            Assert.Single(_hits);
        }
    }

    [Fact]
    public void An_ultimate_stops_the_world_and_always_lets_it_go_on()
    {
        var skill = Create(Row(1, castingTime: .6f, freezes: true));
        skill.FindTarget();
        skill.Cast();
        _game.Step(25);
        var stood = Time.Now;
        _game.Step(3);
        Assert.Equal(stood, Time.Now);
        Assert.Empty(_hits);
        _game.Step(10);
        Assert.Single(_hits);
        Assert.Equal(1, Time.Scale);

        skill.FindTarget();
        skill.Cast();
        _game.Step(25);
        Assert.Equal(0, Time.Scale);
        skill.Object.Destroy();
        _game.Step(2);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Live_skills_follow_a_chain_of_swaps()
    {
        var (a, b, c) = (Row(1), Row(2), Row(3));
        var swaps = Globals.GetPlayer(1)!.SkillSwap;
        var live = Create(a);
        swaps.AddSwap(a, b);
        Assert.Equal(b, live.Data);
        swaps.AddSwap(a, c); // the first stays
        Assert.Equal(b, live.Data);
        swaps.AddSwap(b, c);
        Assert.Equal([c, c, c], new[] { a, b, c }.Select(swaps.GetFinal));
        Assert.Equal([c, c, c], new[] { live, Create(a), Create(b) }.Select(static skill => skill.Data));
    }

    [Fact]
    public void A_wave_ends_what_it_began()
    {
        var undone = 0;
        EffectFactory.Register("Tap", _ => new Tap(target => _hits.Add((Time.Now, target))) { Undone = () => undone++ });
        Create(Row(1, trigger: "StartWave"));
        Create(Row(2, trigger: "StartWave", keeps: true));
        PlayerActionEvent.Trigger(PlayerActionEventType.StartWave);
        Assert.Equal((2, 0), (_hits.Count, undone));
        PlayerActionEvent.Trigger(PlayerActionEventType.EndWave);
        Assert.Equal((2, 1), (_hits.Count, undone));
    }

    SimpleSkill Create(SkillData data) => data.CreateSkill(new(_hero.Unit, null, null, HasUpdate: true));

    static SkillData Row(int id, float castingTime = 0, bool freezes = false, string trigger = "", bool keeps = false) => new()
    {
        Id = id, ManualCast = true, Cooldown = 2, MinCooldown = .5f, TargetType = "owner", Range = 9, UseLimit = 9, UseLimitPerWave = 2, ProjectileAppearChance = 1,
        CastingTime = castingTime, FreezeTimeOnCast = freezes, ComponentData = trigger, PassiveOptions = new([trigger.ToLowerInvariant()]), KeepEffectNextWave = keeps,
        EffectDatas = [new("TAP", "Buff", "", "", [])],
    };

    sealed class Tap(Action<IEffectTarget?> hit) : IEffect, IEffectCancelable
    {
        public float Intensity { get; set; } = 1;
        public Action? Undone { get; init; }

        public void Execute(IEffectTarget? target) => hit(target);
        public void Cancel() => Undone?.Invoke();
    }
}
