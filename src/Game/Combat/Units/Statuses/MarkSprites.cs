/*
 * Draws the signs that AilmentMark hangs on units and offers each as a sprite. One table pairs a
 * canvas size with a drawing routine, and the properties pick from it by position. The routines
 * draw around the origin and mostly layer from back to front: a wide dark stroke or fill, the body
 * over it, then a highlight. Armour lays its plates first and reuses Dome for the rest.
 */
namespace Game.Combat;

/// <summary>The signs of what lasts on somebody, as far as no icon has them.</summary>
static class MarkSprites
{
    /// <summary>
    /// The properties below read this table by index, so a new entry belongs at the end. Each size
    /// must hold the drawing with its outline: the puddle is 220 wide plus a stroke of 8, which
    /// makes 228 of 240.
    /// </summary>
    static readonly DrawnSprites All = new(2,
        (new(60, 60), static c => Bubble(c, 22)), (new(80, 110), Bolt), (new(120, 60), static c => Chevron(c, 34)), (new(240, 64), static c => Puddle(c, 220, 44)),
        (new(70, 70), static c => Plus(c, 22)), (new(230, 240), static c => Ice(c, 196, 200)), (new(124, 44), Halo), (new(230, 230), static c => Dome(c, 106, Palette.SkyDeep, Palette.Sky, Palette.SkyLight)), (new(220, 90), static c => Circle(c, 100, Tone.Green)),
        (new(230, 230), Armour));

    public static Sprite BubbleSign => All[0];
    public static Sprite BoltSign => All[1];
    public static Sprite ChevronSign => All[2];
    public static Sprite PuddleSign => All[3];
    public static Sprite PlusSign => All[4];
    public static Sprite IceSign => All[5];
    public static Sprite HaloSign => All[6];
    public static Sprite DomeSign => All[7];
    public static Sprite CircleSign => All[8];

    public static Sprite ArmourSign => All[9];

    static void Bubble(SKCanvas c, float r)
    {
        // The ink is a larger disc, not a stroke: at r = 22 it reaches 27.3, so about 5 show
        // around the skin.
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawCircle(0, 0, r * 1.24f, ink);
        using (var skin = Paints.Radial(default, r, Palette.GreenLight, Palette.Green)) c.DrawCircle(0, 0, r, skin);
        using var shine = Paints.Stroke(SKColors.White, r * .26f);
        // The box takes full widths, so this arc runs at .575 r, well inside the bubble. Angles
        // start at the right and negative ones go up, which puts the shine at the upper right.
        c.DrawArc(Painter.Around(0, 0, r * 1.15f, r * 1.15f), -80, 60, false, shine);
    }

    static void Bolt(SKCanvas c)
    {
        // The bolt's points run from -.98 to 0 in height. Scaled by 92 and moved down 46, they
        // span about -44 to 46, so the bolt sits in the middle of its canvas.
        c.Translate(-4, 46);
        c.Scale(92);
        using var bolt = Painter.Polygon((-.1f, 0), (-.26f, -.5f), (0, -.44f), (-.14f, -.98f), (.34f, -.34f), (.08f, -.38f), (.14f, 0));
        // Stroke widths are scaled as well: .12 becomes about 11 units. The body then covers the
        // inner half, leaving some 5.5 as outline.
        using (var ink = Paints.Stroke(Palette.Plum, .12f)) c.DrawPath(bolt, ink);
        using var body = Paints.Vertical(-1, 0, Palette.Hex("FFFBB0"), Palette.Hex("FFDC26"));
        c.DrawPath(bolt, body);
    }

    static void Chevron(SKCanvas c, float size)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(-size, -size * .4f);
        // Y grows downwards, so the middle point is the lowest and the chevron points down.
        builder.LineTo(0, size * .4f);
        builder.LineTo(size, -size * .4f);
        using var path = builder.Detach();
        using (var ink = Paints.Stroke(Palette.Plum, size * .8f)) c.DrawPath(path, ink);
        // Both strokes follow the same path; at size 34 they are 27.2 and 15 wide, which leaves
        // about 6 of plum on either side.
        using var blue = Paints.Stroke(Palette.SkyLight, size * .44f);
        c.DrawPath(path, blue);
    }

    static void Puddle(SKCanvas c, float w, float h)
    {
        var box = Painter.Around(0, 0, w, h);
        using (var ink = Paints.Stroke(Palette.SkyDeep, 8)) c.DrawOval(box, ink);
        using (var body = Paints.Vertical(box.Top, box.Bottom, Palette.Hex("D9F6FF"), Palette.Sky)) c.DrawOval(box, body);
        using var shine = Paints.Stroke(SKColors.White, 4);
        // From 100 to 160 degrees is the lower left, as 90 points straight down.
        c.DrawArc(box.Grow(-8), 100, 60, false, shine);
    }

    static void Plus(SKCanvas c, float size)
    {
        // Colour is the outer loop so that both plum bars lie below both green ones. Drawn bar by
        // bar, the second one's plum would cut through the first one's green.
        foreach (var (colour, width) in (ReadOnlySpan<(SKColor, float)>)[(Palette.Plum, 1.05f), (Palette.GreenLight, .58f)])
        {
            using var pen = Paints.Stroke(colour, size * width);
            c.DrawLine(-size * .7f, 0, size * .7f, 0, pen);
            c.DrawLine(0, -size * .7f, 0, size * .7f, pen);
        }
    }

    /// <summary>A block that stands on its lower edge.</summary>
    static void Ice(SKCanvas c, float w, float h)
    {
        // Moves the origin to the middle of the lower edge, so heights run from t = -h at the top
        // to 0 at the ground.
        c.Translate(0, h / 2);
        float l = -w / 2, r = w / 2, t = -h, cut = 30;
        using var block = Painter.Polygon((l + cut, t), (r - cut * 1.5f, t - 6), (r, t + cut), (r + 5, -cut), (r - cut * .5f, 6), (l + cut * .6f, 6), (l - 4, -cut * .8f), (l, t + cut));
        using (var ink = Paints.Stroke(Palette.SkyDeep, 10)) c.DrawPath(block, ink);
        using (var body = Paints.Vertical(t, 0, Palette.Hex("E4F9FF").Fade(.5f), Palette.Hex("58BDF5").Fade(.5f))) c.DrawPath(block, body);
        using (var rim = Paints.Stroke(SKColors.White.Fade(.95f), 5)) c.DrawPath(block, rim);
        // The glints start 20 above the block and the wide one also passes its left side, so the
        // clip trims them to the ice. It comes after the outline strokes, whose outer halves it
        // would cut off. Clip and shift stay in force for whatever is drawn on this canvas
        // afterwards.
        c.ClipPath(block, antialias: true);
        using var glint = Paints.Fill(SKColors.White.Fade(.55f));
        using var wide = Painter.Polygon((l + w * .14f, t - 20), (l + w * .28f, t - 20), (l + w * .02f, t + h * .5f), (l - w * .12f, t + h * .5f));
        using var thin = Painter.Polygon((l + w * .36f, t - 20), (l + w * .41f, t - 20), (l + w * .12f, t + h * .56f), (l + w * .07f, t + h * .56f));
        c.DrawPath(wide, glint);
        c.DrawPath(thin, glint);
    }

    static void Halo(SKCanvas c)
    {
        // The gold runs along the middle of the wider plum ring, leaving 2.5 of plum on each side.
        foreach (var (colour, width) in (ReadOnlySpan<(SKColor, float)>)[(Palette.Plum, 10), (Palette.GoldLight, 5)])
        {
            using var ring = Paints.Stroke(colour, width);
            c.DrawOval(0, 0, 54, 14, ring);
        }
    }

    static void Dome(SKCanvas c, float r, SKColor dark, SKColor body, SKColor light)
    {
        // Ink and edge share one radius: 9 below 5 leaves 2 dark on both sides of the light line.
        using (var ink = Paints.Stroke(dark, 9)) c.DrawCircle(0, 0, r, ink);
        // Clear in the middle and densest at the rim, so the unit inside stays visible, as do the
        // plates that Armour draws beforehand.
        using (var skin = Paints.Radial(default, r, light.Fade(0), light.Fade(.06f), body.Fade(.42f))) c.DrawCircle(0, 0, r, skin);
        using (var edge = Paints.Stroke(light, 5)) c.DrawCircle(0, 0, r, edge);
        using var shine = Paints.Stroke(SKColors.White.Fade(.9f), 7);
        c.DrawArc(Painter.Around(0, 0, r * 1.72f, r * 1.72f), -72, 36, false, shine);
        c.DrawArc(Painter.Around(0, 0, r * 1.72f, r * 1.72f), -26, 5, false, shine);
    }

    /// <summary>A dome of golden plates: nothing gets through this one.</summary>
    static void Armour(SKCanvas c)
    {
        const float r = 106, side = 34;
        c.Save();
        // A polygon of 48 corners stands in for the circle that cuts the plates off at the dome's
        // radius.
        using (var round = Painter.Polygon([.. Enumerable.Range(0, 48).Select(static i => (r * MathF.Cos(i * MathF.Tau / 48), r * MathF.Sin(i * MathF.Tau / 48)))])) c.ClipPath(round, antialias: true);
        using (var seam = Paints.Stroke(Palette.GoldLight.Fade(.75f), 4))
            for (var row = -3; row <= 3; row++)
                for (var column = -3; column <= 3; column++)
                {
                    // Hexagons standing on a corner are side * √3 wide and their rows lie 1.5
                    // sides apart, here about 59 and 51. Odd rows move half a plate to the right;
                    // row & 1 is 1 for -3 and -1 too, where a remainder would give -1. Three steps
                    // each way reach beyond the radius of 106.
                    var (x, y) = ((column + (row & 1) / 2f) * side * MathF.Sqrt(3), row * side * 1.5f);
                    using var plate = Painter.Polygon([.. Enumerable.Range(0, 6).Select(i => (x + side * MathF.Sin(i * MathF.Tau / 6), y + side * MathF.Cos(i * MathF.Tau / 6)))]);
                    c.DrawPath(plate, seam);
                }
        // The clip must go before Dome draws, or it would cut the outer half of the outline. That
        // outline then covers the cut ends of the seams.
        c.Restore();
        Dome(c, r, Palette.Plum, Palette.Gold, Palette.GoldLight);
    }

    static void Circle(SKCanvas c, float r, Tone tone)
    {
        // The height is .36 of the width, so the circle looks as if it lay on the ground.
        using (var field = Paints.Fill(tone.Body.Fade(.34f))) c.DrawOval(0, 0, r, r * .36f, field);
        using var rim = Paints.Stroke(tone.Light.Fade(.95f), 6);
        c.DrawOval(0, 0, r, r * .36f, rim);
    }
}
