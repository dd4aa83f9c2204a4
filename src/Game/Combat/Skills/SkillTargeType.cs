/*
 * Numbers what a skill acts on; ActivateBaseOnGearComponent treats values above Gear as lying
 * beyond its own gear, so the order counts.
 */
namespace Game.Combat.SkillSystem;

public enum SkillTargeType
{
    Owner = 0,
    Gear = 1,
    GearNearby = 2,
    AllGears = 3,
    Monster = 4,
    Player = 5,
}
