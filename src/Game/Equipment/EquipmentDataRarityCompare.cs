/*
 * Sorts by rank, then tier, part and name key, each asked only when those before it tie. Rank and
 * tier compare y with x, which puts high values first.
 */
namespace Game.EquipmentSystem;

/// <summary>The order of every list of equipment: the best first.</summary>
public class EquipmentDataRarityCompare : IComparer<EquipmentData>
{
    public int Compare(EquipmentData? x, EquipmentData? y)
    {
        if (x is null || y is null) return 0;
        var order = y.CompareRarity.CompareTo(x.CompareRarity);
        if (order == 0) order = y.Tier.CompareTo(x.Tier);
        if (order == 0) order = GetTypeOrder(x.Type).CompareTo(GetTypeOrder(y.Type));
        return order != 0 ? order : string.CompareOrdinal(x.NameKey, y.NameKey);
    }

    /// <summary>
    /// Parts not named here, such as Relic, tie at 999 and come last.
    /// </summary>
    public static int GetTypeOrder(EquipmentPart part) => part switch
    {
        EquipmentPart.Weapon => 0,
        EquipmentPart.Body => 1,
        EquipmentPart.Head => 2,
        EquipmentPart.Accessory => 3,
        _ => 999,
    };
}
