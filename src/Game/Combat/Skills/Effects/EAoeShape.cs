/*
 * Selects the test by which EAoe.Hits decides who is inside.
 */
namespace Game.Combat.SkillSystem;

public enum EAoeShape
{
    Rect = 0,
    Circle = 1,
    Cone = 2,
}
