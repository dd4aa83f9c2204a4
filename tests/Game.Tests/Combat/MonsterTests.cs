/*
 * Follows monsters through arrival, walking, striking, frost, pushes and death, mostly in an Arena
 * with a hero and monsters added at a distance. The tests advance time with Step and read
 * positions and life, so their numbers depend on walking speed and the rhythm of blows. Some
 * change the monster data through the Arena's constructor. The last test uses a GearFight instead,
 * to go through the bosses of the database.
 */
using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>What a monster does from its arrival to its end.</summary>
public sealed class MonsterTests
{
    [Fact]
    public void A_monster_walks_strikes_and_falls()
    {
        using var arena = new Arena();
        var killed = 0;
        MonsterKilledEvent.Triggered += _ => killed++;
        var (hero, mouse) = (arena.Hero.Unit.health, arena.Add(Arena.Mouse, 4));
        Assert.Equal(100, mouse.Unit.health.CurrentHP);
        // From 4 to 2 in two seconds: the mouse walks about one unit a second.
        arena.Step(2.02);
        Assert.Equal(2, mouse.Object.X, .05f);
        Assert.Equal(1000, hero.CurrentHP);
        // At its reach it strikes at once, then every second and the time that a blow takes.
        arena.Step(1.4);
        // It has stopped at a distance of 1, and the first blow has taken 10.
        Assert.Equal((990, 1f), (hero.CurrentHP, MathF.Round(mouse.Object.X, 1)));
        arena.Step(1.5);
        Assert.Equal(980, hero.CurrentHP);

        mouse.Unit.health.TakeDamage(new() { Damage = 200 });
        // The kill is told and the team list emptied at once, while the object itself is gone only
        // some time later.
        Assert.Equal((1, 0), (killed, ListUnits.GetByTeam(Team.TeamB).Units.Count));
        arena.Step(2);
        Assert.False(mouse.Exists());
        Assert.Equal(980, hero.CurrentHP);
    }

    [Fact]
    public void A_crowd_finds_room_and_strikes_as_if_it_stood_on_one_spot()
    {
        // Both fights must leave the hero the same life, so making room may change where the mice
        // stand but not what they do.
        Assert.Equal(Fight(hasRoom: false), Fight(hasRoom: true));

        static float Fight(bool hasRoom)
        {
            using var arena = new Arena();
            if (hasRoom) Scenes.Active.Add(new SceneObject("Room") { new ElbowRoom() });
            EnemyController[] mice = [.. Enumerable.Range(0, 8).Select(_ => arena.Add(Arena.Mouse, 4))];
            var boss = arena.Add(Arena.Boss, 4);
            arena.Step(8);
            // Without ElbowRoom they may share one spot, so distances are checked only in the
            // other fight.
            if (!hasRoom) return arena.Hero.Unit.health.CurrentHP;
            Assert.Equal(0, boss.Object.Y);
            foreach (var mouse in mice)
                Assert.All(mice.Append(boss).Where(other => other != mouse), other => Assert.True(Vector2.Distance(other.Object.Position, mouse.Object.Position) > .7f));
            return arena.Hero.Unit.health.CurrentHP;
        }
    }

    [Fact]
    public void Who_strikes_from_afar_comes_within_reach_of_short_gears()
    {
        // The reach is changed in the storage that the arena is built from, before the mouse is
        // made.
        using var arena = new Arena(static storage => storage.MonsterRawDatas![0].AttackRangeMin = storage.MonsterRawDatas[0].AttackRangeMax = 6);
        var mouse = arena.Add(Arena.Mouse, 6);
        // At 6 it is within its own reach and doesn't walk at first; later it must come closer, to
        // about 4.
        arena.Step(.4);
        Assert.Equal(6, mouse.Object.X);
        arena.Step(25);
        Assert.Equal(4, mouse.Object.X, .1f);
    }

    [Fact]
    public void Frost_holds_a_blow_in_the_air_and_a_push_undoes_it()
    {
        using var arena = new Arena();
        var (hero, mouse) = (arena.Hero.Unit.health, arena.Add(Arena.Mouse, 1));
        arena.Step(.2);
        var frost = mouse.Object.Require<IFreezeable>();
        // Of 4 seconds a quarter is resisted, which leaves 3: still frozen after 2.9, free after
        // 3.3. The blow begun before the frost lands only then.
        frost.Freeze(this, 4);
        // A quarter is resisted, and the next one is refused for a while.
        Assert.False(frost.CanBeFrozen);
        arena.Step(2.9);
        Assert.Equal((true, 1000), (frost.IsFrozen, hero.CurrentHP));
        arena.Step(.4);
        Assert.Equal((false, 990), (frost.IsFrozen, hero.CurrentHP));

        while (!mouse.Unit.Model!.IsAttacking()) arena.Step(.02);
        arena.Skill("knockback,2,4").EffectController.Execute(mouse.Unit);
        arena.Step(.1);
        // A second push comes during the first. The blow must stay undone, so the hero keeps 990.
        arena.Skill("knockback,2,4").EffectController.Execute(mouse.Unit);
        arena.Step(1);
        Assert.Equal(990, hero.CurrentHP);
        Assert.InRange(mouse.Object.X, 1.5f, 4);
        arena.Step(6);
        // After the pushes it has to come back and strike again, so at least one more blow must
        // have landed.
        Assert.InRange(hero.CurrentHP, 900, 980);
    }

    [Fact]
    public void Who_falls_from_a_push_does_not_walk_on()
    {
        using var arena = new Arena();
        var mouse = arena.Add(Arena.Mouse, 1);
        while (mouse.Unit.Model?.IsAttacking() != true) arena.Step(.02);
        // Damage and push come from one Execute, so the fall and the push meet. Neither the push
        // nor the walk may go on afterwards.
        arena.Skill("damagebytargetmaxhp,2,0,Physical;knockback,.4,4").EffectController.Execute(mouse.Unit);
        arena.Step(.2);
        Assert.Equal((false, false), (mouse.IsPushed, mouse.Unit.Model.IsMoving()));
    }

    [Fact]
    public void Who_falls_in_the_moment_of_arrival_is_gone()
    {
        using var arena = new Arena();
        var mouse = arena.Add(Arena.Mouse, 6);
        // No step lies between arrival and death, so the monster dies before it has lived through
        // a frame.
        ListUnits.GetByTeam(Team.TeamB).KillAll();
        arena.Step(1.5);
        Assert.False(mouse.Exists());
    }

    [Fact]
    public void Who_resists_all_frost_walks_on()
    {
        // A resistance of 1 leaves nothing of the 4 seconds, so the mouse walks from 6 to about 5
        // in one second.
        using var arena = new Arena(static storage => storage.MonsterRawDatas![0].StunResistance = 1);
        var mouse = arena.Add(Arena.Mouse, 6);
        mouse.Object.Require<IFreezeable>().Freeze(this, 4);
        arena.Step(1);
        Assert.InRange(mouse.Object.X, 4.5f, 5.5f);
    }

    [Fact]
    public void However_many_have_charged_the_next_one_leaves_copies_behind_too()
    {
        using var arena = new Arena();
        var pool = AfterimagePool.Instance;
        // Runs one time more than the pool has room for characters, so a place that isn't given
        // back would leave the last figure without a copy.
        for (var i = 0; i <= pool.maxCharacters; i++)
        {
            var figure = new SceneObject("Figure") { Components = [new SpriteRenderer(), new AfterimageEffect()] };
            Scenes.Active.Add(figure);
            // The figure is moved after joining the scene, so that it has a way to leave a copy
            // on.
            figure.X = 1;
            arena.Step(.02);
            Assert.Single(pool.Object.Children, static copy => copy.Active);
            figure.Destroy();
            arena.Step(.02);
        }
    }

    [Fact]
    public void Somebody_with_a_script_walks_strikes_and_changes_his_ways()
    {
        using var arena = new Arena();
        var (hero, baron) = (arena.Hero.Unit.health, arena.Add(Arena.Baron, 2.5f));
        arena.Step(3);
        Assert.InRange(baron.Object.X, 1.9f, 2.01f);
        Assert.InRange(hero.CurrentHP, 960, 990);
        // The first 60 bring on phase 1, and the second 60 kill.
        baron.Unit.health.TakeDamage(new() { Damage = 60 });
        arena.Step(1.5);
        var behaviour = baron.Object.Require<MonsterBehaviourController>();
        Assert.Equal(1, behaviour.Phase);
        var killed = 0;
        MonsterKilledEvent.Triggered += _ => killed++;
        baron.Unit.health.TakeDamage(new() { Damage = 60 });
        Assert.Equal(1, killed);
    }

    [Fact]
    public void Hardly_anything_hurts_a_boss_that_has_just_changed_its_mind()
    {
        using var fight = new GearFight(static _ => false);
        foreach (var data in Database.AllMonsters.Values.Where(static data => data.HasBossBar))
        {
            var boss = data.CreateInstance(Templates.Instantiate(data.ModelPath), 10, fight.Hero, 1, 1);
            boss.Position = fight.Hero.Object.Position + new Vector2(8, 0);
            fight.Play(.1);
            var unit = boss.Require<Unit>();
            // Life is set just below half, which is expected to set off the defence.
            unit.health.SetCurrentHp(.45f * unit.health.MaxHP);
            Assert.True(WaitFor(.05f, .2f), $"{data.Id} never defends itself");
            Assert.True(WaitFor(.45f, 1), $"{data.Id} defends itself for ever");
            boss.Destroy();

            // Looks up to ten times, a tenth of a second apart, for a moment when the share of
            // damage that gets through lies in the range for every element. A resistance of .9
            // lets .1 through, which fits .05 to .2.
            bool WaitFor(float least, float most)
            {
                for (var i = 0; i < 10; i++, fight.Play(.1))
                    if (Array.TrueForAll(Enum.GetValues<Elemental>(), element => 1 - unit.StatHolder.GetValue(StatName.PhysicalDamageResistance + (int)element) is var share && share >= least && share <= most)) return true;
                return false;
            }
        }
    }
}
