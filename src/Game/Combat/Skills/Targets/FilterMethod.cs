namespace Game.Combat.SkillSystem;

/// <summary>Whom to choose when there are several.</summary>
public enum FilterMethod
{
    Default = 0,
    Nearest = 1,
    Farthest = 2,
    LowestHp = 3,
    HighestHp = 4,
    Random = 5,
}
