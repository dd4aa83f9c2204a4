namespace Game.EquipmentSystem;

/// <summary>Turns several items into a better one. What goes and what comes happens in one frame, so that both are saved or neither.</summary>
public static class Fusion
{
    /// <param name="materials">The main item first.</param>
    /// <returns>Null when it can't be done: then nothing has changed.</returns>
    public static OwnedItemEntity? Fuse(IReadOnlyList<OwnedItemEntity> materials)
    {
        var player = Globals.PlayerInfo;
        if (materials.Count == 0 || materials[0].GetResourceEntity<EquipmentData>() is not { Fuseable: true, Next: { } next } main) return null;
        if (materials.Count != main.FuseMaterialRequireCount + 1 || materials.Distinct().Count() != materials.Count || materials.Any(item => !player.GetAllOwnedItems().Contains(item))) return null;
        if (materials.Skip(1).Any(item => item.GetResourceEntity<EquipmentData>() is not { } data || !main.CanFuseWith(data))) return null;
        return Turn(materials, next);
    }

    /// <summary>Fuses everything below Epic that can be fused.</summary>
    /// <returns>What came of it; it is granted already.</returns>
    public static List<ResourceRewardData> AutoFuseAll()
    {
        var map = new FuseMap();
        map.Build();
        var player = Globals.PlayerInfo;
        var results = new List<ResourceRewardData>();
        foreach (var entry in map.GetFuseables().ToArray())
        {
            var (main, needed) = (entry.MainEquipment, entry.MainEquipment.FuseMaterialRequireCount);
            if (main.Rarity >= Rarity.Epic || needed == 0 || main.Next is not { } next) continue;
            // An item may stand in the list of a second one, too.
            var owned = entry.List.Where(player.GetAllOwnedItems().Contains).ToList();
            var count = owned.Count / needed;
            for (var k = 0; k < count; k++) Turn(owned.GetRange(k * needed, needed), next);
            if (count > 0) results.Add(new(next.Id, count));
        }
        return results;
    }

    static OwnedItemEntity Turn(IReadOnlyList<OwnedItemEntity> materials, EquipmentData next)
    {
        var player = Globals.PlayerInfo;
        var isWorn = materials.Any(player.IsItemEquipped);
        var result = player.ReceiveItem(next.Id, "fusion");
        foreach (var item in materials)
        {
            player.UnequipItem(item);
            player.RemoveItem(item);
        }
        if (isWorn) player.EquipItem(result);
        player.InvokeEquipmentFused([.. materials], result);
        return result;
    }
}
