/*
 * Runs single skills in a small test scene and counts whom their effect reaches. The constructor
 * puts a hero at 0 in the fight phase and registers the effect "Tap", which adds each target to
 * _hits; Put() adds further units, Row() describes a skill and Create() gives it to the hero. Time
 * passes only through _game.Step(), so the tests can count casts exactly, at .02 seconds a step
 * unless another frame is given. Some tests register "Tap" anew before they create their skills,
 * to watch something else.
 */
using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>When skills are cast, on whom, and what ends them.</summary>
public sealed class SkillTests : IDisposable
{
    readonly TestGame _game = new();
    readonly PlayerUnit _hero = new();
    readonly List<IEffectTarget?> _hits = [];

    public SkillTests()
    {
        TriggerFeature.Register();
        EffectFactory.Register("Tap", _ => new Tap(_hits.Add));
        Scenes.Register("Fight", static () => new SceneObject("Fight"));
        Scenes.Open("Fight");
        Put(Team.TeamA, 0).Object.Add(_hero);
        Globals.AddPlayer(new(1, _hero, null));
        Globals.GamePhase = GamePhase.Fight;
        _game.Step();
        _hero.Unit.health.SetCurrentHp(100);
    }

    public void Dispose()
    {
        // Globals is static and outlives the test, so the player must be taken out again.
        Globals.RemovePlayer(1);
        _game.Dispose();
        // Checked after the game is disposed, so that errors raised while closing count, too.
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_manual_skill_waits_until_it_is_asked_and_ready()
    {
        var skill = Create(Row(1, "owner"));
        _game.Step(10);
        Assert.Empty(_hits);
        skill.DoActivateOrCast();
        skill.DoActivateOrCast();
        Assert.Equal(_hero.Unit, Assert.Single(_hits));
        _game.Step(99);
        // 99 steps are 1.98 seconds, just short of the cooldown of 2; two more complete it.
        Assert.False(skill.CooldownReady);
        _game.Step(2);
        skill.DoActivateOrCast();
        Assert.Equal(2, _hits.Count);

        // Only the next wave lifts the limit of this one.
        _game.Step(101);
        skill.DoActivateOrCast();
        Assert.Equal(2, _hits.Count);
        PlayerActionEvent.Trigger(PlayerActionEventType.StartWave);
        skill.DoActivateOrCast();
        skill.GetLimitCount(out var wave, out var wholeMap);
        // The one cast in the new wave leaves 1 of its 2, while the map's 99 have gone down by all
        // three casts to 96.
        Assert.Equal((3, 1, 96), (_hits.Count, wave, wholeMap));
    }

    [Fact]
    public void An_automatic_skill_keeps_its_rhythm_at_every_frame_rate()
    {
        Put(Team.TeamB, 3);
        var attackSpeed = _hero.Unit.StatHolder.Get(StatName.AttackSpeed);
        // A cast every 2 seconds at speed 1, and never more often than every half second.
        foreach (var (speed, frame, expected) in ((float, double, int)[])[(1, .02, 10), (3, 1 / 144.0, 30), (3, .05, 30), (8, .02, 40)])
        {
            attackSpeed.BaseValue = speed;
            _hits.Clear();
            var skill = Create(Row(1, "enemy.nearest", manual: false, perWave: 99));
            _game.Step((int)Math.Round(20 / frame) - 1, frame);
            // The cooldown of 2 seconds is divided by the speed: at 3 it is 2/3 of a second, so 30
            // casts in 20 seconds. At 8 it would be .25, but MinCooldown holds it at .5, so 40.
            Assert.InRange(_hits.Count, expected - 1, expected + 1);
            Globals.GamePhase = GamePhase.Prepare;
            var casts = _hits.Count;
            _game.Step(200);
            Assert.Equal(casts, _hits.Count);
            Globals.GamePhase = GamePhase.Fight;
            // Otherwise this skill would go on casting into the next row's count.
            skill.Object.Destroy();
        }
    }

    [Fact]
    public void An_attack_needs_somebody_alive_in_reach()
    {
        var monster = Put(Team.TeamB, 10);
        Create(Row(1, "enemy.nearest", manual: false));
        _game.Step(200);
        Assert.Empty(_hits);
        monster.Object.X = 5;
        // The reach is 8. The skill has stood ready all the while, so the hit must come at once
        // and not after another cooldown.
        _game.Step(2);
        Assert.Equal(monster, Assert.Single(_hits));
        monster.health.TakeDamage(new() { Damage = 1000 });
        _game.Step(200);
        Assert.Single(_hits);
    }

    [Fact]
    public void Looking_for_targets_and_casting_costs_no_memory()
    {
        // One shared effect that records nothing, since creating effects or filling _hits would
        // itself take memory.
        var tap = new Tap(static _ => { });
        EffectFactory.Register("Tap", _ => tap);
        for (var i = 0; i < 20; i++) Put(Team.TeamB, 2 + .1f * i);
        var skill = Create(Row(1, "enemy.nearest", manual: false, perWave: 99));
        // Lets the first casts go by, so that what is set up only once is not measured.
        _game.Step(300);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 500; i++) _game.Running.Engine.Step(.02);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 5000);
        skill.GetLimitCount(out var left, out _);
        // 300 + 500 steps are 16 seconds, which makes 8 casts; this proves that the skill was
        // really at work while memory was measured.
        Assert.Equal(99 - 8, left);
    }

    [Fact]
    public void The_best_targets_come_first()
    {
        var units = new[] { 7f, 4, 5, 9 }.Select(x => Put(Team.TeamB, x)).ToArray();
        _game.Step();
        // Set only after a step, because FillAtStart fills the health when the unit starts.
        for (var i = 0; i < 4; i++) units[i].health.SetCurrentHp(40 - 10 * i);
        foreach (var (method, expected, seen) in ((FilterMethod, int[], int[])[])
                 [
                     (FilterMethod.Default, [0, 1], [0, 1, 2, 3]), (FilterMethod.Nearest, [1, 2], [1, 2, 0, 3]), (FilterMethod.Farthest, [0, 2], [3, 0, 2, 1]),
                     (FilterMethod.LowestHp, [2, 1], [3, 2, 1, 0]), (FilterMethod.HighestHp, [0, 1], [0, 1, 2, 3]),
                 ])
        {
            List<IEffectTarget> attacked = [], observed = [];
            // Attacks at most 2 within 8 and observes all within 9. The unit at 9 is therefore
            // seen but not attacked: Farthest sees 3, 0, 2, 1 and attacks 0 and 2.
            new GearAttackerFilter(_hero.Unit, Layers.MonstersMask, method).Find(2, 8, 9, attacked, observed);
            Assert.Equal(expected, attacked.Select(target => Array.IndexOf(units, target)));
            Assert.Equal(seen, observed.Select(target => Array.IndexOf(units, target)));
        }
    }

    [Fact]
    public void A_cast_takes_its_time_and_ends_with_its_skill()
    {
        var skill = Create(Row(1, "owner", castingTime: .5f));
        Cast(skill);
        // Half a second is 25 steps: after 24 the cast is still going on, and the effect comes
        // only at its end.
        _game.Step(24);
        Assert.True(skill.InCastingTime);
        Assert.Empty(_hits);
        _game.Step(2);
        Assert.False(skill.InCastingTime);
        Assert.Single(_hits);

        foreach (var end in (Action[])[skill.Cancel, skill.Deactive])
        {
            Cast(skill);
            _game.Step(5);
            end();
            Assert.False(skill.InCastingTime);
            skill.Active();
            // Long enough for the broken-off cast to have ended, had it merely been put on hold.
            _game.Step(50);
            Assert.Single(_hits);
        }
    }

    [Fact]
    public void An_ultimate_stops_the_world_and_always_lets_it_go_on()
    {
        var skill = Create(Row(1, "owner", castingTime: .6f, freezes: true));
        Cast(skill);
        _game.Step(25);
        var stood = Time.Now;
        // The cast has to run on while Time.Now stands still; timed by the stopped clock it would
        // never end, nor would the standstill.
        _game.Step(3);
        Assert.Equal(stood, Time.Now);
        Assert.Empty(_hits);
        _game.Step(10);
        Assert.Single(_hits);
        Assert.Equal(1, Time.Scale);

        Cast(skill);
        _game.Step(25);
        Assert.Equal(0, Time.Scale);
        // Nobody is left to finish the cast, so its removal has to set the time going again.
        skill.Object.Destroy();
        _game.Step(2);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Live_skills_follow_a_chain_of_swaps()
    {
        var (a, b, c) = (Row(1, "owner"), Row(2, "owner"), Row(3, "owner"));
        var swaps = Globals.GetPlayer(1)!.SkillSwap;
        var live = Create(a);
        swaps.AddSwap(a, b);
        Assert.Equal(b, live.Data);
        swaps.AddSwap(a, c); // the first stays
        Assert.Equal(b, live.Data);
        var d = Row(4, "owner");
        swaps.AddSwap(d, a); // nor does it matter who else turns into it
        Assert.Equal(b, live.Data);
        swaps.AddSwap(b, c);
        // From a the way leads over b to c, for skills already live as well as for new ones.
        Assert.Equal([c, c, c], new[] { a, b, c }.Select(swaps.GetFinal));
        Assert.Equal([c, c, c], new[] { live, Create(a), Create(b) }.Select(static skill => skill.Data));
    }

    [Fact]
    public void A_wave_ends_what_it_began()
    {
        var undone = 0;
        EffectFactory.Register("Tap", _ => new Tap(_hits.Add) { Undone = () => undone++ });
        Create(Row(1, "owner", trigger: "StartWave"));
        Create(Row(2, "owner", trigger: "StartWave", keeps: true));
        PlayerActionEvent.Trigger(PlayerActionEventType.StartWave);
        Assert.Equal((2, 0), (_hits.Count, undone));
        PlayerActionEvent.Trigger(PlayerActionEventType.EndWave);
        // Only the first skill's effect is undone; KeepEffectNextWave spares the second.
        Assert.Equal((2, 1), (_hits.Count, undone));
    }

    [Fact]
    public void A_skill_never_follows_its_own_effects()
    {
        var health = _hero.Unit.health;
        EffectFactory.Register("Tap", param => new Tap(target =>
        {
            _hits.Add(target);
            // The damage names the effect's own source, by which a skill can tell its own blow
            // from another's; both reach it through the same TakeDamage().
            health.TakeDamage(new() { Damage = 1, Source = param.EffectSource });
        }));
        Create(Row(1, "owner", trigger: "losthp"));
        Create(Row(2, "owner", trigger: "losthp"));
        health.TakeDamage(new() { Damage = 1 });
        // Each answers the blow; the first that does so is answered by the other.
        Assert.Equal(2, _hits.Count);
    }

    [Fact]
    public void A_skill_for_the_weak_is_on_while_they_are()
    {
        var skill = Create(Row(1, "owner", manual: false, trigger: "whilecurrenthppercent;lesser;0.5"));
        var health = _hero.Unit.health;
        _hero.Unit.StatHolder.Get(StatName.MaxHealth).BaseValue = 100;
        // With a maximum of 100, a health of 50 is exactly .5 and so not lesser: the skill comes
        // on only below that, and goes off again above it.
        foreach (var (hp, isOn) in ((float, bool)[])[(50, false), (49, true), (80, false), (10, true)])
        {
            health.SetCurrentHp(hp);
            _game.Step(3);
            Assert.Equal(isOn, skill.Object.Active);
        }
    }

    static Unit Put(Team team, float x)
    {
        var unit = new Unit { team = team };
        Scenes.Active.Add(new SceneObject("Unit")
        {
            X = x,
            Components = [new SimpleStatHolder { InitList = [new(StatName.AttackSpeed, 1), new(StatName.MaxHealth, 100)] }, new Health { FillAtStart = true }, unit],
        });
        return unit;
    }

    SimpleSkill Create(SkillData data) => data.CreateSkill(new(_hero.Unit, null, null, HasUpdate: true));

    /// <summary>
    /// Picks the target and casts directly instead of through DoActivateOrCast(), so the cooldown
    /// does not hold it back: the ultimate is cast again after 38 steps, less than a second.
    /// </summary>
    static void Cast(SimpleSkill skill)
    {
        skill.FindTarget();
        skill.Cast();
    }

    /// <summary>
    /// Unless told otherwise a skill is manual, reaches 8 far and may be used twice a wave and 99
    /// times a map. The trigger is passed on twice, as it is and in lower case split at the
    /// semicolons, so "StartWave" arrives as "startwave" in PassiveOptions.
    /// </summary>
    static SkillData Row(int id, string target, bool manual = true, int perWave = 2, float castingTime = 0, bool freezes = false, string trigger = "", bool keeps = false) => new()
    {
        Id = id, ManualCast = manual, Cooldown = 2, MinCooldown = .5f, TargetType = target, Range = 8, UseLimit = 99, UseLimitPerWave = perWave, ProjectileAppearChance = 1,
        CastingTime = castingTime, FreezeTimeOnCast = freezes, ComponentData = trigger, PassiveOptions = new(trigger.ToLowerInvariant().Split(';')), KeepEffectNextWave = keeps,
        EffectDatas = [new("TAP", "Buff", "", "", [])],
    };

    /// <summary>
    /// Hands each target to the callback, and on Cancel() runs Undone if one was given, which makes
    /// the end of an effect countable.
    /// </summary>
    sealed class Tap(Action<IEffectTarget?> hit) : IEffect, IEffectCancelable
    {
        public float Intensity { get; set; } = 1;
        public Action? Undone { get; init; }

        public void Execute(IEffectTarget? target) => hit(target);
        public void Cancel() => Undone?.Invoke();
    }
}
