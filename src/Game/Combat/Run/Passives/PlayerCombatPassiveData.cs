namespace Game.Combat;

/// <summary>A skill that the player has in this run without a gear.</summary>
public sealed record PlayerCombatPassiveData(SkillData SkillData, SimpleSkill Skill);
