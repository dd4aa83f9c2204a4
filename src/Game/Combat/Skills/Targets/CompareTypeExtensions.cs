/*
 * Tests a comparison by matching the sign from CompareTo with the enum's number.
 */
namespace Game.Combat.SkillSystem;

public static class CompareTypeExtensions
{
    /// <summary>
    /// 3 against 2 gives 1, so Greater holds and the other two don't.
    /// </summary>
    public static bool Holds(this CompareType type, float value, float comparedWith) => value.CompareTo(comparedWith) == (int)type;
}
