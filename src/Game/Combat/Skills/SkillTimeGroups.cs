namespace Game.Combat.SkillSystem;

/// <summary>The pauses that skills of one group share: after one of them has cast by itself, none does for a while. Times are game time.</summary>
public sealed class SkillTimeGroups
{
    readonly Dictionary<int, double> _nextTimes = [];

    /// <summary>Before this the skill must neither cast by itself nor cool down.</summary>
    public double GetNextTimeCanActive(SkillData skill) => _nextTimes.GetValueOrDefault(skill.TimeGroupId);

    /// <summary>After a cast by itself: the whole group pauses.</summary>
    public void SetNextTimeCanActive(SkillData skill, double now)
    {
        if (skill.TimeGroupId > 0) _nextTimes[skill.TimeGroupId] = now + Rng.Range(skill.TimeBetweenInGroup.X, skill.TimeBetweenInGroup.Y);
    }

    public void ClearActiveTimes() => _nextTimes.Clear();
}
