/*
 * Builds text keys from enum names: Head gives "EQMGENERIC/Type_Head".
 */
namespace Game.EquipmentSystem;

public static class EquipmentPartExtensions
{
    public static string GetPartName(this EquipmentPart part) => Texts.Get($"EQMGENERIC/Type_{part}");
}
