/*
 * Numbers the choices for a projectile's angle; World is 4 here.
 */
namespace Game.Combat.SkillSystem;

public enum ProjectileAngleAnchor
{
    Caster = 0,
    Muzzle = 1,
    Target = 2,
    TowardTarget = 3,
    World = 4,
}
