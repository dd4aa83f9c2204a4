/*
 * Compares the pointer with the last frame and sends hover, press, click, drag, drop and wheel
 * events to the nearest handler at or above the front element. Update does this once per call in a
 * fixed order: find what is under the pointer, hover, press, decide on a drag, move it, then let
 * go. A press remembers its candidates in fields, and these live until the release, a lost pointer
 * or the next press. Handlers share one Pointer object, which is rewritten in place.
 */
using System.Numerics;

namespace Toybox;

/// <summary>Turns the pointer's state into events for the elements below it.</summary>
sealed class PointerRouter(InterfaceView view)
{
    // Less is a tap with an unsteady finger.
    const float DragDistance = 18;

    readonly Pointer _pointer = new();
    UiObject? _hovered, _pressed, _clicked, _touched, _dragged;
    bool _dragging, _decided;

    /// <summary>The front element that catches the pointer.</summary>
    public UiObject? Over { get; private set; }

    public void Update(InputState input)
    {
        _pointer.Delta = input.Position - _pointer.Position;
        _pointer.Position = input.Position;
        _pointer.Over = Over = view.Hit(input.Position);
        Hover();
        if (input.Pressed) Press();
        // Also in the frame of the release: a quick flick is no tap.
        if (_touched is not null && !_decided) DecideDrag();
        // A dragged element that was destroyed or switched off loses its drag before a move is
        // sent to it.
        if (_dragging && !IsThere(_dragged)) EndDrag();
        if (_dragging && _pointer.Delta != Vector2.Zero) Call<IDragHandler>(_dragged!, static (h, p) => h.OnDrag(p));
        // Losing the pointer wins over a release in the same frame, so it causes neither drop nor
        // click.
        if (input.Lost) Cancel();
        else if (input.Released) Release();
        if (input.Wheel != 0) Wheel(input.Wheel);
    }

    void Hover()
    {
        var now = Find<IHoverHandler>(Over);
        if (now == _hovered) return;
        var before = _hovered;
        _hovered = now;
        if (before.Exists()) Call<IHoverHandler>(before, static (h, p) => h.OnLeave(p));
        if (now is not null) Call<IHoverHandler>(now, static (h, p) => h.OnHover(p));
    }

    void Press()
    {
        // If the last release was never seen, the earlier press and drag are closed first, so that
        // their handlers get their ending.
        CancelPress();
        if (_dragging) EndDrag();
        _pointer.PressedAt = _pointer.Position;
        _touched = Over;
        _decided = false;
        _clicked = Find<IClickHandler>(Over);
        // The touch goes to the handlers further up too, not just the nearest, so that outer
        // gliding areas stop as well.
        for (var at = Find<IDragHandler>(Over); at is not null; at = Find<IDragHandler>(at.Parent)) Call<IDragHandler>(at, static (h, p) => h.OnTouch(p));
        _pressed = Find<IPressHandler>(Over);
        if (_pressed is not null) Call<IPressHandler>(_pressed, static (h, p) => h.OnPress(p));
    }

    void DecideDrag()
    {
        var move = _pointer.Position - _pointer.PressedAt;
        // Measured straight from the press: a move of (12, 12) is about 17 long and waits, (15,
        // 10) is just over 18 and decides.
        if (move.Length() < DragDistance) return;
        // Asked once per press. If nobody wants the drag, later moves don't ask again and the
        // click stays possible.
        _decided = true;
        if (!IsThere(_touched)) return;
        for (var at = Find<IDragHandler>(_touched); at is not null; at = Find<IDragHandler>(at.Parent))
        {
            if (!Handler<IDragHandler>(at)!.WantsDrag(move)) continue;
            (_dragged, _dragging) = (at, true);
            _pointer.Dragged = at;
            // A drag takes the press away from another element at once, while the dragged element
            // keeps its own until the pointer is let go.
            if (at != _pressed) CancelPress();
            _clicked = null;
            Call<IDragHandler>(at, static (h, p) => h.OnBeginDrag(p));
            return;
        }
    }

    void Release()
    {
        var clicked = _clicked;
        // Handlers thus see the release before the drop, the end of the drag and the click.
        CancelPress();
        if (_dragging)
        {
            // What is dragged mostly lies under the pointer itself; the receiver is what it lies on.
            if (Find<IDropHandler>(view.Hit(_pointer.Position, except: _dragged)) is { } receiver) Call<IDropHandler>(receiver, static (h, p) => h.OnDrop(p));
            EndDrag();
        }
        // A click needs the same handler under the pointer as at the press; a drag that began has
        // already cleared it.
        if (clicked.Exists() && clicked == Find<IClickHandler>(Over)) Call<IClickHandler>(clicked, static (h, p) => h.OnClick(p));
        _clicked = _touched = null;
    }

    void Cancel()
    {
        CancelPress();
        if (_dragging) EndDrag();
        _clicked = _touched = null;
    }

    void CancelPress()
    {
        var pressed = _pressed;
        // Cleared before the call, so that a handler leading back here can't be sent a second
        // release.
        _pressed = null;
        if (pressed.Exists()) Call<IPressHandler>(pressed, static (h, p) => h.OnRelease(p));
    }

    void EndDrag()
    {
        var dragged = _dragged;
        _dragging = false;
        // An element that is merely switched off still gets its end. Pointer.Dragged is emptied
        // only afterwards, so the handler can read it.
        if (dragged.Exists()) Call<IDragHandler>(dragged, static (h, p) => h.OnEndDrag(p));
        _dragged = _pointer.Dragged = null;
    }

    void Wheel(float steps)
    {
        for (var at = Find<IWheelHandler>(Over); at is not null; at = Find<IWheelHandler>(at.Parent))
            if (Handler<IWheelHandler>(at)!.OnWheel(steps)) return;
    }

    static bool IsThere(UiObject? o) => o.Exists() && o.ActiveInHierarchy;

    /// <summary>The nearest element from here upwards that handles this kind of event and may answer.</summary>
    static UiObject? Find<T>(SceneObject? from) where T : class
    {
        for (var at = from; at is not null; at = at.Parent)
            if (at is UiObject element && Handler<T>(element) is not null) return element.IsInteractable ? element : null;
        return null;
    }

    static T? Handler<T>(UiObject element) where T : class => element as T ?? element.Get<T>();

    void Call<T>(UiObject element, Action<T, Pointer> call) where T : class
    {
        try
        {
            // The element answers first, then its active components. An exception is logged and
            // skips the remaining handlers of this one event.
            if (element is T own) call(own, _pointer);
            for (var i = 0; i < element.Components.Count; i++)
                if (element.Components[i] is T handler && element.Components[i] is { IsActive: true, IsDestroyed: false }) call(handler, _pointer);
        }
        catch (Exception error) { Log.Error(error, $"{element.Path}: {typeof(T).Name}"); }
    }
}
