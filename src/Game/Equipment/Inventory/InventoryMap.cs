namespace Game.EquipmentSystem;

/// <summary>What is worn on the four parts, and the best that the player owns for each, as it was when the map was built.</summary>
public sealed class InventoryMap
{
    public static readonly EquipmentPart[] WornParts = [EquipmentPart.Head, EquipmentPart.Body, EquipmentPart.Weapon, EquipmentPart.Accessory];

    readonly Dictionary<EquipmentPart, OwnedItemEntity?> _currentEquippedItems = [];
    readonly Dictionary<EquipmentPart, int> _highestRarityCompare = [];

    public IReadOnlyDictionary<EquipmentPart, OwnedItemEntity?> CurrentEquippedItems => _currentEquippedItems;
    public IReadOnlyDictionary<EquipmentPart, int> HighestRarityCompares => _highestRarityCompare;

    public void Build()
    {
        var player = Globals.PlayerInfo;
        foreach (var part in WornParts) (_currentEquippedItems[part], _highestRarityCompare[part]) = (player.GetEquippmentEquippedAtPart(part), 0);
        foreach (var item in player.GetAllOwnedItems())
            if (item.GetResourceEntity<EquipmentData>() is { IsMaterial: false } data && _highestRarityCompare.TryGetValue(data.Type, out var highest))
                _highestRarityCompare[data.Type] = Math.Max(highest, data.CompareRarity);
    }

    public bool HasEquipped(EquipmentData data) => _currentEquippedItems.GetValueOrDefault(data.Type) is not null;

    public bool IsBetterThanEquipped(EquipmentData data)
    {
        if (_currentEquippedItems.GetValueOrDefault(data.Type)?.GetResourceEntity<EquipmentData>() is not { } worn) return true;
        return worn.CompareRarity == data.CompareRarity ? worn.Tier < data.Tier : worn.CompareRarity < data.CompareRarity;
    }

    /// <summary>The best there is for its part, and better than what is worn there.</summary>
    public bool IsRecommended(EquipmentData data) => IsBetterThanEquipped(data) && data.CompareRarity == _highestRarityCompare.GetValueOrDefault(data.Type);
}
