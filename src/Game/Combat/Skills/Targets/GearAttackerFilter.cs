using System.Runtime.InteropServices;

namespace Game.Combat.SkillSystem;

/// <summary>Looks through the living for whom a skill attacks. Searching allocates nothing.</summary>
/// <param name="targetLayerMask">Of <see cref="Layers"/>: the player's side, the monsters, or both.</param>
public class GearAttackerFilter(Unit owner, int targetLayerMask, FilterMethod filterMethod)
{
    // One of them counts as nearer while it lives, or the aim would jump between those that are about as near.
    const float StickinessBonus = 1;

    readonly List<SortData> _found = [];
    readonly List<float> _compares = [];
    Unit? _latestTarget;

    /// <param name="targetCount">How many may be attacked at once.</param>
    /// <param name="inAttackRange">Gets them, the best first.</param>
    /// <param name="inObserverRange">Is filled anew with all that can be seen, the best first.</param>
    public void Find(int targetCount, float attackRange, float observerRange, List<IEffectTarget> inAttackRange, List<IEffectTarget> inObserverRange)
    {
        _found.Clear();
        _compares.Clear();
        inObserverRange.Clear();
        var centre = owner.GetTargetPointPosition();
        if ((targetLayerMask & Layers.PlayerMask) != 0) Collect(Team.TeamA, centre, attackRange, observerRange);
        if ((targetLayerMask & Layers.MonstersMask) != 0) Collect(Team.TeamB, centre, attackRange, observerRange);
        if (filterMethod != FilterMethod.Default) CollectionsMarshal.AsSpan(_compares).Sort(CollectionsMarshal.AsSpan(_found));
        foreach (var found in _found)
        {
            inObserverRange.Add(found.Unit);
            if (found.InAttackRange && inAttackRange.Count < targetCount) inAttackRange.Add(found.Unit);
        }
    }

    void Collect(Team team, Vector2 centre, float attackRange, float observerRange)
    {
        var units = ListUnits.GetByTeam(team).Units;
        for (var i = 0; i < units.Count; i++)
        {
            var unit = units[i];
            if (!unit.Visible) continue;
            var distance = Vector2.Distance(centre, unit.Place);
            if (distance > attackRange && distance > observerRange) continue;
            if (!_latestTarget.Exists()) _latestTarget = unit;
            _found.Add(new(unit, distance <= attackRange));
            _compares.Add(GetCompare(unit, distance));
        }
    }

    float GetCompare(Unit unit, float distance) => filterMethod switch
    {
        FilterMethod.Nearest => distance - (unit == _latestTarget ? StickinessBonus : 0),
        FilterMethod.Farthest => -distance,
        FilterMethod.LowestHp => unit.health.CurrentHP,
        FilterMethod.HighestHp => -unit.health.CurrentHP,
        FilterMethod.Random => Rng.Range(1, 100),
        _ => 0,
    };

    readonly record struct SortData(Unit Unit, bool InAttackRange);
}
