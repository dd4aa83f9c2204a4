using Game;
using Game.Combat;
using Game.Combat.SkillSystem;
using Game.Data;
using Toybox;

namespace Mislaid.Shots;

/// <summary>
/// Fights with gears, traits and Keepers by chance, in which the hero falls and rises, and which some leave in the middle.
/// Each must end, and leave nothing behind: no error, nobody who stands still for good, no memory.
/// </summary>
public sealed class RandomFights(HeadlessGame game)
{
    const double Length = 16, Patience = 12, Step = .5;
    const int MostGears = 8, MostTraits = 5, MostKeepers = 14, Report = 50;
    // Megabytes by which the second half may exceed the first; caches settle in the first.
    const double Growth = 8;

    readonly Dictionary<EnemyController, (float X, float Cooldown, double Since)> _last = [];
    readonly Dictionary<Gear, double> _busy = [];

    /// <param name="first">The number of the first fight. Each number is always the same fight.</param>
    public void Play(int count, int first = 1)
    {
        var half = 0.0;
        for (var i = 0; i < count; i++)
        {
            var errors = game.Errors.Count;
            var number = first + i;
            Fight(new(number));
            if (game.Errors.Count > errors) throw new ScriptException($"Fight {number}: {game.Errors[errors]}");
            if (count >= 2 * Report && i % Report == Report - 1) Console.WriteLine($"{i + 1} fights, {Memory():0.0} MB");
            if (i == count / 2) half = Memory();
        }
        if (count >= 2 * Report && Memory() - half is > Growth and var more) throw new ScriptException($"The second half of the fights has left {more:0.0} MB");
    }

    void Fight(Random chance)
    {
        foreach (var scene in Scenes.Loaded.ToArray()) Scenes.Unload(scene);
        game.Step();
        Scenes.Open(ProvingGround.SceneName);
        game.Step(2);
        var ground = Scenes.Find<ProvingGround>()!;
        // She rises at once, whoever felled her.
        Globals.AutoNextWaveIfDefeated = true;
        ground.Hero.Unit.health.CanNotBellow1 = false;
        foreach (var trait in Some(Database.AllBuffs.Values, MostTraits)) ground.Learn(trait);
        ground.Equip([.. Some(Database.AllGears.Values.Where(static gear => gear.GroupId > 0), MostGears)]);
        ground.Send([.. Some(Database.AllMonsters.Values, MostKeepers)]);
        var end = chance.NextDouble() < .1 ? chance.NextDouble() * Length : Length;
        for (var time = 0.0; time < end; time += Step)
        {
            game.Wait(Step);
            if (chance.NextDouble() < .04) Hurt(ground.Hero.Unit.health);
            Watch(ground);
        }
        _last.Clear();
        _busy.Clear();
        if (end < Length) return;
        ground.Undress();
        ground.Clear();
        if (!game.WaitUntil(static () => ListUnits.GetByTeam(Team.TeamB).Units.Count == 0 && Scenes.Find<EnemyController>() is null && Scenes.Find<ProjectileController>() is null, 5))
            throw new ScriptException($"The fight is over, but not for {Scenes.Find<EnemyController>()?.Object.Path ?? Scenes.Find<ProjectileController>()?.Object.Path}");

        IEnumerable<T> Some<T>(IEnumerable<T> all, int most)
        {
            T[] pool = [.. all];
            return Enumerable.Range(0, chance.Next(1, most + 1)).Select(_ => pool[chance.Next(pool.Length)]).ToArray();
        }
    }

    static void Hurt(Health health) => health.TakeDamage(new() { Damage = 2 * (health.CurrentHP + health.CurrentShield) + 100, FloatingTextScale = 1, Position = health.Object.WorldPosition });

    /// <summary>Everybody who lives walks, waits or strikes, and every gear gets through with its attack.</summary>
    void Watch(ProvingGround ground)
    {
        foreach (var unit in ListUnits.GetByTeam(Team.TeamB).Units)
        {
            if (unit.Object.Get<EnemyController>() is not { Enabled: true } keeper || !unit.health.IsAlive()) continue;
            var (x, cooldown) = (unit.Object.WorldPosition.X, keeper.SkillCooldownTime);
            if (!_last.TryGetValue(keeper, out var last) || last.X != x || last.Cooldown != cooldown) _last[keeper] = (x, cooldown, Time.Now);
            else if (Time.Now - last.Since > Patience) throw new ScriptException($"{unit.Object.Name} has done nothing for {Patience} seconds");
        }
        foreach (var gear in ground.Gears)
        {
            if (!gear.Exists() || gear.ActiveSkill is not { } skill || !skill.Exists() || !(skill.InCastingTime || skill.InAnimation())) _busy.Remove(gear);
            else if (!_busy.TryAdd(gear, skill.StartCastingTime) && _busy[gear] != skill.StartCastingTime) _busy[gear] = skill.StartCastingTime;
            else if (Time.Now - skill.StartCastingTime > Patience) throw new ScriptException($"{gear.Name} has been attacking for {Patience} seconds");
        }
    }

    static double Memory() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
