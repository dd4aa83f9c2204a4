/*
 * Names the place for an effect, each under a fixed number.
 */
namespace Game.Combat.SkillSystem;

public enum VfxPosition
{
    Muzzle = 0,
    Projectile = 1,
    Target = 2,
    Caster = 3,
    World = 4,
}
