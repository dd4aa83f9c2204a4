/*
 * Answers whether a trait would change anything for this gear as it stands now. A trait counts
 * when it shares a tag with the gear and one of its skills both has its condition met and carries
 * an effect the gear can use. Effects are judged against the gear's next level, its data's tags,
 * its skills and its stats, so the answer can change with them or with the bag.
 */
namespace Game.Combat;

// What the player's traits do for it.
public partial class Gear
{
    /// <summary>Whether it does more with this trait. To be spoken of isn't enough: no teacup hits harder.</summary>
    public bool IsHelpedBy(BuffData trait) => trait.BuffGearTags.Any(Tags.Contains) && trait.SkillDatas.Any(skill => IsReached(skill) && skill.EffectDatas.Any(IsHelpedBy));

    /// <summary>Some wait for what only certain gears do, or for a Bag that holds nothing else.</summary>
    bool IsReached(SkillData skill) => skill.PassiveOptions.GetString(0) switch
    {
        "beshielded" => Does(EffectFactory.IsShield),
        "activeifonlygearinbag" => ActivateBaseOnGearInBagMinorityComponent.FindPure(skill.PassiveOptions, Bag?.ContentDropArea.GetGears(true) ?? []) is not null,
        _ => true,
    };

    bool Does(Func<string, bool> kind) => Skills.Exists(skill => skill.Data.EffectDatas.Any(effect => kind(effect.Type)));

    bool IsHelpedBy(EffectData effect)
    {
        if (effect.Type == "UPGRADE") return MergeTo is not null;
        // Asks the tags of the data, not the gear's own list, which effects alter: a tag that an
        // effect has already added still counts as help.
        if (effect.Type == "ADDTAG") return !_gearData.Tags.Contains(effect.Params.GetString(0), StringComparer.OrdinalIgnoreCase);
        // Types not named here count as help; stat buffs alone are judged further.
        if (effect.Type != "STATBUFF") return true;
        // The active skill stands first in Skills, so it wins over passives when it does damage.
        // Null when no skill does.
        var attack = Skills.Select(static skill => skill.Data).FirstOrDefault(static skill => skill.EffectDatas.Any(static effect => EffectFactory.IsDamage(effect.Type)));
        switch ((StatName)effect.Params.GetInt(0))
        {
            case StatName.HealingProficiency: return Does(EffectFactory.IsHeal);
            case StatName.ShieldingProficiency: return Does(EffectFactory.IsShield);
            case StatName.AttackSpeed: return attack is not null || ActiveSkill.Exists();
            case var stat when attack is not null:
                // Critical damage needs some critical rate, from gear and owner together: 0 + 0.1
                // helps, 0 + 0 doesn't. The elemental bonuses become an offset from the first.
                return stat switch
                {
                    StatName.CritDamage => StatHolder.GetValue(StatName.CritRate) + (Owner?.StatHolder.GetValue(StatName.CritRate) ?? 0) > 0,
                    >= StatName.PhysicalDamageScaleBonus and <= StatName.IceDamageScaleBonus => HitsWith(attack, stat - StatName.PhysicalDamageScaleBonus),
                    StatName.MeleeAttackSpeedBonus => attack.IsMelee(),
                    StatName.RangeAttackSpeedBonus => !attack.IsMelee(),
                    StatName.MaxBounce => GearStats.ShotsGain(attack, bounce: 1) > 1,
                    StatName.MaxPierce => GearStats.ShotsGain(attack, pierce: 1) > 1,
                    StatName.MaxConsecutiveProjectileNumber => GearStats.ShotsGain(attack, bursts: 1) > 1,
                    StatName.MaxSpreadProjectileNumber => GearStats.ShotsGain(attack, spread: 1) > 1,
                    _ => true,
                };
            default: return false;
        }

        // Relies on the scale bonuses standing in the order of Elemental's numbers: an offset of 2
        // matches the element numbered 2.
        static bool HitsWith(SkillData attack, int element) => attack.EffectDatas.Any(effect => EffectFactory.IsDamage(effect.Type) && (int)TypeConverter.ToEnum(effect.Params.GetString(2), Elemental.Physical) == element);
    }
}
