namespace Game.Combat.SkillSystem;

/// <param name="ShieldAmount">A share of the caster's greatest life that grows with power and proficiency; without a caster the shield itself.</param>
/// <param name="MaxHpPercent">A share that doesn't.</param>
public readonly record struct EShieldParams(object? Source, float ShieldAmount, float MaxHpPercent);
