namespace Game.Combat.SkillSystem;

/// <param name="DamagePercent">What those beside the target get of it.</param>
public readonly record struct EBlastParams(float BlastRadius, float DamagePercent, Vector2 Origin);
