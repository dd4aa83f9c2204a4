/*
 * Builds two tags, one with a price and one for what is free, on the same drawn paper. Paper
 * paints from back to front: a blurred shadow, the outline, a darker base, the light body and the
 * hole. Draw gives outline, base and body the same shape, so a change there reaches all three.
 */
namespace Game;

/// <summary>A paper label with a cut corner and a hole: what the pretend store asks, or what costs nothing.</summary>
public static class PaperTag
{
    static readonly TextStyle Price = new() { Face = Face.Title, Size = 38, Outline = 0 };

    /// <summary>Says that no money is taken.</summary>
    public static UiObject Pretend(string price) => new("Price", Paper)
    {
        Size = new(268, 70),
        Children = [new Label(Texts.Compose(() => $"<size=28><color=#7A5A6E>{Texts.Get("SHOP/Pretend")}</color></size> {price}"), Price) { Anchor = Anchor.Stretch, Margin = new(44, 0, 14, 6), Wraps = false }],
    };

    public static UiObject Free() => new("Free", Paper) { Size = new(190, 70), Children = [new Label("SHOP/Free", Price) { Anchor = Anchor.Stretch, Margin = new(38, 0, 14, 6) }] };

    static void Paper(SKCanvas c, SKRect box)
    {
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.35f), 6)) c.DrawRoundRect(new SKRect(box.Left, box.Top + 8, box.Right, box.Bottom + 10), 16, 16, soft);
        // The stroke is centred on the edge; the fill covers its inner half, and 5 of the 10 units
        // remain visible.
        using (var ink = Paints.Stroke(Palette.Plum, 10)) Draw(c, box, ink);
        using (var deep = Paints.Fill(Palette.CreamShade)) Draw(c, box, deep);
        // Shortens only this method's copy, as SKRect is a struct. The body then leaves 6 units of
        // the darker base showing below, and the hole is centred on the shorter body.
        box.Bottom -= 6;
        using (var body = Paints.Vertical(box.Top, box.Bottom, SKColors.White, Palette.Cream)) Draw(c, box, body);
        using var hole = Paints.Fill(Palette.Plum);
        c.DrawCircle(box.Left + 26, box.MidY, 8, hole);
    }

    /// <summary>
    /// Goes clockwise from the upper left cut. The right corners are arcs, so the lines stop 14
    /// units before them.
    /// </summary>
    static void Draw(SKCanvas c, SKRect box, SKPaint paint)
    {
        const float cut = 24;
        using var shape = new SKPathBuilder();
        shape.MoveTo(box.Left + cut, box.Top);
        shape.LineTo(box.Right - 14, box.Top);
        shape.ArcTo(14, 14, 0, SKPathArcSize.Small, SKPathDirection.Clockwise, box.Right, box.Top + 14);
        shape.LineTo(box.Right, box.Bottom - 14);
        shape.ArcTo(14, 14, 0, SKPathArcSize.Small, SKPathDirection.Clockwise, box.Right - 14, box.Bottom);
        shape.LineTo(box.Left + cut, box.Bottom);
        shape.LineTo(box.Left, box.Bottom - cut);
        shape.LineTo(box.Left, box.Top + cut);
        shape.Close();
        using var path = shape.Detach();
        c.DrawPath(path, paint);
    }
}
