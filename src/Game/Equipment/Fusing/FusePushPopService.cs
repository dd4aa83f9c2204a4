/*
 * Keeps the slots of one fusion and raises an event for each change. It starts with a single empty
 * slot: the item pushed there becomes the main one and sets the slot count, and later items go
 * into the first gap. Popping the main item returns everything to that single empty slot.
 */
namespace Game.EquipmentSystem;

/// <summary>The places of one fusion. What lies in the first one decides how many there are.</summary>
public sealed class FusePushPopService
{
    List<OwnedItemEntity?> _materials = [null];

    public event Action<OwnedItemEntity>? OnMainMaterialPushed;
    public event Action? OnRequireReached, OnEmptyMaterials;
    public event Action<int, OwnedItemEntity>? OnMaterialPushed, OnMaterialPopped;

    /// <summary>Null while the table is empty.</summary>
    public EquipmentData? Main { get; private set; }
    public int MaterialRequireCount { get; private set; }
    /// <summary>What lies there, the main item first.</summary>
    public IReadOnlyList<OwnedItemEntity> Materials => [.. _materials.OfType<OwnedItemEntity>()];

    public OwnedItemEntity? At(int slot) => slot < _materials.Count ? _materials[slot] : null;
    public bool IsPushed(OwnedItemEntity item) => _materials.Contains(item);
    /// <summary>
    /// An empty table still holds one null, so it doesn't count as complete.
    /// </summary>
    public bool IsRequireReached() => !_materials.Contains(null);

    public void PushMaterial(OwnedItemEntity item)
    {
        var slot = _materials.IndexOf(null);
        // A full table or an item already on it changes nothing and raises no event.
        if (slot < 0 || IsPushed(item)) return;
        if (slot == 0)
        {
            Main = item.GetResourceEntity<EquipmentData>()!;
            MaterialRequireCount = Main.FuseMaterialRequireCount + 1;
            // The new list must exist before the item is written into it. A main item that
            // requires 2 materials gets 3 slots: itself in 0, the others in 1 and 2.
            _materials = [.. new OwnedItemEntity?[MaterialRequireCount]];
        }
        _materials[slot] = item;
        if (slot == 0) OnMainMaterialPushed?.Invoke(item);
        OnMaterialPushed?.Invoke(slot, item);
        if (IsRequireReached()) OnRequireReached?.Invoke();
    }

    /// <summary>With the main item all others leave, too.</summary>
    public void PopMaterial(OwnedItemEntity item)
    {
        var slot = _materials.IndexOf(item);
        if (slot < 0) return;
        _materials[slot] = null;
        if (slot == 0) ClearMaterials();
        // Raised after the reset, so listeners find the table already empty when the main item
        // goes. The materials that leave with it get no event of their own.
        OnMaterialPopped?.Invoke(slot, item);
        if (Main is null) OnEmptyMaterials?.Invoke();
    }

    public void ClearMaterials() => (_materials, Main, MaterialRequireCount) = ([null], null, 0);
}
