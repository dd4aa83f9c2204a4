/*
 * Answers for one gear; SlotGearStatBuff refuses the gear on false.
 */
namespace Game.Combat.SkillSystem;

public delegate bool SlotBuffCondition(Gear gear);
