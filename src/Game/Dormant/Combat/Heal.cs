/*
 * Multiplies the gear's filtered power by a share, .2 of 50 being 10; without a gear the power
 * counts as 1.
 */
namespace Game.Combat.EffectImp;

public static class Heal
{
    public static float GetHealValue(IStatHolder? gearStatHolder, Stat.GetValueCustomDelegate? gearStatFilter, float healPercent) =>
        (gearStatHolder?.GetValue(StatName.None, gearStatFilter) ?? 1) * healPercent;
}
