/*
 * Multiplies a base hit by its bonuses, each a fraction on top of 1, and mixes in the gear's own
 * stats as the optional filter sees them.
 */
namespace Game.Combat.EffectImp;

/// <summary>An older formula of a hit on monsters.</summary>
public static class Damage
{
    public static float GetReceivedDamageMonster(
        IStatHolder? gearStatHolder, Stat.GetValueCustomDelegate? gearStatFilter, Elemental damageType, float baseDamage, float atk, float critDamageBonus, float elementalMod, float damageTypeBonus, float effectScale)
    {
        // Without a gear, power falls back to 1 because it is a factor, attack and element to 0
        // because they are summands.
        var power = gearStatHolder?.GetValue(StatName.None, gearStatFilter) ?? 1;
        var attack = gearStatHolder?.GetValue(StatName.Attack, gearStatFilter) ?? 0;
        // The stat is found by offset, so the entries from ElementPhysicalMod on must keep the
        // order of Elemental.
        var element = gearStatHolder?.GetValue(StatName.ElementPhysicalMod + (int)damageType, gearStatFilter) ?? 0;
        return (damageTypeBonus + 1) * (elementalMod + 1 + element) * (critDamageBonus + 1 + attack) * (power * baseDamage * atk) * effectScale;
    }
}
