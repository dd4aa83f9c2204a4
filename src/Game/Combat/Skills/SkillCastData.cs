/*
 * Tells listeners at a cast's start how many seconds it takes.
 */
namespace Game.Combat.SkillSystem;

public readonly record struct SkillCastData(float CastingTime);
