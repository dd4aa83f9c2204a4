/*
 * Gives a living unit a shield, either of a flat size or as a share of the caster's greatest life.
 * The constructor decides which: the one without a caster sets the flat mode, the other reads
 * power and proficiency once. Execute works out the amount anew, gives it to the unit's health and
 * logs what was gained for the gear of the skill.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Gives a shield, measured by the caster's life, or just as large as the row says when nobody casts it.</summary>
public class EShield : IEffect
{
    readonly EShieldParams _params;
    readonly IEffectCaster? _caster;
    readonly bool _isFlat;
    /// <summary>
    /// Both stay 1, and so change nothing, when there is no gear or no caster to read them from.
    /// </summary>
    readonly float _power = 1, _proficiency = 1;

    public EShield(EShieldParams param) => (_params, _isFlat, CalculatedShieldAmount) = (param, true, param.ShieldAmount);

    public EShield(IEffectCaster? caster, IEffectGear? gear, Stat.GetValueCustomDelegate? filter, EShieldParams param)
    {
        (_params, _caster) = (param, caster);
        if (gear is not null) _power = gear.StatHolder.GetValue(StatName.None, filter);
        if (caster is not null) _proficiency = caster.StatHolder.GetValue(StatName.ShieldingProficiency, filter);
        // Property initializers run before this body, so Intensity is already 1 and the amount can
        // be read before the first Execute.
        CalculatedShieldAmount = CalculatShieldAmount(Intensity);
    }

    public float Intensity { get; set; } = 1;
    public float CalculatedShieldAmount { get; private set; }

    internal static void Register()
    {
        EffectFactory.Register("SHIELD", static p => new EShield(p.Caster, p.Gear, p.StatModifierFilter, new(p.EffectSource, p.EffectData.Params.GetFloat(0), p.EffectData.Params.GetFloat(1))), kind: EffectKind.Shield);
        EffectFactory.Register("INSTANTSHIELD", static p => new EShield(new EShieldParams(p.EffectSource, p.EffectData.Params.GetFloat(0), 0)), kind: EffectKind.Shield);
    }

    public void Execute(IEffectTarget? target)
    {
        if (target is not Unit unit || !unit.Exists() || !unit.Object.ActiveInHierarchy || unit.health?.IsAlive() != true) return;
        // Intensity and the caster's greatest life may have changed since construction. Power and
        // proficiency are kept as they were then.
        CalculatedShieldAmount = CalculatShieldAmount(Intensity);
        var skill = (_params.Source as SimpleSkill).OrNull();
        var gained = unit.health.GainShield(new() { Source = _params.Source, Amount = CalculatedShieldAmount, FloatingTextScale = skill?.Data.FloatingTextScale ?? 1 });
        if (skill?.Gear.OrNull() is { } gear) gear.Object.Get<GearLog>()?.Log(gained, GearLogType.Shield);
    }

    float CalculatShieldAmount(float intensity)
    {
        if (_isFlat) return intensity * _params.ShieldAmount;
        // With 200 life, a share of .1, power 2, proficiency 1.5 and a fixed share of .05 this
        // gives 200 * (.1 * 2 * 1.5 + .05) = 70, or 35 at intensity .5. A caster that is gone or
        // has no health gives 0.
        return _caster is Unit { health: { } own } caster && caster.Exists() ? intensity * own.MaxHP * (_params.ShieldAmount * _power * _proficiency + _params.MaxHpPercent) : 0;
    }
}
