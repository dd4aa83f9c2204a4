/*
 * Turns an anchor's place on the canvas into positions for a popup and its arrow. UpdatePosition
 * stores the anchor, and Begin, run by OnStart, settles which panel is moved. Placing needs both,
 * so whichever comes second does it. An anchor that moves isn't followed until UpdatePosition or
 * UpdatePopupPosition is called again.
 */
namespace Game;

/// <summary>A popup that places itself beside its anchor, with an arrow that points there.</summary>
public abstract class AutoPositionPopup : Component
{
    UiObject? _popupRectTransform;

    /// <summary>The panel to place; left out, it is the own object.</summary>
    protected UiObject? PopupPanel { get; init; }
    protected UiObject? Arrow { get; init; }
    protected SceneObject? PointsAt { get; private set; }
    protected Vector2 Offset { get; set; }
    protected float ArrowOffsetFromEdge { get; init; } = 30;
    protected float ScreenPadding { get; init; } = 20;
    protected Vector2 ArrowAboveOffset { get; init; }
    protected Vector2 ArrowBelowOffset { get; init; }

    protected override void OnStart() => Begin();

    protected virtual void Begin()
    {
        _popupRectTransform = PopupPanel ?? (UiObject)Object;
        UpdatePopupPosition();
    }

    protected virtual void UpdatePopupPosition()
    {
        // Before Begin the panel is still null, so an early UpdatePosition only stores its anchor.
        if (!PointsAt.Exists() || _popupRectTransform is not { Canvas: { } canvas } popup) return;
        // From the canvas's corner to its middle: on a canvas 1000 wide, x 700 becomes 200.
        var point = Bubble.PointOf(PointsAt) - canvas.Size / 2;
        var place = PopupPlacement.At(point, canvas.Size, popup.Size, popup.Pivot.Y, Offset, ScreenPadding);
        popup.Position = place.Position;
        UpdateArrow(point, place.Position, popup.Size, place.IsBelow);
    }

    protected virtual void UpdateArrow(Vector2 anchorLocalPos, Vector2 popupPos, Vector2 popupSize, bool showBelow)
    {
        if (Arrow is null) return;
        var x = PopupPlacement.ArrowAt(anchorLocalPos.X, popupPos.X, popupSize.X, ArrowOffsetFromEdge);
        // Below the anchor the arrow sits on the popup's upper edge and is turned over, otherwise
        // on the lower one.
        Arrow.Position = showBelow ? new Vector2(x, popupSize.Y / 2) + ArrowBelowOffset : new Vector2(x, -popupSize.Y / 2) + ArrowAboveOffset;
        Arrow.Rotation = showBelow ? 180 : 0;
    }

    public virtual void UpdatePosition(SceneObject anchor)
    {
        PointsAt = anchor;
        UpdatePopupPosition();
    }
}
