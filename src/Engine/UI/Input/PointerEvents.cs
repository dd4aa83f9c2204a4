using System.Numerics;

namespace Toybox;

/// <summary>Pointer events of an element as plain events, for what needs no class of its own.</summary>
public sealed class PointerEvents : Component, IHoverHandler, IPressHandler, IClickHandler
{
    public event Action<Pointer>? Entered, Left, Pressed, Released, Clicked;

    void IHoverHandler.OnHover(Pointer pointer) => Entered?.Invoke(pointer);
    void IHoverHandler.OnLeave(Pointer pointer) => Left?.Invoke(pointer);
    void IPressHandler.OnPress(Pointer pointer) => Pressed?.Invoke(pointer);
    void IPressHandler.OnRelease(Pointer pointer) => Released?.Invoke(pointer);
    void IClickHandler.OnClick(Pointer pointer) => Clicked?.Invoke(pointer);
}
