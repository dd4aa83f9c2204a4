/*
 * Decides which lifesteal bonus and which target modifier EDamage reads.
 */
namespace Game.Combat.SkillSystem;

public enum EDamageAttackType
{
    Melee = 0,
    Ranged = 1,
}
