/*
 * Tells GearLog which colour its sum takes: green, blue or white.
 */
namespace Game.Combat;

public enum GearLogType
{
    Damage = 0,
    Heal = 1,
    Shield = 2,
}
