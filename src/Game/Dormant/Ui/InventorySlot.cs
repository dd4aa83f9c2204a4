namespace Game;

/// <summary>A place for one <see cref="DraggableItem"/>.</summary>
public sealed class InventorySlot : Component, IDropHandler
{
    void IDropHandler.OnDrop(Pointer pointer)
    {
        if (Object.Children.Count == 0 && pointer.Dragged?.Get<DraggableItem>() is { } item) item.ParentAfterDrag = Object;
    }
}
