/*
 * Scales a value by a percentage, so 50 with a bonus of 25 gives 62.5, which CalculateInt rounds
 * down to 62.
 */
namespace Game.Combat;

/// <summary>Bonuses in per cents.</summary>
public static class Calculator
{
    public static float Calculate(float baseValue, float bonus) => (bonus + 100) * baseValue / 100;
    public static int CalculateInt(float baseValue, float bonus) => (int)MathF.Floor(Calculate(baseValue, bonus));
}
