/*
 * Lists the parts; their names also form text keys.
 */
namespace Game.EquipmentSystem;

public enum EquipmentPart
{
    None = 0,
    Head = 1,
    Body = 2,
    Weapon = 3,
    Accessory = 4,
    Character = 5,
    Relic = 6,
}
