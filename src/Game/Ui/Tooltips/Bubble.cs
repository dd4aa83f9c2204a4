namespace Game;

/// <summary>What small popups beside other things have in common.</summary>
static class Bubble
{
    public static readonly Vector2 TailSize = new(56, 34);

    /// <summary>The point of a speech bubble, downwards. It lies over the bubble's edge and opens it.</summary>
    public static UiObject Tail() => new("Arrow", LowerTail) { Size = TailSize, IgnoresLayout = true, Pivot = new(.5f, 1) };

    /// <summary>At the lower edge it goes on in the shade of the lip, at the upper one in the light.</summary>
    public static readonly Look LowerTail = Tail(Tone.Cream.Deep), UpperTail = Tail(SKColors.White);

    /// <summary>Whether a tap began that is meant to close what was opened in that frame. The press that opened it isn't.</summary>
    public static bool IsTappedAway(long openedAt) => Input.Pressed && Time.FrameCount != openedAt;

    /// <summary>Whether a tip has served: a tap came, or what it points at has left the screen.</summary>
    public static bool IsOver(long openedAt, SceneObject? anchor) => IsTappedAway(openedAt) || anchor is not { IsDestroyed: false, ActiveInHierarchy: true } || IsFadedOut(anchor);

    static bool IsFadedOut(SceneObject anchor)
    {
        for (var part = anchor; part is not null; part = part.Parent)
            if (part is UiObject { Alpha: 0 }) return true;
        return false;
    }

    /// <summary>The middle of an element, or of something in the world, on the canvas.</summary>
    /// <param name="offset">In the anchor's own measure.</param>
    public static Vector2 PointOf(SceneObject anchor, Vector2 offset = default) =>
        anchor is UiObject element ? element.Middle + offset
        : Camera.Main is { } camera ? camera.WorldToCanvas(anchor.WorldPosition + offset)
        : anchor.WorldPosition + offset;

    public static Tween PopIn(UiObject bubble)
    {
        bubble.Scale = new(.6f);
        return Tween.Scale(bubble, 1, .2f).Ease(Ease.OutBack).Unscaled();
    }

    static Look Tail(SKColor colour) => (c, box) =>
    {
        c.ClipRect(new(-box.Width, 0, 2 * box.Width, 2 * box.Height));
        using var point = Painter.Polygon((box.Left, -20), (box.Left, Painter.Outline), (box.MidX, box.Bottom), (box.Right, Painter.Outline), (box.Right, -20));
        using (var ink = Paints.Stroke(Palette.Plum, 2 * Painter.Outline)) c.DrawPath(point, ink);
        using var fill = Paints.Fill(colour);
        c.DrawPath(point, fill);
    };
}
