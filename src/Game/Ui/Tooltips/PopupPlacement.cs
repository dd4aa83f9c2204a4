namespace Game;

/// <summary>Where a small popup stands beside what it points at. Points count from the middle of the canvas, y upwards.</summary>
/// <param name="Position">Of the popup's pivot.</param>
/// <param name="IsBelow">There was no room above the anchor.</param>
public readonly record struct PopupPlacement(Vector2 Position, bool IsBelow)
{
    /// <param name="pivotY">Of the popup, 0 at its lower edge.</param>
    /// <param name="offset">From the anchor; y counts away from it on either side.</param>
    /// <param name="padding">Kept free at the canvas's upper and side edges.</param>
    public static PopupPlacement At(Vector2 anchor, Vector2 canvas, Vector2 size, float pivotY, Vector2 offset, float padding)
    {
        var y = anchor.Y + offset.Y;
        var isBelow = y + size.Y * (1 - pivotY) > canvas.Y / 2 - padding;
        if (isBelow) y = anchor.Y - offset.Y - size.Y;
        return new(new(Clamp(anchor.X + offset.X, (canvas.X - size.X) / 2 - padding), y), isBelow);
    }

    /// <summary>The arrow's x from the popup's middle.</summary>
    public static float ArrowAt(float anchorX, float popupX, float width, float offsetFromEdge) => Clamp(anchorX - popupX, width / 2 - offsetFromEdge);

    /// <summary>What is too wide for its room stands in the middle.</summary>
    static float Clamp(float value, float reach) => reach > 0 ? Math.Clamp(value, -reach, reach) : 0;
}
