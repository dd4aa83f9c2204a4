namespace Game.Combat.SkillSystem;

/// <summary>What the gear's stats add to a hit.</summary>
public record struct EDamageGearData
{
    public float Power, Attack, CritRate, CritDamageMultiplierBonus, ElementalPenetration, ElementalDamageMulplierBonus, LifeSteal;

    public static EDamageGearData Default => new() { Power = 1, Attack = 1 };
}
