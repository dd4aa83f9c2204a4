namespace Game.EquipmentSystem;

/// <summary>What the player could fuse, as it was when the map was built.</summary>
public class FuseMap
{
    readonly OrderedDictionary<EquipmentData, Data> _map = [];

    /// <summary>Looks through all that the player owns.</summary>
    public void Build()
    {
        _map.Clear();
        var owned = new List<(OwnedItemEntity Item, EquipmentData Data)>();
        foreach (var item in Globals.PlayerInfo.GetAllOwnedItems())
            if (item.GetResourceEntity<EquipmentData>() is { } data) owned.Add((item, data));

        foreach (var (_, main) in owned)
        {
            if (!main.Fuseable || _map.ContainsKey(main)) continue;
            var materials = owned.FindAll(other => main.CanFuseWith(other.Data));
            _map.Add(main, new(main, materials.ConvertAll(material => material.Item), materials.Exists(material => material.Data.Id == main.Id)));
        }
    }

    public bool IsFuseable(EquipmentData main) => main.Fuseable && _map.TryGetValue(main, out var entry) && entry.IsFuseable;

    /// <summary>What may serve as material for it, its own copies included.</summary>
    public IReadOnlyList<OwnedItemEntity> GetFuseableItems(EquipmentData main) => _map.TryGetValue(main, out var entry) ? entry.List : [];

    public IEnumerable<Data> GetFuseables() => _map.Values.Where(entry => entry.IsFuseable);
    public bool AnyFuseableItems() => GetFuseables().Any();
    /// <summary>Whether "fuse all" has something to do: it leaves the rarer items alone.</summary>
    public bool AnyAutoFuseableItems() => GetFuseables().Any(entry => entry.MainEquipment.Rarity < Rarity.Epic);

    /// <summary>Tells the log what each owned epic item could be fused with.</summary>
    public void LogFuseMap()
    {
        foreach (var (main, entry) in _map)
        {
            if (main.Rarity != Rarity.Epic) continue;
            Log.Info($"Key: {main.TrackingName}: {entry.List.Count}, {main.FuseMaterialRequireCount}, {entry.IncludeMain}");
            foreach (var item in entry.List) Log.Info(item.GetResourceEntity<EquipmentData>()!.TrackingName);
        }
    }

    /// <param name="List">The owned items that it can be fused with.</param>
    /// <param name="IncludeMain">The list holds the item itself, which is then no material.</param>
    public record Data(EquipmentData MainEquipment, List<OwnedItemEntity> List, bool IncludeMain)
    {
        public bool IsFuseable => MainEquipment.Fuseable && List.Count - (IncludeMain ? 1 : 0) >= MainEquipment.FuseMaterialRequireCount;
    }
}
