/*
 * Numbers the choices for a projectile's position; without TowardTarget, World is 3.
 */
namespace Game.Combat.SkillSystem;

public enum ProjectilePositionAnchor
{
    Caster = 0,
    Muzzle = 1,
    Target = 2,
    World = 3,
}
