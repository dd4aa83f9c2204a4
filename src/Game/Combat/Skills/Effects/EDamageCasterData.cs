namespace Game.Combat.SkillSystem;

/// <summary>What the caster's stats add to a hit, as they were when the effect was made.</summary>
public record struct EDamageCasterData
{
    public IEffectCaster? Caster;
    public float Attack, CritRate, CritDamageMultiplierBonus, ElementalPenetration, ElementalDamageMulplierBonus, LifeSteal, LifeStealOfAttackType;
}
