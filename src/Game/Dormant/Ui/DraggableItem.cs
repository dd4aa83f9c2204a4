namespace Game;

/// <summary>An element that can be carried from one <see cref="InventorySlot"/> to another. Let go elsewhere, it returns.</summary>
public sealed class DraggableItem : Component, IDragHandler
{
    Vector2 _dragOffset, _place;

    /// <summary>Where it hangs while it is carried; left out, above everything else on its canvas.</summary>
    public SceneObject? Root { get; init; }
    /// <summary>Where it lands.</summary>
    public SceneObject? ParentAfterDrag { get; set; }

    void IDragHandler.OnBeginDrag(Pointer pointer)
    {
        var item = (UiObject)Object;
        (ParentAfterDrag, _place) = (item.Parent, item.Position);
        item.SetParent(Root ?? item.Canvas);
        item.MoveToFront();
        _dragOffset = pointer.Position - item.WorldPosition;
    }

    void IDragHandler.OnDrag(Pointer pointer) => Object.WorldPosition = pointer.Position - _dragOffset;

    void IDragHandler.OnEndDrag(Pointer pointer)
    {
        Object.SetParent(ParentAfterDrag, keepWorld: false);
        Object.Position = _place;
    }
}
