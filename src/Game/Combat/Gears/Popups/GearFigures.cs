/*
 * Works out what a gear's skill does, its cooldown and its crit rate, each with and without buffs.
 * The gear and the data come in separately, so a living gear can be read as if it had already
 * merged. Both runs each formula twice, first without a filter and then with GearStats.NotBuff.
 */
namespace Game.Combat;

/// <summary>The main numbers of a gear, or of what it is about to become: with buffs, and without them.</summary>
public readonly record struct GearFigures
{
    public enum Kind { None, Damage, Heal, Shield }

    public Kind Main { get; private init; }
    public (float With, float Without) Value { get; private init; }
    public (float With, float Without) Cooldown { get; private init; }
    public (float With, float Without) CritRate { get; private init; }
    public bool HasSkill { get; private init; }

    /// <summary>
    /// Without skill data, a living skill or an owner the result is default: HasSkill is false and
    /// Main is None.
    /// </summary>
    public static GearFigures Of(Gear gear, GearData data)
    {
        if (data.ActiveSkillData is not { } skill || !gear.ActiveSkill.Exists() || gear.Owner is not { } owner) return default;
        skill = Globals.GetPlayer(Math.Max(1, owner.Id))?.SkillSwap.GetFinal(skill) ?? skill;
        // The first effect that damages, heals or shields decides the main number; the effects
        // after it don't count.
        var effect = skill.EffectDatas.FirstOrDefault(static effect => KindOf(effect) != Kind.None);
        return new()
        {
            HasSkill = true,
            Main = effect is null ? Kind.None : KindOf(effect),
            Value = effect is null ? default : Both(filter => Calculate(gear, data, skill, effect, filter)),
            Cooldown = Both(filter => Math.Max(skill.MinCooldown, skill.Cooldown / gear.ActiveSkill.GetAttackSpeed(filter))),
            CritRate = Both(filter => gear.StatHolder.GetValue(StatName.CritRate, filter) + owner.StatHolder.GetValue(StatName.CritRate, filter)),
        };
    }

    static (float, float) Both(Func<Stat.GetValueCustomDelegate?, float> read) => (read(null), read(GearStats.NotBuff));

    static Kind KindOf(EffectData effect) =>
        EffectFactory.IsDamage(effect.Type) ? Kind.Damage : EffectFactory.IsHeal(effect.Type) ? Kind.Heal : EffectFactory.IsShield(effect.Type) ? Kind.Shield : Kind.None;

    static float Calculate(Gear gear, GearData data, SkillData skill, EffectData effect, Stat.GetValueCustomDelegate? filter)
    {
        // The power of the living gear itself is swapped for that of the data while the effect is
        // calculated. The finally block puts it back even when that throws, or the gear would keep
        // fighting with the borrowed power.
        var power = gear.StatHolder.Get(StatName.None);
        var own = power.BaseValue;
        try
        {
            power.BaseValue = data.GearPower;
            return EffectFactory.CreateEffect(new() { Caster = gear.Owner, Gear = gear, EffectData = effect, StatModifierFilter = filter, NonCrit = true }) switch
            {
                EDamage damage => damage.CalculatedDamage * skill.AttackMod,
                EHeal heal => heal.CalculatedHealAmount,
                EShield shield => shield.CalculatedShieldAmount,
                _ => 0,
            };
        }
        finally
        {
            power.BaseValue = own;
        }
    }
}
