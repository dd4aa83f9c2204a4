namespace Game;

/// <summary>Where gears that are carried can be let go: a place for one that shall come along, or the list of the others.</summary>
public sealed class GearSlot : Component
{
    public bool isGearInventory { get; init; }
    public UiObject? currentItem { get; private set; }
    public List<UiObject> currentListItem { get; } = [];

    /// <summary>Takes a gear in, and lets runs offer it or not.</summary>
    public void Put(UiObject item)
    {
        item.SetParent(Object, keepWorld: false);
        (item.Anchor, item.Pivot, item.Position) = (Anchor.Center, new(.5f), Vector2.Zero);
        if (isGearInventory)
        {
            currentListItem.Add(item);
            item.SiblingIndex = 0;
            item.Require<ItemDragHandler>().Unequip();
        }
        else
        {
            currentItem = item;
            item.Require<ItemDragHandler>().Equip();
        }
    }

    public void Remove(UiObject item)
    {
        currentListItem.RemoveAll(other => other == item || !other.Exists());
        if (currentItem == item) currentItem = null;
    }
}
