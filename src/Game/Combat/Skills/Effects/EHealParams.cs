namespace Game.Combat.SkillSystem;

/// <param name="HealAmount">A share of the caster's greatest life that grows with power and proficiency.</param>
/// <param name="MaxHpPercent">A share that doesn't.</param>
public readonly record struct EHealParams(object? Source, float HealAmount, float MaxHpPercent);
