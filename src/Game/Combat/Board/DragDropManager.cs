/*
 * Polls the input once a frame and carries one DragDropHandler from press to release. Press picks
 * the handler, OnLateUpdate moves it, and Release drops it or LetGo returns it. These steps share
 * only _dragDropHandler, which is null whenever the hand is empty.
 */
namespace Game.Combat;

/// <summary>Gives what lies under the pointer into the player's hand. There is one hand.</summary>
public class DragDropManager : Component
{
    DragDropHandler? _dragDropHandler;

    public int ItemLayerMask { get; init; } = Layers.GearsMask;

    protected override void OnUpdate()
    {
        // A handler that was destroyed or ended its drag by itself is forgotten before the input
        // is read, else Press would take the hand for full.
        if (_dragDropHandler is not null && !(_dragDropHandler.Exists() && _dragDropHandler.IsDragging)) _dragDropHandler = null;
        if (Input.Pressed) Press();
        if (Input.WasPressed("Escape")) LetGo();
        if (!Input.Released) return;
        // Lost input is no drop: the item goes back, and no area gets a click.
        if (Engine.Current.Input.Lost) LetGo();
        else Release();
    }

    protected override void OnLateUpdate()
    {
        if (_dragDropHandler.Exists()) _dragDropHandler.CustomOnMouseDrag(Pointer);
    }

    protected override void OnDisable() => LetGo();

    static Vector2 Pointer => Camera.Main?.CanvasToWorld(Input.Position) ?? default;

    void Press()
    {
        if (_dragDropHandler is not null) return;
        var pointer = Pointer;
        var nearest = float.MaxValue;
        DragDropHandler? found = null;
        foreach (var collider in Triggers.At(pointer, ItemLayerMask))
        {
            if (collider.Object.Get<DragDropHandler>() is not { Interactable: true } handler) continue;
            var distance = Vector2.DistanceSquared(pointer, collider.Object.WorldPosition);
            // The distance runs to the object's position, not to the collider that was hit, so an
            // object of several boxes counts the same for each. On a tie the first one found
            // stays.
            if (distance >= nearest) continue;
            (nearest, found) = (distance, handler);
        }
        if (found is null) return;
        found.CustomOnMouseDown(pointer);
        // The handler may refuse the press; it is held only if it now reports a drag.
        if (found.IsDragging) _dragDropHandler = found;
    }

    void Release()
    {
        var pointer = Pointer;
        if (_dragDropHandler is { } held)
        {
            // The last bit of the way counts, too.
            held.CustomOnMouseDrag(pointer);
            held.CustomOnMouseUp();
            _dragDropHandler = null;
        }
        // Over the UI the held item has been dropped all the same, but the area below gets no
        // click.
        if (Ui.IsPointerOver) return;
        foreach (var collider in Triggers.At(pointer))
        {
            if (collider.Object.Get<DropArea>() is not { } area) continue;
            area.OnClick();
            break;
        }
    }

    /// <summary>The player no longer holds it, but hasn't dropped it anywhere either.</summary>
    void LetGo()
    {
        if (_dragDropHandler.Exists()) _dragDropHandler.Return();
        _dragDropHandler = null;
    }
}
