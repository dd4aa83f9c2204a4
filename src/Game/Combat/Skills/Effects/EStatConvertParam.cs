namespace Game.Combat.SkillSystem;

/// <param name="BaseStatOnly">Without what changes the source stat.</param>
/// <param name="UseRate">Read from the row; it changes nothing.</param>
public readonly record struct EStatConvertParam(object? Source, StatName FromStat, StatName ToStat, bool BaseStatOnly, float ConvertRate, bool UseRate, ModificationType ModificationType);
