using SkiaSharp;

namespace Toybox;

/// <summary>
/// Every shared element of the interface, as one call each, so that a panel is a panel everywhere. Sizes are canvas
/// units, y down. Blurs, clips and gradients are dear: record what you draw and replay it until it changes.
/// </summary>
public static partial class Painter
{
    static readonly SKPaint FadePaint = new();

    public const float Radius = 28, Outline = 5, Lip = 10;

    public static SKRect Box(float x, float y, float width, float height) => SKRect.Create(x, y, width, height);
    public static SKRect Around(float x, float y, float width, float height) => SKRect.Create(x - width / 2, y - height / 2, width, height);
    public static SKRect Grow(this SKRect r, float by) => new(r.Left - by, r.Top - by, r.Right + by, r.Bottom + by);

    /// <summary>The chunky block that panels, buttons and frames are made of: shadow, outline, lip, body, lit top edge.</summary>
    public static void Block(this SKCanvas c, SKRect r, Tone tone, float radius = Radius, float lip = Lip, float outline = Outline, bool shadow = true)
    {
        if (shadow)
        {
            using var soft = Paints.Blurred(Palette.PlumDeep.Fade(.38f), 9);
            c.DrawRoundRect(Box(r.Left - outline - 3, r.Top + 8, r.Width + 2 * outline, r.Height + outline + 6), radius + outline, radius + outline, soft);
        }
        // The outline is a larger shape below, not a stroke: corners then stay concentric.
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawRoundRect(r.Grow(outline), radius + outline, radius + outline, ink);
        using (var deep = Paints.Fill(tone.Deep)) c.DrawRoundRect(r, radius, radius, deep);
        var body = new SKRect(r.Left, r.Top, r.Right, r.Bottom - lip);
        using (var paint = Paints.Vertical(body.Top, body.Bottom, tone.Body.Mix(tone.Light, .35f), tone.Body)) c.DrawRoundRect(body, radius, radius, paint);
        var edge = Math.Min(5, r.Height * .06f);
        using var light = Paints.Vertical(body.Top, body.Top + body.Height * .55f, tone.Light.Fade(.95f), tone.Light.Fade(0));
        light.Style = SKPaintStyle.Stroke;
        light.StrokeWidth = edge;
        c.DrawRoundRect(body.Grow(-edge / 2), radius - edge / 2, radius - edge / 2, light);
    }

    /// <summary>The cream panel. Full-width ones take a radius of 44.</summary>
    public static void Panel(this SKCanvas c, SKRect r, float radius = Radius) => c.Block(r, Tone.Cream, radius);

    /// <summary>A sunken field: the shadow of its own upper rim falls into it.</summary>
    public static void Well(this SKCanvas c, SKRect r, SKColor colour, float radius = 20)
    {
        using (var body = Paints.Fill(colour)) c.DrawRoundRect(r, radius, radius, body);
        c.Save();
        c.ClipRound(r, radius);
        using var dark = Paints.Blurred(Palette.Plum.Fade(.35f), 5);
        dark.Style = SKPaintStyle.Stroke;
        dark.StrokeWidth = 10;
        c.DrawRoundRect(new SKRect(r.Left - 4, r.Top - 3, r.Right + 4, r.Bottom + 12), radius + 4, radius + 4, dark);
        c.Restore();
    }

    /// <summary>How far a button of this height sinks when it is pressed; what stands on it sinks with it.</summary>
    public static float ButtonLip(float height) => Math.Clamp(height * .1f, 10, 16);

    /// <summary>A button: a block with a thicker lip and a band of gloss.</summary>
    /// <param name="pressed">0 at rest, 1 pushed down on its lip; a little below 0 while it springs back.</param>
    public static void Button(this SKCanvas c, SKRect r, Tone tone, float radius = 32, float pressed = 0)
    {
        var lip = ButtonLip(r.Height);
        r.Top += lip * pressed;
        lip *= 1 - pressed;
        c.Block(r, tone, radius, lip);
        if (tone == Tone.Slate) return;
        c.Save();
        c.ClipRound(new SKRect(r.Left + 9, r.Top + 9, r.Right - 9, r.Top + (r.Height - lip) * .47f), radius - 9);
        using var gloss = Paints.Vertical(r.Top, r.Top + r.Height * .5f, SKColors.White.Fade(.42f), SKColors.White.Fade(.10f));
        c.DrawRect(r, gloss);
        c.Restore();
    }

    /// <summary>A dark pill for numbers. An icon on it overhangs the left end and is 1.22 times as high.</summary>
    public static void Pill(this SKCanvas c, SKRect r) => c.Block(r, Tone.Plum, r.Height / 2, 4, 4);

    /// <summary>The plate of an item: only its rim carries the tone, the field below the picture stays pale.</summary>
    public static void Tile(this SKCanvas c, SKRect r, Tone tone)
    {
        var unit = r.Width / 100;
        c.Block(r, tone, 18 * unit, 6 * unit, 4);
        var field = TileField(r);
        using var pale = Paints.Radial(new(field.MidX, field.MidY), field.Width * .75f, SKColors.White, tone.Light.Mix(SKColors.White, .5f), tone.Light);
        c.DrawRoundRect(field, 13 * unit, 13 * unit, pale);
    }

    /// <summary>The pale part of a tile. Its picture is centred there and measures 0.64 of the tile's width.</summary>
    public static SKRect TileField(SKRect r)
    {
        var unit = r.Width / 100;
        return new(r.Left + 7 * unit, r.Top + 7 * unit, r.Right - 7 * unit, r.Bottom - 13 * unit);
    }

    /// <summary>A progress bar: dark trough, lit fill with a streak of gloss.</summary>
    public static void Bar(this SKCanvas c, SKRect r, float share, Tone tone, float outline = 4)
    {
        var radius = r.Height / 2;
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawRoundRect(r.Grow(outline), radius + outline, radius + outline, ink);
        using (var trough = Paints.Fill(Palette.PlumSoft.Mix(Palette.Plum, .35f))) c.DrawRoundRect(r, radius, radius, trough);
        if (!(share > 0)) return;
        // Never shorter than it is high: a round end must stay round.
        var fill = new SKRect(r.Left, r.Top, r.Left + Math.Max(r.Height, r.Width * Math.Min(share, 1)), r.Bottom);
        using (var body = Paints.Vertical(r.Top, r.Bottom, tone.Light, tone.Body, tone.Body, tone.Deep)) c.DrawRoundRect(fill, radius, radius, body);
        using var gloss = Paints.Fill(SKColors.White.Fade(.45f));
        c.DrawRoundRect(new SKRect(fill.Left + radius * .7f, r.Top + r.Height * .16f, fill.Right - radius * .7f, r.Top + r.Height * .36f), radius, radius, gloss);
    }

    /// <summary>The title ribbon. Its tails hang lower than its face, lie behind it and reach 52 units out on both sides.</summary>
    public static void Ribbon(this SKCanvas c, SKRect r, Tone tone)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            float end = r.MidX + side * r.Width / 2, top = r.Top + 24, bottom = r.Bottom + 14;
            using var tail = Polygon((end - side * 50, top), (end + side * 52, top), (end + side * 26, r.MidY + 10), (end + side * 52, bottom), (end - side * 50, bottom));
            using (var ink = Paints.Stroke(Palette.Plum, 2 * Outline)) c.DrawPath(tail, ink);
            using var body = Paints.Vertical(top, bottom, tone.Deep, tone.Deep.Mix(Palette.Plum, .3f));
            c.DrawPath(tail, body);
        }
        c.Block(r, tone, 26);
    }

    /// <summary>A text in a box, for drawings that are recorded. What stands alone or changes is a <see cref="TextBlock"/>.</summary>
    public static void Text(this SKCanvas c, string text, SKRect box, TextStyle style)
    {
        using var block = new TextBlock(text, style) { Width = box.Width, Height = box.Height };
        block.Draw(c, box.Left, box.Top);
    }

    /// <summary>Replays a recorded drawing as one piece of glass.</summary>
    public static void DrawFaded(this SKCanvas c, SKPicture picture, float opacity, float x = 0, float y = 0)
    {
        if (opacity <= 0) return;
        if (opacity >= 1) { c.DrawPicture(picture, x, y); return; }
        FadePaint.Color = SKColors.White.Fade(opacity);
        c.DrawPicture(picture, x, y, FadePaint);
    }

    public static void ClipRound(this SKCanvas c, SKRect r, float radius)
    {
        using var shape = new SKRoundRect(r, Math.Max(0, radius));
        c.ClipRoundRect(shape, antialias: true);
    }

    public static SKPath Polygon(params ReadOnlySpan<(float X, float Y)> corners) => Shape(corners, close: true);

    static SKPath Shape(ReadOnlySpan<(float X, float Y)> corners, bool close)
    {
        Span<SKPoint> points = stackalloc SKPoint[corners.Length];
        for (var i = 0; i < corners.Length; i++) points[i] = new(corners[i].X, corners[i].Y);
        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close);
        return builder.Detach();
    }
}
