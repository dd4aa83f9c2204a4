/*
 * Fires single skills at mice that stand still and counts whom they strike. Create builds a skill
 * from a few numbers, Put sets up the mice, and the effect "Tap" notes its targets in _hits.
 * Skills are cast by hand: FindTarget picks the targets, Cast sends the shots, and time passes
 * only when the arena steps. Afterwards the tests compare hits or health, and several also check
 * that no projectile is left flying.
 */
using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>How skills fly and strike: whom each way hits, and that everything that set out comes home once.</summary>
public sealed class ProjectileTests : IDisposable
{
    readonly Arena _arena = new();
    readonly List<IEffectTarget?> _hits = [];

    public ProjectileTests()
    {
        // The factory hands out Taps that write into this instance's list, so it has to be
        // registered again for each test, before Create makes a skill with the default effect.
        EffectFactory.Register("Tap", _ => new Tap(_hits.Add));
        Globals.GameplayScreen = new(-10, -10, 40, 20);
    }

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void Every_way_of_flying_hits_whom_it_should()
    {
        // All within the skill's range of 12, with gaps of 3 between them, so that a small shot
        // meets one at a time and the bomb of size 5 at the first also reaches the second but not
        // the third.
        var mice = Put(4, 7, 10);
        // All three stand on the line. Hits on each, from near to far; a bounce picks its way by chance, so only the sum counts.
        foreach (var (skill, hits) in ((SimpleSkill, int[])[])
                 [
                     (Create("Bullet"), [1, 0, 0]),
                     (Create("Bullet", pierce: 1), [1, 1, 0]),
                     (Create("Bullet", bounce: 2), [3]),
                     (Create("Bullet", spread: 2, type: SpreadType.ToEachTargetNoDuplicate), [2]),
                     (Create("Bullet", bursts: 3), [3, 0, 0]),
                     (Create("Throw"), [1, 0, 0]),
                     (Create("Bomb", size: 5), [1, 1, 0]),
                     (Create("Bomb", size: 1, bounce: 2, duration: 5), [3]),
                     (Create("Meteor", size: 1), [1, 0, 0]),
                     (Create("Beam"), [1, 0, 0]),
                     (Create("Beam", bounce: 9), [1, 1, 1]),
                     (Create("Empty"), [1, 0, 0]),
                     (Create("Self"), [1, 0, 0]),
                     (Create("Laser", colliderType: "Box", size: 30, duration: .1f), [1, 1, 1]),
                     (Create("Flamethrower", colliderType: "Box", size: 10, duration: .1f), [1, 0, 0]),
                     (Create("Orbit", pierce: 99, radius: 4, duration: .9f), [1, 0, 0]),
                     (Create("Follow", pierce: 2, duration: 5), [3]),
                 ])
        {
            // The list is shared by all the cases, so the hits of the last one must go before the
            // next cast.
            _hits.Clear();
            var style = skill.Data.ProjectileBehaviour;
            skill.FindTarget();
            skill.Cast();
            _arena.Step(6);
            var counts = mice.Select(mouse => _hits.Count(hit => hit == mouse.Unit)).ToArray();
            // An array of one number is the sum over the mice, and a longer one is compared mouse
            // by mouse. [3] for the bouncing bullet accepts 1 1 1 as well as 2 1 0.
            if (hits.Length == 1) Assert.True(hits[0] == counts.Sum(), $"{style}, {skill.Data.Bounce} bounces: {string.Join(" ", counts)}");
            else Assert.True(hits.SequenceEqual(counts), $"{style}, {skill.Data.Bounce} bounces: {string.Join(" ", counts)}");
            Assert.Equal(0, skill.GetActiveProjectileCount());
            // The skill goes before the next case, and the short step lets the removal take
            // effect, so that nothing of it can add to the next count.
            skill.Object.Destroy();
            _arena.Step(.1);
        }
    }

    /// <summary>Ends come from everywhere at once: hits, lifetimes, cancelled skills, fights that are over, muzzles that go.</summary>
    [Fact]
    public void Whatever_ends_a_flight_it_comes_home_once()
    {
        Put(4, 5, 6);
        // A fixed seed gives the same steps and interruptions in each run, so a failure can be
        // repeated.
        var random = new Random(5);
        foreach (var style in (string[])["Bullet", "Follow", "Orbit", "Bomb", "Throw", "Boomerang", "Self", "PlayerHeal", "Empty", "Point", "Beam", "Laser", "Flamethrower"])
        {
            var muzzle = new SceneObject("Muzzle");
            Scenes.Active.Add(muzzle);
            var skill = Create(style, bounce: 1, bursts: 2, duration: .5f);
            skill.Shooter.Options.Muzzle = muzzle;
            // Counted once the muzzle and the skill exist, so that what is there beyond this
            // number at the end can only be something left behind by the shots.
            var before = Scenes.Active.Root.Children.Count;
            for (var i = 0; i < 60; i++)
            {
                skill.FindTarget();
                skill.Cast();
                _arena.Step(.02 * random.Next(1, 12));
                // Values 3 to 7 match no case, so five times in eight the shots fly on
                // undisturbed. The step before lasts .02 to .22, less than the flight's .5, so
                // interruptions often meet shots in the air.
                switch (random.Next(8))
                {
                    case 0: skill.Cancel(); break;
                    case 1: muzzle.Active = false; muzzle.Active = true; break;
                    case 2:
                        Globals.GamePhase = GamePhase.Prepare;
                        _arena.Step(.02);
                        Globals.GamePhase = GamePhase.Fight;
                        break;
                }
                Assert.True(skill.GetActiveProjectileCount() <= 40, $"{style}: {skill.GetActiveProjectileCount()} fly");
            }
            // Far longer than a duration of .5 with its second burst, so whatever still flies now
            // would never have come home.
            _arena.Step(6);
            // Those that wait are in no scene; whatever is left there is lost.
            Assert.Equal((style, 0, before), (style, skill.GetActiveProjectileCount(), Scenes.Active.Root.Children.Count));
            skill.Object.Destroy();
            muzzle.Destroy();
            _arena.Step(.1);
        }
    }

    /// <summary>
    /// Only hits on walls are counted, not those on the mouse. A shot that ignores walls scores 0,
    /// one that ends there exactly 1, and one that comes back at least 2 and at most 6.
    /// </summary>
    [Theory]
    [InlineData(true, false, 0, 0)]
    [InlineData(false, false, 1, 1)]
    [InlineData(false, true, 2, 6)]
    public void A_shot_that_misses_flies_through_the_edge_ends_there_or_comes_back(bool ignores, bool bounces, int least, int most)
    {
        Put(4);
        Scenes.Active.Add(Wall.Build(-1));
        Scenes.Active.Add(Wall.Build(1));
        var skill = Create("Bullet", pierce: 6, bounce: bounces ? 1 : 0, ignoreWall: ignores, wallBounce: bounces);
        skill.FindTarget();
        skill.Cast();
        _arena.Step(6);
        Assert.InRange(_hits.Count(static hit => hit is Wall), least, most);
        Assert.Equal(0, skill.GetActiveProjectileCount());
    }

    [Fact]
    public void A_swing_strikes_everybody_in_its_arc_once_and_a_stab_all_on_its_line()
    {
        var mice = Put(3, 3.5f, 9);
        var weapon = Templates.Instantiate(OrbitingGear.Template);
        weapon.Position = new(1, 1);
        Scenes.Active.Add(weapon);
        // The hero's range decides how far the weapon goes: the stab has to get to the mouse at 9,
        // which the slash with its own radii must leave out.
        _arena.Hero.StatHolder.Get(StatName.Range).BaseValue = 9;
        foreach (var (style, hits) in ((string, int[])[])[("MeleeSlash", [1, 1, 0]), ("MeleeThrust", [1, 1, 1])])
        {
            var skill = Create(style, size: .6f);
            skill.Shooter.Options.Muzzle = weapon;
            // The second round shows that the first left nothing behind: neither a weapon out of
            // place nor a mouse that is remembered as struck.
            for (var round = 1; round <= 2; round++)
            {
                _hits.Clear();
                skill.FindTarget();
                skill.Cast();
                Assert.True(skill.InAnimation());
                _arena.Step(2);
                Assert.False(skill.InAnimation());
                Assert.True(hits.SequenceEqual(mice.Select(mouse => _hits.Count(hit => hit == mouse.Unit))), $"{style} {round}: {string.Join(" ", mice.Select(mouse => _hits.Count(hit => hit == mouse.Unit)))}");
                Assert.Equal(0, Vector2.Distance(new(1, 1), weapon.WorldPosition), .001f);
            }
            // Stopped half-way it is back in its place, and harmless.
            skill.Cast();
            _arena.Step(.3);
            // Switching the weapon off is what breaks the swing, and it must put the weapon back
            // from wherever the .3 had taken it.
            weapon.Active = false;
            weapon.Active = true;
            Assert.Equal(0, Vector2.Distance(new(1, 1), weapon.WorldPosition), .001f);
            skill.Object.Destroy();
            _arena.Step(.1);
        }
    }

    [Fact]
    public void Damage_on_its_way_is_booked_until_it_arrives_or_never_will()
    {
        var mouse = Put(5)[0];
        _arena.Hero.StatHolder.Get(StatName.Attack).BaseValue = 10;
        var skill = Create("Bullet", effects: [new("DMG", "", "1", "", ["2", "0", "Physical"])]);
        skill.FindTarget();
        skill.Cast();
        // An attack of 10 times the effect's 2 makes 20. The real health stays at 100 while the
        // shot flies, and the simulated one is already at 80.
        Assert.Equal((100, 80), (mouse.Unit.health.CurrentHP, mouse.Unit.health.GetSimulationHp()));
        skill.Cancel();
        // Cancelling gives the booked 20 back. Without that the second cast would end at a
        // simulated 60 instead of 80.
        Assert.Equal(100, mouse.Unit.health.GetSimulationHp());
        skill.Cast();
        _arena.Step(1);
        Assert.Equal((80, 80), (mouse.Unit.health.CurrentHP, mouse.Unit.health.GetSimulationHp()));
    }

    [Fact]
    public void A_blast_begins_at_whom_the_shot_meets_wherever_it_was_aimed()
    {
        var mouse = Put(8)[0];
        _arena.Hero.StatHolder.Get(StatName.Attack).BaseValue = 10;
        var skill = Create("Bullet", effects: [new("BLAST", "", "1", "", ["1", "0", "Physical", "2", ".5"])]);
        skill.FindTarget();
        skill.Cast();
        // Put down after the cast, so the skill can't have aimed at them; they only stand in the
        // way of the shot meant for the mouse at 8.
        var mice = Put(4, 5);
        _arena.Step(3);
        // The mouse at 4 is met first and loses 10, its neighbour at 5 loses half of that, and the
        // one that was aimed at is out of the blast and keeps its 100.
        Assert.Equal([90, 95, 100], new[] { mice[0], mice[1], mouse }.Select(static one => one.Unit.health.CurrentHP));
    }

    [Fact]
    public void Who_goes_before_the_throw_is_aimed_at_where_they_were()
    {
        var mice = Put(4, 4.5f);
        var skill = Create("Bomb", size: 2);
        skill.FindTarget();
        skill.Cast();
        skill.Cancel();
        mice[0].Object.Destroy();
        // Cancel has dropped the shot from Cast, so the one hit comes from this call. It gets a
        // copy of the targets, the destroyed mouse among them, and the bomb lands at 4, near
        // enough to strike the one at 4.5.
        skill.Execute([.. skill.Targets]);
        _arena.Step(3);
        Assert.Equal([mice[1].Unit], _hits);
    }

    /// <summary>
    /// The limits on uses are at their maximum because a test may cast one skill sixty times. A
    /// bounce count is spent on monsters unless wallBounce is set, so the two ways never mix. size
    /// is only the collider's first measure, the second stays at .3.
    /// </summary>
    SimpleSkill Create(string style, int pierce = 0, int bounce = 0, int spread = 1, SpreadType type = SpreadType.UseMainProjectile, int bursts = 1, float size = .3f, string colliderType = "circle", float radius = 2, float duration = 2, EffectData[]? effects = null, bool ignoreWall = false, bool wallBounce = false) => new SkillData
    {
        Id = 99, ManualCast = true, TargetType = "enemy.nearest", Range = 12, ProjectileAppearChance = 1, UseLimit = int.MaxValue, UseLimitPerWave = int.MaxValue, ScreenShakeOnHit = -1, EffectDatas = effects ?? [new("Tap", "", "1", "", [])],
        ProjectileBehaviour = style, ProjectileStartPositionType = ProjectilePositionAnchor.Muzzle, ProjectileStartRotationType = ProjectileAngleAnchor.TowardTarget,
        ProjectileColliderType = colliderType, ProjectileColliderSize = new(size, .3f), ProjectileDuration = duration, ProjectileFlyRadius = radius, ProjectileMaxRange = 5, StopTime = .2f,
        Pierce = pierce, Bounce = bounce, MonsterBounce = bounce > 0 && !wallBounce, IgnoreHitWall = ignoreWall, WallBounce = wallBounce, SpreadProjectileNumber = spread, SpreadType = type, ConsecutiveProjectileNumber = bursts, ConsecutiveInterval = .2f,
        MeleeSlashRadiusUp = 1.5f, MeleeSlashRadiusDown = 1.2f, ProjectileSpeedScale = 1, ProjectileImpactVfxPositionType = VfxPosition.Target,
    }.CreateSkill(new(_arena.Hero.Unit, null, null, HasUpdate: false));

    EnemyController[] Put(params float[] places) => [.. places.Select(x =>
    {
        var mouse = _arena.Add(Arena.Mouse, x);
        // With its controller off a mouse stays where it was put, which the expected hits rely on;
        // it can still be struck and lose health.
        mouse.Enabled = false;
        return mouse;
    })];

    sealed class Tap(Action<IEffectTarget?> hit) : IEffect
    {
        public float Intensity { get; set; } = 1;
        public void Execute(IEffectTarget? target) => hit(target);
    }
}
