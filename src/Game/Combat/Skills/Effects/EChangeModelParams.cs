namespace Game.Combat.SkillSystem;

/// <param name="Duration">0 or less lasts until it is taken back.</param>
public readonly record struct EChangeModelParams(object? Source, string ModelPath, float Duration);
