/*
 * Keeps one shared list of units for each team, created when GetByTeam is first asked for it.
 * AddUnit and RemoveUnit keep a list free of duplicates and tell listeners about real changes
 * only; KillAll strikes down everybody in it.
 */
namespace Game.Combat;

/// <summary>The units of a team that are alive and on the field.</summary>
public class ListUnits(string name)
{
    static readonly Dictionary<Team, ListUnits> Teams = [];

    /// <summary>
    /// After this, GetByTeam makes new lists, so a list held from before, and its listeners, no
    /// longer hear of changes.
    /// </summary>
    static ListUnits() => Engine.Changed += Teams.Clear;

    public string Name { get; } = name;
    public List<Unit> Units { get; } = [];

    public event Action<Unit>? OnAdd, OnRemove;

    public static ListUnits GetByTeam(Team team)
    {
        if (!Teams.TryGetValue(team, out var list)) Teams[team] = list = new(team == Team.TeamA ? "Players" : "Enemies");
        return list;
    }

    public void AddUnit(Unit unit)
    {
        if (Units.Contains(unit))
        {
            Log.Warning($"[{Name}] contained {unit.Object.Name}");
            return;
        }
        Units.Add(unit);
        OnAdd?.Invoke(unit);
    }

    public void RemoveUnit(Unit unit)
    {
        if (Units.Remove(unit)) OnRemove?.Invoke(unit);
    }

    /// <summary>More than anybody can bear, except those who can't fall.</summary>
    public void KillAll()
    {
        // A copy, because a death may take its unit out of Units during the loop.
        foreach (var unit in Units.ToArray())
        {
            if (unit.health is not { } health) continue;
            // Someone with 6,000,000 health and no shield or reduction takes 12,000,000; with
            // 1,000 it is the floor of 9,999,999.
            var enough = MathF.Max(9_999_999, 2 * (health.CurrentHP + health.CurrentShield + unit.StatHolder.GetValue(StatName.DamageReduction)));
            health.TakeDamage(new() { Damage = enough, DontShowTextDamage = true, FloatingTextScale = 1, Position = unit.Object.WorldPosition });
        }
    }
}
