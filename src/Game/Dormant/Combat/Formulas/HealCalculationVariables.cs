namespace Game;

/// <summary>What decides how much a heal or a shield gives.</summary>
public struct HealCalculationVariables
{
    /// <summary>The attack plays no part in it.</summary>
    public float Skill, GearPower, Attack, Proficiency;
    public float MaxHp, MaxHpPercent;
    public float Intensity;

    public static HealCalculationVariables Default => new() { Skill = 1, GearPower = 1, Attack = 1, Proficiency = 1, Intensity = 1 };
}
