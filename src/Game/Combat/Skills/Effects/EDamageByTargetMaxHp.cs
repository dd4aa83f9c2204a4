/*
 * Replaces the damage formula of EDamage with a share of the target's maximum life, while checks,
 * events and lifesteal stay those of the base.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Takes a share of the target's greatest life, whatever else counts for hits.</summary>
public class EDamageByTargetMaxHp(IEffectCaster? caster, IEffectGear? gear, Stat.GetValueCustomDelegate? filter, EDamageParams param) : EDamage(caster, gear, filter, param)
{
    internal static new void Register() => EffectFactory.Register("DAMAGEBYTARGETMAXHP", static p => new EDamageByTargetMaxHp(p.Caster, p.Gear, p.StatModifierFilter, EDamageParams.From(p)));

    /// <summary>
    /// A share of 0.1 takes 50 from 500, whatever the intensity; without a target it is 0.
    /// </summary>
    protected override float CalculateDamage(EDamageFormula formula, EnemyController? enemy, Unit? player, float intensity) =>
        ((formula == EDamageFormula.DamagingPlayer ? player : enemy?.Unit)?.health?.MaxHP ?? 0) * BaseDamage;
}
