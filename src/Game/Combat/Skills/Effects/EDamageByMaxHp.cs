namespace Game.Combat.SkillSystem;

/// <summary>Takes a share of the caster's own greatest life from others, whatever else counts for hits.</summary>
public class EDamageByMaxHp(IEffectCaster? caster, IEffectGear? gear, Stat.GetValueCustomDelegate? filter, EDamageParams param) : EDamage(caster, gear, filter, param)
{
    internal static new void Register() => EffectFactory.Register("DAMAGEBYMAXHP", static p => new EDamageByMaxHp(p.Caster, p.Gear, p.StatModifierFilter, EDamageParams.From(p)));

    protected override float CalculateDamage(EDamageFormula formula, EnemyController? enemy, Unit? player, float intensity) => Caster is Unit { health: { } own } ? own.MaxHP * BaseDamage : 0;
}
