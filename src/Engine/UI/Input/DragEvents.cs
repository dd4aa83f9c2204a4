namespace Toybox;

/// <summary>Makes an element draggable. Separate from <see cref="PointerEvents"/>, since whatever handles drags keeps them from a scroll area around it.</summary>
public sealed class DragEvents : Component, IDragHandler, IDropHandler
{
    public event Action<Pointer>? Began, Moved, Ended, Dropped;

    void IDragHandler.OnBeginDrag(Pointer pointer) => Began?.Invoke(pointer);
    void IDragHandler.OnDrag(Pointer pointer) => Moved?.Invoke(pointer);
    void IDragHandler.OnEndDrag(Pointer pointer) => Ended?.Invoke(pointer);
    void IDropHandler.OnDrop(Pointer pointer) => Dropped?.Invoke(pointer);
}
