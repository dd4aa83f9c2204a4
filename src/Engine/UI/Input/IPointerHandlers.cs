using System.Numerics;

namespace Toybox;

// What an element, or a component on it, may answer to. An event goes to the front element under the pointer, else to the
// nearest one above it in the tree that handles this kind.

public interface IHoverHandler
{
    void OnHover(Pointer pointer);
    void OnLeave(Pointer pointer);
}

public interface IPressHandler
{
    void OnPress(Pointer pointer);
    /// <summary>Comes after every press: let go anywhere, stolen by a drag, or lost with the window's focus.</summary>
    void OnRelease(Pointer pointer);
}

public interface IClickHandler
{
    void OnClick(Pointer pointer);
}

public interface IDragHandler
{
    /// <summary>Whether a pointer that moved so far since it went down drags this; if not, something further up may.</summary>
    bool WantsDrag(Vector2 move) => true;
    /// <summary>The pointer went down on it or inside it: whatever still glides stops.</summary>
    void OnTouch(Pointer pointer) { }
    void OnBeginDrag(Pointer pointer);
    void OnDrag(Pointer pointer);
    /// <summary>Comes after every begin.</summary>
    void OnEndDrag(Pointer pointer);
}

public interface IDropHandler
{
    /// <summary>Something else was let go over it; see <see cref="Pointer.Dragged"/>.</summary>
    void OnDrop(Pointer pointer);
}

public interface IWheelHandler
{
    /// <returns>Whether it used the wheel; if not, something further up may.</returns>
    bool OnWheel(float steps);
}
