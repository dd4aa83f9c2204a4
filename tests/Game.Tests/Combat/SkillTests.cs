using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>When skills are cast, on whom, and what ends them.</summary>
public sealed class SkillTests : IDisposable
{
    static readonly SkillData Manual = new()
    {
        Id = 7, ManualCast = true, Cooldown = 2, MinCooldown = .5f, TargetType = "owner", UseLimit = 9, UseLimitPerWave = 9, ProjectileAppearChance = 1,
        EffectDatas = [new("TAP", "Buff", "", "", [])],
    };

    readonly TestEngine _game = new();
    readonly PlayerUnit _hero = new();
    readonly List<IEffectTarget?> _hits = [];

    public SkillTests()
    {
        TriggerFeature.Register();
        EffectFactory.Register("Tap", _ => new Tap(_hits));
        Scenes.Register("Fight", static () => new SceneObject("Fight"));
        Scenes.Open("Fight");
        Scenes.Active.Add(new SceneObject("Hero") { _hero, new Unit(), new SimpleStatHolder { InitList = [new(StatName.AttackSpeed, 1)] } });
        Globals.AddPlayer(new(1, _hero, null));
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_manual_skill_waits_until_it_is_asked_and_ready()
    {
        var skill = Create(Manual);
        _game.Step(10);
        Assert.Empty(_hits);
        skill.DoActivateOrCast();
        skill.DoActivateOrCast();
        Assert.Equal([_hero.Unit], _hits);
        _game.Step(99);
        Assert.False(skill.CooldownReady);
        _game.Step(2);
        skill.DoActivateOrCast();
        Assert.Equal(2, _hits.Count);
        skill.GetLimitCount(out var wave, out var wholeMap);
        Assert.Equal((7, 7), (wave, wholeMap));
    }

    SimpleSkill Create(SkillData data) => data.CreateSkill(new(_hero.Unit, null, null, HasUpdate: true));

    sealed class Tap(List<IEffectTarget?> hits) : IEffect
    {
        public float Intensity { get; set; } = 1;
        public void Execute(IEffectTarget? target) => hits.Add(target);
    }
}
