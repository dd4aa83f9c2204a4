/*
 * Heals a living, active unit by an amount drawn from the caster's maximum health. Power and
 * proficiency are read once in the constructor; Execute works out the amount anew, heals and logs
 * the result for the gear.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Gives life back, measured by the caster's own.</summary>
public class EHeal : IEffect
{
    readonly EHealParams _params;
    readonly IEffectCaster? _caster;
    /// <summary>
    /// Factors, so 1 leaves the amount unchanged where gear or caster is missing.
    /// </summary>
    readonly float _power = 1, _proficiency = 1;

    public EHeal(EHealParams param) => _params = param;

    public EHeal(IEffectCaster? caster, IEffectGear? gear, Stat.GetValueCustomDelegate? filter, EHealParams param)
    {
        (_params, _caster) = (param, caster);
        if (gear is not null) _power = gear.StatHolder.GetValue(StatName.None, filter);
        if (caster is not null) _proficiency = caster.StatHolder.GetValue(StatName.HealingProficiency, filter);
        CalculatedHealAmount = CalculateHealPercent(Intensity);
    }

    public float Intensity { get; set; } = 1;
    public float CalculatedHealAmount { get; private set; }

    internal static void Register() => EffectFactory.Register("HEAL", static p =>
        new EHeal(p.Caster, p.Gear, p.StatModifierFilter, new(p.EffectSource, p.EffectData.Params.GetFloat(0), p.EffectData.Params.GetFloat(1))), kind: EffectKind.Healing);

    public void Execute(IEffectTarget? target)
    {
        if (target is not Unit unit || !unit.Exists() || !unit.Object.ActiveInHierarchy || unit.health?.IsAlive() != true) return;
        // Intensity and the caster's maximum health may have changed since the last time.
        CalculatedHealAmount = CalculateHealPercent(Intensity);
        var skill = (_params.Source as SimpleSkill).OrNull();
        var healed = unit.health.Heal(new() { Source = _params.Source, Value = CalculatedHealAmount, FloatingTextScale = skill?.Data.FloatingTextScale ?? 1 });
        if (skill?.Gear.OrNull() is { } gear) gear.Object.Get<GearLog>()?.Log(healed, GearLogType.Heal);
    }

    /// <summary>
    /// Power and proficiency raise just the first share. With 200 health, 0.1 * 2 * 1.5 + 0.05 =
    /// 0.35 heals 70. Without a caster it is 0.
    /// </summary>
    float CalculateHealPercent(float intensity) =>
        _caster is null ? 0 : intensity * _caster.StatHolder.GetValue(StatName.MaxHealth) * (_params.HealAmount * _power * _proficiency + _params.MaxHpPercent);
}
