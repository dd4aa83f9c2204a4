/*
 * Tells EDamage whose stats weigh a hit: a monster's or a player's.
 */
namespace Game.Combat.SkillSystem;

public enum EDamageFormula
{
    DamagingMonster = 0,
    DamagingPlayer = 1,
}
