namespace Game.Combat.SkillSystem;

/// <summary>The sign that a difference must have.</summary>
public enum CompareType
{
    Lesser = -1,
    Equal = 0,
    Greater = 1,
}
