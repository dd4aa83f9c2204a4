/*
 * A drag lifts the card onto the canvas, lets it follow the pointer and, at the end, looks for a
 * GearSlot below it. GearSlot.Put then takes the card in and calls back Equip or Unequip here,
 * which change the player's gear. Without a usable slot the card returns to its old parent.
 */
namespace Game;

/// <summary>A gear's card that can be carried from one <see cref="GearSlot"/> to another. What lies there already changes places with it.</summary>
public sealed class ItemDragHandler : Component, IDragHandler
{
    SceneObject? originalParent;

    OwnedItemEntity? OwnedItem => Object.Get<GearInfo>()?.OwnedGear;

    public bool CanEquip() => OwnedItem is not null;

    public void Equip()
    {
        if (CanEquip()) Globals.PlayerInfo.EquipGear(OwnedItem!);
    }

    public void Unequip()
    {
        if (CanEquip()) Globals.PlayerInfo.UnEquipGear(OwnedItem!);
    }

    void IDragHandler.OnBeginDrag(Pointer pointer)
    {
        var card = (UiObject)Object;
        originalParent = card.Parent;
        card.SetParent(card.Canvas);
        card.MoveToFront();
        (card.BlocksHits, card.Alpha) = (false, .6f);
    }

    void IDragHandler.OnDrag(Pointer pointer) => Object.WorldPosition = pointer.Position;

    void IDragHandler.OnEndDrag(Pointer pointer)
    {
        var card = (UiObject)Object;
        (card.BlocksHits, card.Alpha) = (true, 1);
        // Comes from the remembered parent, because during the drag the card hangs on the canvas.
        var source = originalParent?.Get<GearSlot>();
        if (SlotAt(pointer.Over) is not { } target || source is null || target == source)
        {
            card.SetParent(originalParent, keepWorld: false);
            (card.SiblingIndex, card.Position) = (0, Vector2.Zero);
            return;
        }
        source.Remove(card);
        // The inventory list never sets currentItem, so a card dropped there joins it without a
        // swap.
        if (target.currentItem is { } other)
        {
            target.Remove(other);
            source.Put(other);
        }
        // Comes last: when the card is from the list, the old gear is unequipped before this one
        // is equipped.
        target.Put(card);
    }

    static GearSlot? SlotAt(SceneObject? at)
    {
        // The pointer may be over something inside a slot, so the search climbs through the
        // parents.
        for (; at is not null; at = at.Parent)
            if (at.Get<GearSlot>() is { } slot) return slot;
        return null;
    }
}
