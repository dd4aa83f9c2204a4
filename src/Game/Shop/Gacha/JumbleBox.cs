/*
 * Draws the shop's cardboard box, open or shut, straight onto a canvas. Both drawings move the
 * origin to the middle of the front edge, with y growing downwards, and paint from back to front,
 * so the order of the calls decides what covers what. Side paints each face, flap and lid from its
 * corners, and Paw adds the sticker. The tone comes from ToneOf, by chest.
 */
namespace Game.Shop;

/// <summary>The chest of the shop: a cardboard box in the colour of its look.</summary>
static class JumbleBox
{
    /// <summary>
    /// The purple list is asked first, so an id in both lists is purple.
    /// </summary>
    public static Tone ToneOf(int chestId) => GlobalConfigs.PurpleChestIds.Contains(chestId) ? Tone.Rarity(3) : GlobalConfigs.YelloChestIds.Contains(chestId) ? Tone.Gold : Tone.Sky;

    /// <summary>As it stands in the shop.</summary>
    public static Look Small(int chestId) => (c, box) =>
    {
        c.Save();
        c.Translate(box.MidX, box.MidY);
        c.Scale(.42f);
        // The box reaches from 92 above its lid's edge to 300 below. Moved up by 110 it lies from
        // -202 to 190, nearly centred, and at .42 it is about 210 wide and 165 high.
        DrawClosed(c, 0, -110, ToneOf(chestId));
        c.Restore();
    };

    /// <param name="y">Of the opening's front edge.</param>
    public static void DrawOpen(SKCanvas c, float x, float y, Tone tone)
    {
        c.Save();
        c.Translate(x, y);
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.55f), 16)) c.DrawOval(-26, 296, 290, 34, soft);
        // Before the walls, so that the rear flap and the opening cover the foot of the light.
        Beam(c, tone);
        Side(c, tone.Body, Palette.GoldLight.Mix(SKColors.White, .3f), 0, (-208, -84), (208, -84), (232, -176), (-232, -176));
        // Its lower edge lies at 4, a little below the front's edge at 0, so the front covers the
        // seam.
        using (var inside = Paints.Radial(new(0, -30), 270, SKColors.White, Palette.GoldLight, Palette.Gold, Palette.GoldDeep))
        using (var opening = Painter.Polygon((-250, 4), (-206, -86), (206, -86), (250, 4))) c.DrawPath(opening, inside);
        // One set of corners serves both side flaps: way turns the sign of x.
        foreach (var way in (ReadOnlySpan<int>)[-1, 1])
            Side(c, tone.Light, tone.Body, 8, (way * 250, 0), (way * 206, -86), (way * 348, -132), (way * 404, -36));
        Side(c, tone.Body, tone.Body.Mix(tone.Deep, .45f), 14, (-250, 0), (250, 0), (234, 300), (-234, 300));
        // The shadow of the front flap. It starts at 76 and the flap ends at 82, so the flap,
        // drawn next, hides its upper rim.
        using (var shade = Paints.Vertical(76, 124, Palette.PlumDeep.Fade(.35f), Palette.PlumDeep.Fade(0))) c.DrawRect(new(-241, 76, 241, 124), shade);
        Side(c, tone.Light.Mix(SKColors.White, .25f), tone.Light.Mix(tone.Body, .5f), 8, (-250, 0), (250, 0), (270, 82), (-270, 82));
        Paw(c, 0, 190, 62);
        c.Restore();
    }

    /// <summary>The same, still shut.</summary>
    /// <param name="y">Of the lid's front edge.</param>
    public static void DrawClosed(SKCanvas c, float x, float y, Tone tone)
    {
        c.Save();
        c.Translate(x, y);
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.4f), 16)) c.DrawOval(-10, 296, 280, 30, soft);
        Side(c, tone.Light.Mix(SKColors.White, .2f), tone.Light, 0, (-250, 0), (-196, -92), (196, -92), (250, 0));
        // The same corners and colours as the front in DrawOpen, so the box keeps its place when
        // one drawing follows the other at the same point.
        Side(c, tone.Body, tone.Body.Mix(tone.Deep, .45f), 14, (-250, 0), (250, 0), (234, 300), (-234, 300));
        using (var tape = Paints.Fill(Palette.Cream.Fade(.85f))) c.DrawRect(new(-34, -88, 34, 70), tape);
        Paw(c, 0, 176, 62);
        c.Restore();
    }

    /// <summary>
    /// A star of four points: the tips lie at size, the notches between them at a fifth of it both
    /// ways. With size 10 that is 10 and 2.
    /// </summary>
    public static void Sparkle(SKCanvas c, float x, float y, float size)
    {
        using var white = Paints.Fill(SKColors.White);
        using var star = Painter.Polygon((x, y - size), (x + size * .2f, y - size * .2f), (x + size, y), (x + size * .2f, y + size * .2f), (x, y + size), (x - size * .2f, y + size * .2f), (x - size, y), (x - size * .2f, y - size * .2f));
        c.DrawPath(star, white);
    }

    static void Beam(SKCanvas c, Tone tone)
    {
        // Runs from nothing at the top, y -900, to nearly white at the box, while the beam widens
        // from 460 to 1200.
        using var light = Paints.Vertical(-900, -80, tone.Light.Fade(0), tone.Light.Fade(.4f), SKColors.White.Fade(.8f));
        light.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 22);
        using var beam = Painter.Polygon((-230, -80), (230, -80), (600, -900), (-600, -900));
        c.DrawPath(beam, light);
    }

    /// <summary>The sticker of the Lost &amp; Found.</summary>
    static void Paw(SKCanvas c, float x, float y, float radius)
    {
        using var cream = Paints.Fill(Palette.Cream);
        using var ink = Paints.Fill(Palette.Plum);
        c.DrawCircle(x, y, radius + 5, ink);
        c.DrawCircle(x, y, radius, cream);
        // The offsets below are measured for a radius of 62; with 31 they are halved.
        var unit = radius / 62;
        c.DrawOval(x, y + 16 * unit, 25 * unit, 20 * unit, ink);
        foreach (var (dx, dy) in (ReadOnlySpan<(float, float)>)[(-31, -5), (-12, -26), (12, -26), (31, -5)]) c.DrawOval(x + dx * unit, y + dy * unit, 9.5f * unit, 12.5f * unit, ink);
    }

    /// <summary>One side of the box: corners a little rounded, its upper edge lit, its foot a lip.</summary>
    static void Side(SKCanvas c, SKColor top, SKColor bottom, float lip, params ReadOnlySpan<(float X, float Y)> corners)
    {
        // Only a lip above 8, as the front has with 14, gets the wider rounding.
        using var shape = Rounded(lip > 8 ? 26 : 14, corners);
        var box = shape.Bounds;
        // A stroke lies half on either side of the path. The fill below covers the inner half, so
        // the width is doubled to leave a full outline outside.
        using (var ink = Paints.Stroke(Palette.Plum, 2 * Painter.Outline)) c.DrawPath(shape, ink);
        using (var deep = Paints.Fill(bottom.Mix(Palette.PlumDeep, .3f))) c.DrawPath(shape, deep);
        c.Save();
        c.ClipPath(shape, antialias: true);
        using (var body = Paints.Vertical(box.Top, box.Bottom, top, bottom))
        {
            // The body is moved up by the lip within the clip, and the darker fill stays visible
            // as a strip of that height at the foot. With a lip of 0 there is none.
            c.Translate(0, -lip);
            c.DrawPath(shape, body);
            c.Translate(0, lip);
        }
        using (var light = Paints.Vertical(box.Top, box.Top + box.Height * .6f, SKColors.White.Fade(.7f), SKColors.White.Fade(0)))
        {
            (light.Style, light.StrokeWidth) = (SKPaintStyle.Stroke, 10);
            // The clip cuts off the outer half of this stroke, which leaves a rim of 5 that fades
            // out at 60% of the height.
            c.DrawPath(shape, light);
        }
        c.Restore();
    }

    /// <summary>
    /// Returns a new path that the caller has to dispose of, as Side does; the one with sharp
    /// corners ends here.
    /// </summary>
    static SKPath Rounded(float radius, ReadOnlySpan<(float X, float Y)> corners)
    {
        using var shape = Painter.Polygon(corners);
        using var paint = new SKPaint { PathEffect = SKPathEffect.CreateCorner(radius) };
        return paint.GetFillPath(shape)!;
    }
}
