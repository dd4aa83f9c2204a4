/*
 * Casts skills written as short effect strings, such as "dmg,2,0,Fire", at monsters in an arena
 * and checks health, stats, statuses and place afterwards. A test takes its own arena, sets the
 * stats its sums depend on, executes the skill's EffectController on a target and steps the time.
 * Several tests then cancel the skill or let its duration pass, because an effect has to leave its
 * target as it found it. The numbers expected follow from the stats set just before, so a changed
 * default of the arena shows up here as well.
 */
using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>What skills do to whom they hit, and how it is taken back.</summary>
public sealed class EffectTests
{
    [Fact]
    public void Damage_follows_stats_elements_and_resistance()
    {
        using var arena = new Arena();
        var mouse = arena.Add(Arena.Mouse, 5);
        var (hero, monster) = (arena.Hero.StatHolder, mouse.Unit.StatHolder);
        hero.Get(StatName.Attack).BaseValue = 10;
        hero.Get(StatName.CritDamage).BaseValue = 1;
        // With an attack of 10, "dmg,2" takes 20, and Fire takes a quarter more from this mouse. A
        // resistance of -.5 makes 25 into 37.5, and one of 1.5 stops at no damage instead of
        // healing. A certain critical doubles 20 to 40. Damage by maximum health heeds neither the
        // element nor the resistance of .5: .3 of the mouse's 100 is 30, .05 of the hero's 1000 is
        // 50.
        foreach (var (effects, resistance, critical, lost) in ((string, float, float, float)[])
                 [("dmg,2,0,Physical", 0, 0, 20), ("dmg,2,0,Fire", 0, 0, 25), ("DMG,2,0,Fire", -.5f, 0, 37.5f), ("dmg,2,0,Fire", 1.5f, 0, 0), ("dmg,2,0,Physical", 0, 1.01f, 40), ("damagebytargetmaxhp,.3,0,Fire", .5f, 0, 30), ("damagebymaxhp,.05,0,Fire", .5f, 0, 50)])
        {
            monster.Get(StatName.FireDamageResistance).BaseValue = resistance;
            hero.Get(StatName.CritRate).BaseValue = critical;
            // Each row measures its loss from 100, so the mouse has to be whole again first.
            mouse.Unit.health.SetMaxCurrentHp();
            arena.Skill(effects).EffectController.Execute(mouse.Unit);
            Assert.Equal(100 - lost, mouse.Unit.health.CurrentHP, .01f);
        }

        // What caster and gear add to an element is one sum.
        var gear = new GearSimulation(new() { GearPower = 3 });
        gear.StatHolder.Get(StatName.Attack).BaseValue = 1;
        foreach (var stats in (IStatHolder[])[hero, gear.StatHolder]) stats.Get(StatName.FireDamageScaleBonus).BaseValue = .25f;
        // 10 attack times 3 gear power is 30, and the two bonuses of .25 together make it 45.
        // Applied one after the other they would give 46.875.
        Assert.Equal(45, new EDamage(arena.Hero.Unit, gear, null, new() { BaseDamage = 1, DamageType = Elemental.Fire, NoCrit = true }).CalculatedDamage);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)] // He is hit high above the others' heads.
    public void Blasts_and_areas_reach_those_around_the_hit(float size)
    {
        using var arena = new Arena(storage => storage.MonsterRawDatas![1].Scale = size);
        arena.Hero.StatHolder.Get(StatName.Attack).BaseValue = 10;
        EnemyController[] mice = [arena.Add(Arena.Boss, 5), arena.Add(Arena.Mouse, 6), arena.Add(Arena.Mouse, 9)];
        arena.Skill("blast,1,0,Physical,1.5,.5").EffectController.Execute(mice[0].Unit);
        // The one hit loses 10, the mouse 1 away loses half of that, and the one 4 away is beyond
        // the radius of 1.5.
        Assert.Equal([90, 95, 100], mice.Select(static mouse => mouse.Unit.health.CurrentHP));
        arena.Skill("dmg,1,0,Physical;aoe,.2,Circle,4,4").EffectController.Execute(mice[0].Unit);
        // The area of 4 now reaches both others, who lose .2 of 10 each. The one hit loses only
        // the 10 of the direct damage, not another 2 from the area.
        Assert.Equal([80, 93, 98], mice.Select(static mouse => mouse.Unit.health.CurrentHP));
    }

    [Fact]
    public void Poison_ticks_once_for_each_skill_also_when_its_bringer_has_fallen()
    {
        using var arena = new Arena();
        arena.Hero.StatHolder.Get(StatName.Attack).BaseValue = 1;
        var mouse = arena.Add(Arena.Mouse, 50);
        var life = mouse.Unit.health;
        var (first, second) = (arena.Skill("poison,2,0,Plant,1,.5,2"), arena.Skill("poison,3,0,Physical,0,.5,1"));
        first.EffectController.Execute(mouse.Unit);
        // Executing the same skill again must not add a second poison: the first tick, after a
        // delay of 1 second, takes 2 and not 4.
        first.EffectController.Execute(mouse.Unit);
        arena.Step(.9);
        Assert.Equal(100, life.CurrentHP);
        arena.Step(.2);
        Assert.Equal(98, life.CurrentHP);
        arena.Step(2.5);
        // Two seconds of poison at one tick every .5 make four ticks, so 8 are lost in all and
        // nothing follows.
        Assert.Equal(92, life.CurrentHP);
        second.EffectController.Execute(mouse.Unit);
        first.EffectController.Execute(mouse.Unit);
        arena.Step(.1);
        // Another skill's poison runs beside the first. It has no delay and takes 3 at once, while
        // the renewed first one still waits out its second.
        Assert.Equal(89, life.CurrentHP);
        second.Cancel();
        arena.Step(.8);
        // Cancel ends only the poison of its own skill: the other is the one status left, and it
        // hasn't ticked yet.
        Assert.Equal((89, 1), (life.CurrentHP, mouse.Object.Require<StatusManager>().StatusCount));
        arena.Step(4);

        // A tick that kills while other statuses run.
        life.SetCurrentHp(1);
        // Poison stands between two statuses of 9 seconds, so the mouse dies of its tick while
        // both are still running.
        arena.Skill("changemodel,keeper-102,9;poison,2,0,Plant,0,.5,2;slow,-.5,9").EffectController.Execute(mouse.Unit);
        arena.Step(2);
        Assert.False(mouse.Exists());
    }

    [Fact]
    public void What_lasts_for_ever_still_ticks_and_heeds_its_condition()
    {
        using var arena = new Arena();
        var statuses = arena.Add(Arena.Mouse, 50).Object.Require<StatusManager>();
        var (ticks, first, isOver) = (0, 0, false);
        var once = new StatusData { ActivateAction = () => first++ };
        once.SetInterval(1);
        foreach (var status in (StatusData[])[new(), new() { Interval = .5f, ActivateAction = () => ticks++ }, once, new() { EndCondition = () => isOver }]) statuses.Apply(status, true, true);
        arena.Step(2.1);
        // An interval of .5 gives four ticks in 2.1 seconds, at .5, 1, 1.5 and 2, with none at the
        // start. The status set up through SetInterval acts once and stays in the count all the
        // same.
        Assert.Equal((4, 1, 4), (ticks, first, statuses.StatusCount));
        isOver = true;
        arena.Step(.1);
        Assert.Equal(3, statuses.StatusCount);
    }

    [Fact]
    public void Only_the_strongest_slow_counts()
    {
        using var arena = new Arena();
        var mouse = arena.Add(Arena.Mouse, 50);
        var speed = mouse.Unit.StatHolder.Get(StatName.MoveSpeed);
        foreach (var slow in (string[])["-.2,9", "-.5,1", "-.5,2"]) arena.Skill("slow," + slow).EffectController.Execute(mouse.Unit);
        // Each row checks first and steps afterwards, so the checks fall at 0, .5, 1.5 and 2.5
        // seconds. At 1.5 the first -.5 is over but the second still holds; at 2.5 only -.2 is
        // left, and at 9.5 nothing.
        foreach (var (time, expected) in ((double, float)[])[(.5, .5f), (1, .5f), (1, .5f), (7, .8f)])
        {
            Assert.Equal(expected, speed.Value, .001f);
            arena.Step(time);
        }
        Assert.Equal(1, speed.Value, .001f);
    }

    [Fact]
    public void What_changes_somebody_is_taken_back_with_its_skill()
    {
        using var arena = new Arena();
        var mouse = arena.Add(Arena.Mouse, 50);
        var stats = mouse.Unit.StatHolder;
        stats.Get(StatName.MaxHealth).BaseValue = 100;
        // Some of these durations are 0 and others are far longer than the test, so whatever is
        // gone at the end was ended by Cancel and not by time.
        var skill = arena.Skill("statbuff,1,0,5,0;statbuff,1,0,5,0;statbuff,3,0,1,0,true;statconvert,2,3,false,.5,false,0;freeze,60;changemodel,keeper-102,0;poison,1,0,Fire,0,9,90");
        skill.EffectController.Execute(mouse.Unit);
        // Two equal buffs in one skill both count: 10 + 5 + 5.
        Assert.Equal((20, 26), (stats.GetValue(StatName.Attack), stats.GetValue(StatName.Defense)));
        stats.Get(StatName.MaxHealth).BaseValue = 200;
        // The value is thrown away, only the reading matters here. Defense then follows the new
        // maximum: 1 + 25 at 100 health, 1 + 50 at 200.
        _ = stats.GetValue(StatName.MaxHealth);
        Assert.Equal(51, stats.GetValue(StatName.Defense));
        var figure = mouse.Unit.Model!.Object;
        Assert.False(figure.Active);
        arena.Step(1);
        Assert.Equal(50, mouse.Object.X);

        skill.Cancel();
        Assert.Equal((10, 1), (stats.GetValue(StatName.Attack), stats.GetValue(StatName.Defense)));
        Assert.True(figure.Active);
        arena.Step(1);
        // The mouse walks again, about 1 in a second, so the freeze is gone too although it had 59
        // seconds left.
        Assert.Equal(49, mouse.Object.X, .1f);
    }

    [Fact]
    public void Who_looks_like_somebody_else_strikes_on()
    {
        using var arena = new Arena();
        var mouse = arena.Add(Arena.Mouse, 1);
        arena.Step(.1);
        arena.Skill("changemodel,keeper-102,9;statbuff,1,2,-.5,0").EffectController.Execute(mouse.Unit);
        arena.Step(4);
        Assert.False(mouse.Unit.Model!.Object.Active);
        // Her health has fallen from 1000 although the mouse's own figure is switched off, so the
        // strikes don't depend on the figure being seen.
        Assert.Equal(985, arena.Hero.Unit.health.CurrentHP);
        arena.Skill("freeze,9").EffectController.Execute(mouse.Unit);
        arena.Step(4);
        // A freeze still stops the strikes under the borrowed look: four more seconds cost her
        // nothing.
        Assert.Equal(985, arena.Hero.Unit.health.CurrentHP);
    }

    [Fact]
    public void A_skill_that_casts_itself_is_refused_and_others_leave_nothing_behind()
    {
        // Skill 20 casts 21 and 21 casts 20, a circle that no single row shows.
        using var arena = new Arena(static storage => storage.SkillRawDatas =
        [
            .. storage.SkillRawDatas!, new() { ID = 20, Target_type = "owner", EffectDatas = "castskill,,1,,21,0" }, new() { ID = 21, Target_type = "owner", EffectDatas = "castskill,,1,,20,0" },
        ]);
        var mouse = arena.Add(Arena.Mouse, 50);
        int Skills() => Scenes.FindAll<SimpleSkill>().Count;
        var skill = arena.Skill($"castskill,{Arena.Claw},0");
        // Counted after the casting skill exists but before it casts, so that only the skills it
        // brings forth can change the number.
        var before = Skills();
        for (var i = 0; i < 3; i++) skill.EffectController.Execute(mouse.Unit);
        Assert.Equal(97, mouse.Unit.health.CurrentHP);
        arena.Step(8);
        Assert.Equal(before, Skills());
        arena.Skill("castskill,20,0").EffectController.Execute(mouse.Unit);
        // Exactly one error is expected, so the refusal must neither be silent nor be repeated for
        // each turn of the circle.
        Assert.Contains("casts itself", Assert.Single(arena.Game.Errors));
    }

    [Fact]
    public void Heals_and_shields_are_measured_by_the_caster()
    {
        using var arena = new Arena();
        var hero = arena.Hero.Unit.health;
        arena.Hero.StatHolder.Get(StatName.HealingProficiency).BaseValue = 3;
        hero.SetCurrentHp(100);
        arena.Skill("heal,.01,.05").EffectController.Execute(arena.Hero.Unit);
        // Her maximum is 1000 and the proficiency multiplies only the first number: 1000 × (.01 ×
        // 3 + .05) = 80.
        Assert.Equal(180, hero.CurrentHP);
        arena.Skill("shield,.05,.01").EffectController.Execute(arena.Hero.Unit);
        // Proficiency in healing does nothing for shields: 1000 × (.05 + .01) = 60. The instant
        // shield below adds its plain 7 to that.
        Assert.Equal(60, hero.CurrentShield, .01f);
        arena.Skill("instantshield,7").EffectController.Execute(arena.Hero.Unit);
        Assert.Equal(67, hero.CurrentShield, .01f);
    }
}
