namespace Game.EquipmentSystem;

/// <summary>What the player sees among the items, and in which order: first what is worth wearing.</summary>
public sealed class InventorySortService(InventoryMap map)
{
    static readonly EquipmentDataRarityCompare ByRarity = new();

    public List<(EquipmentData Data, OwnedItemEntity Owned)> GetItems()
    {
        var player = Globals.PlayerInfo;
        var items = new List<(EquipmentData Data, OwnedItemEntity Owned)>();
        foreach (var owned in player.GetAllOwnedItems())
            if (owned.GetResourceEntity<EquipmentData>() is { IsMaterial: false } data && InventoryMap.WornParts.Contains(data.Type) && !player.IsItemEquipped(owned)) items.Add((data, owned));
        return [.. items.OrderByDescending(item => map.IsRecommended(item.Data)).ThenBy(static item => item.Data, ByRarity)];
    }
}
