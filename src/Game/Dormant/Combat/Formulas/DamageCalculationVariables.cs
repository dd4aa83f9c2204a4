namespace Game;

/// <summary>What decides how much a hit takes.</summary>
public struct DamageCalculationVariables
{
    public float Skill, GearPower, Attack, DamageMultiplier;
    /// <summary>What the attacker's element adds against the defender's; below 0 it takes away.</summary>
    public float ElementalCounter;
    /// <summary>The defender's resistance: 1 lets nothing through.</summary>
    public float ElementalReduction;
    public float ElementalPenetration, ElementalDamageMultiplier;
    public float Intensity;

    public static DamageCalculationVariables Default => new() { Skill = 1, GearPower = 1, Attack = 1, DamageMultiplier = 1, Intensity = 1 };
}
