namespace Game.Combat.SkillSystem;

/// <param name="Success">Something was fired.</param>
public readonly record struct SkillExecuteData(SimpleSkill Skill, bool Success, IReadOnlyList<IEffectTarget> Targets);
