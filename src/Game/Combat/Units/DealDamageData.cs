/*
 * Binds one hit to its caster and the health it struck.
 */
namespace Game.Combat;

public readonly record struct DealDamageData(Unit Caster, DamageData DamageData, Health Target);
