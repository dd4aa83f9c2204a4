/*
 * Paints the guide's glove, tap marks and dotted way with vector paths, layer over layer, so the
 * order of the drawing calls decides what covers what. Glove gets its outline from Hand, which
 * joins rounded boxes from Rounded into one path; whoever receives such a path has to dispose it.
 */
namespace Game;

/// <summary>How the guide's things are painted.</summary>
public static class GuideArt
{
    /// <summary>A glove that points up, the tip of its finger at the origin. It is 150 wide and 190 high.</summary>
    public static void Glove(this SKCanvas c)
    {
        using var hand = Hand();
        using var cuff = Rounded(new(-14, 150, 86, 190), 14);
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.45f), 9))
        {
            c.DrawMoved(hand, -8, 16, soft);
            c.DrawMoved(cuff, -8, 16, soft);
        }
        using (var ink = Paints.Stroke(Palette.Plum, 14))
        {
            // Half of the 14 wide stroke falls inside the path and is painted over by the fills
            // below, which leaves a rim of 7.
            c.DrawPath(hand, ink);
            c.DrawPath(cuff, ink);
        }
        using (var white = Paints.Vertical(0, 160, SKColors.White, SKColors.White, Palette.Hex("E3D8F4"))) c.DrawPath(hand, white);
        // Shade on the side that turns away from the light, and between the folded fingers.
        c.Save();
        // Keeps the blurred shade within the hand. The stroke is moved by 5 to the right and 5 up,
        // so it reaches 5 + 8 = 13 inwards at the left edge but only 8 - 5 = 3 at the right.
        c.ClipPath(hand, antialias: true);
        using (var shade = Paints.Blurred(Palette.Hex("B9A6D8").Fade(.8f), 7))
        {
            (shade.Style, shade.StrokeWidth) = (SKPaintStyle.Stroke, 16);
            c.DrawMoved(hand, 5, -5, shade);
        }
        c.Restore();
        // The creases stand where the finger boxes in Hand overlap: 16 lies in 14 to 17, 42 in 39
        // to 44, 66 in 64 to 69.
        using (var crease = Paints.Stroke(Palette.Hex("8D78AE"), 5))
            foreach (var (x, top, bottom) in (ReadOnlySpan<(float, float, float)>)[(16, 66, 92), (42, 72, 94), (66, 78, 96)]) c.DrawLine(x, top, x, bottom, crease);
        // Comes after the hand, whose palm reaches down to 162 and would otherwise cover the
        // cuff's upper edge at 150.
        using (var cloth = Paints.Vertical(150, 190, Palette.Hex("57DCC0"), Palette.Hex("1F9C98"))) c.DrawPath(cuff, cloth);
        using var fold = Paints.Stroke(SKColors.White.Fade(.5f), 5);
        c.DrawLine(0, 160, 72, 160, fold);
    }

    /// <summary>Three short strokes before the finger: it taps.</summary>
    public static void TapMarks(this SKCanvas c)
    {
        // All dark strokes come before the white ones, which leave a rim of (20 - 9) / 2 = 5.5.
        foreach (var (colour, width) in (ReadOnlySpan<(SKColor, float)>)[(Palette.Plum, 20), (SKColors.White, 9)])
        {
            using var pen = Paints.Stroke(colour, width);
            foreach (var turn in (ReadOnlySpan<float>)[-58, 0, 58])
            {
                c.Save();
                // The strokes turn about a point 16 below the fingertip, so the middle one runs
                // from 20 to 40 above the tip.
                c.Translate(0, 16);
                c.RotateDegrees(turn);
                c.DrawLine(0, -36, 0, -56, pen);
                c.Restore();
            }
        }
    }

    /// <summary>A dotted way that somebody shall follow.</summary>
    public static void Way(this SKCanvas c, SKPath path)
    {
        const float width = 12;
        using (var soft = Paints.Stroke(SKColors.White.Fade(.28f), width * 3)) c.DrawPath(path, soft);
        // The dash has almost no length and the gap is 28.8, which makes dots instead of strokes.
        using var dots = Paints.Dashed(SKColors.White.Fade(.95f), width, .1f, width * 2.4f);
        c.DrawPath(path, dots);
    }

    static SKPath Hand()
    {
        var shape = Rounded(new(-17, 0, 17, 120), 17);
        Unite(Rounded(new(14, 52, 44, 130), 15));
        Unite(Rounded(new(39, 56, 69, 130), 15));
        Unite(Rounded(new(64, 64, 92, 130), 14));
        Unite(Rounded(new(-17, 80, 92, 162), 34));
        var thumb = Rounded(new(-17, -15, 62, 17), 16);
        // Turns first, then moves. The thumb's outer end lands near (-55, 61) and its root near
        // (-3, 120), inside the palm.
        thumb.Transform(SKMatrix.CreateRotationDegrees(48).PostConcat(SKMatrix.CreateTranslation(-44, 74)));
        Unite(thumb);
        return shape;

        void Unite(SKPath part)
        {
            // Op makes a new path, so the old one and the part are both disposed here; a part
            // can't be used again after Unite.
            using var old = shape;
            shape = old.Op(part, SKPathOp.Union);
            part.Dispose();
        }
    }

    static SKPath Rounded(SKRect box, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRoundRect(box, radius));
        return builder.Detach();
    }
}
