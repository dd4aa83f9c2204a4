/*
 * Tells Stat how a modifier changes its value; effect parameters carry these numbers.
 */
namespace Game;

public enum ModificationType
{
    Flat = 0,
    PercentAdd = 1,
    PercentMul = 2,
    Override = 3,
}
