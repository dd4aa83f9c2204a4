/*
 * Paints a badge from flags alone and keeps no state between calls. Draw builds the outline, a
 * disc or a rosette, and hands it to DrawPatch for learnt or due talents and to DrawChalk for the
 * others. The layers go from back to front, so their order decides what stays visible.
 */
namespace Game.Talent;

/// <summary>How a talent looks: a badge that is sewn on, or the marks of the chalk where it will be.</summary>
static class TalentPatch
{
    static readonly SKColor Shade = Palette.Hex("3D7896");

    public static void Draw(SKCanvas c, SKRect box, bool isSpecial, bool isSewn, bool isNext, bool isSelected)
    {
        // The outline is made anew for each drawing and belongs to this method, which disposes it.
        using var shape = isSpecial ? Rosette(box) : Disc(box);
        if (isSelected) c.Glow(box.MidX, box.MidY, box.Width * .9f, Palette.GoldLight);
        if (isSewn || isNext) DrawPatch(c, box, shape, isNext ? Tone.Green : Tone.Gold);
        else DrawChalk(c, shape);
    }

    static void DrawPatch(SKCanvas c, SKRect box, SKPath shape, Tone tone)
    {
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.45f), 8))
        {
            c.Save();
            c.Translate(-4, 12);
            c.DrawPath(shape, soft);
            c.Restore();
        }
        // Twice the outline's width, since the rim painted next covers the inner half of the
        // stroke.
        using (var ink = Paints.Stroke(Palette.Plum, 2 * Painter.Outline)) c.DrawPath(shape, ink);
        using (var rim = Paints.Vertical(box.Top, box.Bottom, tone.Light, tone.Body, tone.Deep)) c.DrawPath(shape, rim);
        // At .435 of the width the stitches run between the field's edge at .385 and the rosette's
        // deepest dips at .44.
        using (var stitches = Paints.Dashed(SKColors.White.Fade(.75f), 3.5f, 9, 7)) c.DrawCircle(box.MidX, box.MidY, box.Width * .435f, stitches);
        using var field = Paints.Radial(new(box.MidX, box.MidY), box.Width * .4f, SKColors.White, Palette.Cream);
        c.DrawCircle(box.MidX, box.MidY, box.Width * .385f, field);
    }

    static void DrawChalk(SKCanvas c, SKPath shape)
    {
        using (var shade = Paints.Fill(Shade)) c.DrawPath(shape, shade);
        using var chalk = Paints.Dashed(SKColors.White.Fade(.65f), 5, 14, 11);
        c.DrawPath(shape, chalk);
    }

    static SKPath Disc(SKRect box)
    {
        using var disc = new SKPathBuilder();
        disc.AddCircle(box.MidX, box.MidY, box.Width / 2);
        return disc.Detach();
    }

    /// <summary>A round badge with a scalloped edge.</summary>
    static SKPath Rosette(SKRect box)
    {
        const int bows = 12;
        var corners = new (float, float)[bows * 12];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners.Length);
            // The reach swings between .88 and 1 of half the width, once in 12 corners: in a box
            // of 160, corner 0 lies 80 from the middle and corner 6 lies 70.4.
            var reach = box.Width / 2 * (.94f + .06f * MathF.Cos(i * MathF.Tau / bows));
            corners[i] = (box.MidX + sin * reach, box.MidY - cos * reach);
        }
        return Painter.Polygon(corners);
    }
}
