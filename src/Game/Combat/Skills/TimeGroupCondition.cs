namespace Game.Combat.SkillSystem;

/// <summary>No other skill of the same group has just cast.</summary>
public sealed class TimeGroupCondition(SkillData skill) : ISkilLCondition
{
    public bool IsReady() => Time.Now >= Globals.SkillTimeGroups.GetNextTimeCanActive(skill);
}
