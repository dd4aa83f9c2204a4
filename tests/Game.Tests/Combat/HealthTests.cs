/*
 * Tests how Health books damage, shield, healing, death and revival. Put makes a fresh monster in
 * TeamB, whose greatest life comes from a stat, and the tests then read its CurrentHP,
 * CurrentShield and events. The team lists are static, so Put also retires the monsters of earlier
 * cases.
 */
using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>The one place where life and shield change.</summary>
public sealed class HealthTests
{
    [Fact]
    public void Hits_pass_reduction_and_shield_before_they_reach_life()
    {
        using var game = new TestGame();
        // A row gives shield, reduction and hit, then the life and shield left and the loss that
        // is told. A hit of 15 on a shield of 10 leaves 95 life and tells 5. A hit of .4 still
        // costs 1, while a hit of 0 costs nothing.
        foreach (var (shield, reduction, hit, life, shieldLeft, told) in ((float, float, float, float, float, float)[])
                 [(0, 0, .4f, 99, 0, 1), (0, 0, 0, 100, 0, 0), (0, 20, 15, 100, 0, 0), (10, 0, 4, 100, 6, 0), (10, 0, 15, 95, 0, 5), (10, 5, 5, 100, 10, 0)])
        {
            var health = Put(100);
            // Starts as null, so a told loss of 0 passes only if the event was really raised.
            float? heard = null;
            health.LostHpEvent.Subscribe(data => heard = data.Value);
            health.GainShield(new() { Amount = shield });
            health.Object.Require<Unit>().StatHolder.Get(StatName.DamageReduction).BaseValue = reduction;
            Assert.Equal(told, health.TakeDamage(new() { Damage = hit }));
            Assert.Equal((life, shieldLeft, told), (health.CurrentHP, health.CurrentShield, heard));
        }
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_unit_falls_once_and_comes_back_to_its_team()
    {
        using var game = new TestGame();
        var health = Put(50);
        var (unit, killer, deaths) = (health.Object.Require<Unit>(), new Killer(), 0);
        health.OnDie.Subscribe(_ => deaths++);
        // The second hit meets a dead unit and must count neither another death nor another kill.
        for (var i = 0; i < 2; i++) health.TakeDamage(new() { Damage = 60, Source = killer });
        Assert.Equal((1, 1, 0), (deaths, killer.Kills, ListUnits.GetByTeam(Team.TeamB).Units.Count));
        // Healing doesn't wake the dead; only Revive does, with full life.
        health.Heal(new() { Value = 20 });
        Assert.False(health.IsAlive());
        health.Revive();
        Assert.Equal(50, health.CurrentHP);
        Assert.Same(unit, Assert.Single(ListUnits.GetByTeam(Team.TeamB).Units));

        // Nobody who can fall survives the end of a wave, whatever they have.
        health.Object.Require<Unit>().StatHolder.Get(StatName.MaxHealth).BaseValue = 5e8f;
        // By percent, 1 means the whole of the greatest life, so the unit has 5e8 before the
        // shield is added.
        health.Heal(new() { Value = 1, Type = HealData.Method.Percent });
        health.GainShield(new() { Amount = 4e8f });
        ListUnits.GetByTeam(Team.TeamB).KillAll();
        Assert.False(health.IsAlive());
        health.Revive();
        // With this flag even KillAll stops at 1 life.
        health.CanNotBellow1 = true;
        ListUnits.GetByTeam(Team.TeamB).KillAll();
        Assert.Equal(1, health.CurrentHP);
    }

    [Fact]
    public void Books_are_kept_of_what_is_missing_and_what_is_on_its_way()
    {
        using var game = new TestGame();
        var health = Put(100);
        var max = health.Object.Require<Unit>().StatHolder.Get(StatName.MaxHealth);
        health.TakeDamage(new() { Damage = 30 });
        max.BaseValue = 120;
        // What is missing is kept, not what is left: 30 are gone from 100, so a maximum of 120
        // gives 90.
        health.FetchHpByOffset();
        Assert.Equal(90, health.CurrentHP);
        // Saved with traits that are not there yet: never more than fits in.
        health.SetCurrentHp(140);
        health.FetchHpByOffset();
        Assert.Equal(120, health.CurrentHP);

        health.SetCurrentHp(50);
        SceneObject one = new("One"), other = new("Other");
        Scenes.Active.Add(one);
        Scenes.Active.Add(other);
        health.AddIncomingDamage(one, 30);
        health.AddIncomingDamage(other, 30);
        // 50 - 30 - 30 would be -10, and the forecast stops at 0.
        Assert.Equal(0, health.GetSimulationHp());
        other.Active = false;
        // Damage from an inactive source is no longer expected: 50 - 30 = 20.
        Assert.Equal(20, health.GetSimulationHp());

        health.SetCurrentHp(40);
        health.GainShield(new() { Amount = 35 });
        // A shield grows only up to the current life: 35 + 20 is cut to 40, so 5 are gained.
        Assert.Equal(5, health.GainShield(new() { Amount = 20 }));
        health.SetCurrentHp(10);
        // With life down to 10 nothing is gained, but the 40 already there aren't taken away.
        Assert.Equal((0, 40), (health.GainShield(new() { Amount = 20 }), health.CurrentShield));
        health.SetCurrentHp(40);
        // Half of the maximum of 120 is 60, and 40 + 60 = 100.
        health.Heal(new() { Value = .5f, Type = HealData.Method.Percent });
        Assert.Equal(100, health.CurrentHP);
    }

    static Health Put(float life)
    {
        // Loops over a copy, because switching a unit off can change the team's list.
        foreach (var old in ListUnits.GetByTeam(Team.TeamB).Units.ToArray()) old.Object.Active = false;
        var health = new Health();
        var stats = new SimpleStatHolder { InitList = [new(StatName.MaxHealth, life)] };
        Scenes.Active.Add(new SceneObject("Monster") { stats, new Unit { team = Team.TeamB }, health });
        // Life is filled after the unit has joined the scene with its stats, from which the
        // maximum is read.
        health.SetMaxCurrentHp();
        return health;
    }

    sealed class Killer : IOnKillListener
    {
        public int Kills { get; private set; }
        public void OnKill(Health target) => Kills++;
    }
}
