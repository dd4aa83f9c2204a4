/*
 * Carries the result of both the heal and the shield formula.
 */
namespace Game;

public struct HealCalculationOuput
{
    public float Amount;
}
