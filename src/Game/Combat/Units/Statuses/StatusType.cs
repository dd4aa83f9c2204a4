/*
 * Names the kinds of status; StatusMarks walks from BuffResistancePhysical to BuffResistanceIce as
 * a range, so these five must stay consecutive.
 */
namespace Game.Combat;

public enum StatusType
{
    None = 0,
    Slow = 1,
    Poison = 2,
    StatBuff = 3,
    StatDebuff = 4,
    Hex = 5,
    BuffResistancePhysical = 6,
    BuffResistanceFire = 7,
    BuffResistancePlant = 8,
    BuffResistanceElectric = 9,
    BuffResistanceIce = 10,
    DebuffResistancePhysical = 11,
    DebuffResistanceFire = 12,
    DebuffResistancePlant = 13,
    DebuffResistanceElectric = 14,
    DebuffResistanceIce = 15,
}
