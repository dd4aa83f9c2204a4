/*
 * Answers each check with the value it was constructed with.
 */
namespace Game.Combat.SkillSystem;

public sealed class AlwaysCondition(bool isReady) : ISkilLCondition
{
    public bool IsReady() => isReady;
}
