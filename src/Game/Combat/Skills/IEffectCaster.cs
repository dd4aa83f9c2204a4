/*
 * Marks a stat owner that casts effects; EShield reads its proficiency.
 */
namespace Game.Combat.SkillSystem;

public interface IEffectCaster : IStatOwner;
