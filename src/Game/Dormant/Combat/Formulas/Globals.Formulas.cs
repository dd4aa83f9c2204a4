/*
 * Works out a hit, a heal or a shield from nothing but the variables passed in, without touching
 * other state of Globals.
 */
namespace Game;

// How strong hits, heals and shields of given values are. Fights have formulas of their own.
public static partial class Globals
{
    public static DamageCalculationOutput CalculateDamage(in DamageCalculationVariables v)
    {
        // A counter of .5 and a reduction of .2, with the other two at 0, give 1.5 * 1 * .8 = 1.2.
        // A product of exactly 0 marks the hit as immune.
        var elemental = (v.ElementalCounter + 1 + v.ElementalPenetration) * (v.ElementalDamageMultiplier + 1) * (1 - v.ElementalReduction);
        return new()
        {
            Damage = v.Intensity * (elemental * (v.Skill * v.GearPower * v.Attack * v.DamageMultiplier)),
            IsEffective = v.ElementalCounter > 0,
            IsImmue = elemental == 0,
        };
    }

    /// <summary>
    /// The share of the maximum health is added after the skill's product, so gear power doesn't
    /// scale it, but Intensity does.
    /// </summary>
    public static HealCalculationOuput CalculateHeal(in HealCalculationVariables v) =>
        new() { Amount = v.Intensity * (v.Skill * v.GearPower * v.Proficiency + v.MaxHp * v.MaxHpPercent) };

    public static HealCalculationOuput CalculateShield(in HealCalculationVariables v) => CalculateHeal(v);
}
