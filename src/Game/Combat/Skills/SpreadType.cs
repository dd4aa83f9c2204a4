/*
 * Names three ways to spread over targets, with fixed numbers.
 */
namespace Game.Combat.SkillSystem;

public enum SpreadType
{
    UseMainProjectile = 0,
    ToEachTargets = 1,
    ToEachTargetNoDuplicate = 2,
}
