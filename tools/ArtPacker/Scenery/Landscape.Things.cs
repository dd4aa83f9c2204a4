/*
 * Draws the props, washing lines, cliffs and floor patterns of a landscape onto the canvas shared
 * with the other halves of the class. Thing places a picture by its foot, and WashingLine hangs
 * socks with it on the rope that EmptyLine draws. Those two must agree on the shape of the rope,
 * or the socks float. Mesas and Weave use no pictures and build their shapes from polygons and
 * rectangles.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>What stands or lies on the hills.</summary>
sealed partial class Landscape
{
    /// <summary>Of a washing line, in its height.</summary>
    const float LineWidth = 1.9f;

    /// <summary>An icon as part of the landscape: no outline, and it fades into the sky with distance.</summary>
    public void Thing(string art, float x, float y, float height, SKColor sky, float haze, float turn = 0, bool shadow = true)
    {
        var image = props.Get(art);
        float h = height, w = h * image.Width / image.Height;
        // Drawn before the canvas turns, so the shadow stays level under a tilted prop.
        if (shadow) c.Shadow(x, y - h * .02f, w * .9f, .26f);
        // SrcATop tints only where the picture has pixels, so the sky's colour does not fill the
        // transparent parts around it.
        using var pale = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(sky.Fade(haze), SKBlendMode.SrcATop) };
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(turn);
        // The origin is the foot, so the prop turns about it, and .03 of the height sinks below
        // the ground line.
        c.DrawImage(image, Box(-w / 2, -h * .97f, w, h), Smooth, pale);
        c.Restore();
    }

    /// <summary>A washing line on pegs: every sock on it is single.</summary>
    public void WashingLine(float x, float y, float h, float haze)
    {
        EmptyLine(x, y, h);
        var socks = new[] { "sock", "sock-mile", "sock-gold", "sock-teal", "sock-wool" };
        for (var i = 0; i < 5; i++)
        {
            // Spreads the five socks evenly about the middle: .115 for the first, .5 for the
            // third, .885 for the last.
            var t = (i + .6f) / 5.2f;
            // The same curve as the rope in EmptyLine: its control point lies .22 of the height
            // below the ends, which makes a sag of half that, .11, in the middle.
            var at = y - h * .94f + 4 * t * (1 - t) * h * .11f;
            // The remainder gives tilts that look random but stay fixed: -6, 5, 3, 1 and -1
            // degrees.
            Thing(socks[i], x + (t - .5f) * h * LineWidth, at + h * .44f, h * .44f, SKColors.White, haze, i * 37 % 13 - 6, false);
        }
    }

    /// <summary>The posts and the rope.</summary>
    public void EmptyLine(float x, float y, float h)
    {
        var w = h * LineWidth;
        using (var post = Vertical(y - h, y, Palette.Hex("E8B488"), Palette.Hex("9A6A5A")))
            foreach (var side in new[] { -1, 1 }) c.DrawRoundRect(Box(x + side * w / 2 - h * .03f, y - h, h * .06f, h), 3, 3, post);
        using var rope = Stroke(Palette.Hex("FFF6E0"), h * .022f);
        using var line = Shape(p =>
        {
            p.MoveTo(x - w / 2, y - h * .94f);
            p.QuadTo(x, y - h * .72f, x + w / 2, y - h * .94f);
        });
        c.DrawPath(line, rope);
    }

    /// <summary>Flat-topped cliffs with strata.</summary>
    public void Mesas(SKRect r, float y, SKColor colour, float unit, params (float X, float H, float W)[] mesas)
    {
        foreach (var (at, h, w) in mesas)
        {
            // W is half the width of the foot: 130 reaches 130 units to either side.
            float x = r.Left + at * r.Width, high = h * unit, wide = w * unit;
            using var path = Polygon((x - wide, y + 60 * unit), (x - wide * .78f, y - high * .5f), (x - wide * .7f, y - high), (x + wide * .66f, y - high), (x + wide * .74f, y - high * .45f), (x + wide, y + 60 * unit));
            using (var body = Vertical(y - high, y + 40 * unit, colour.Mix(SKColors.White, .4f), colour)) c.DrawPath(path, body);
            c.Save();
            // The strata are plain rectangles as wide as the foot; the clip cuts them to the
            // sloping flanks and drops those that fall below a low cliff.
            c.ClipPath(path, antialias: true);
            using var band = Fill(colour.Mix(Palette.Hex("FFF3C0"), .5f).Fade(.55f));
            for (var i = 0; i < 7; i++) c.DrawRect(Box(x - wide, y - high + (14 + i * 34) * unit, 2 * wide, 9 * unit), band);
            c.Restore();
        }
    }

    /// <summary>Crossing bands that run towards the horizon: floor tiles, or a tartan as wide as a meadow.</summary>
    public void Weave(SKRect r, SKColor colour)
    {
        using var band = Fill(colour);
        var depth = r.Height;
        for (var i = -9; i <= 9; i++)
        {
            // Distance from the middle and thickness grow by the same factor, which keeps the
            // perspective true. On the field's ground, 1300 wide and 1780 deep, it is about 4: a
            // strip 143 units from the middle at the top ends some 574 from it at the bottom.
            float top = r.MidX + i * r.Width * .11f, low = r.MidX + i * r.Width * .11f * (1 + depth / r.Width * 2.2f), t = r.Width * .014f, l = t * (1 + depth / r.Width * 2.2f);
            using var strip = Polygon((top - t, r.Top), (top + t, r.Top), (low + l, r.Top + depth), (low - l, r.Top + depth));
            c.DrawPath(strip, band);
        }
        // Each gap is 1.32 times the one before: at a width of 1300 the bands start 4, 43 and
        // about 94 units down. The colour is painted twice where bands cross, so a translucent one
        // looks stronger there.
        for (float y = r.Top + 4, step = r.Width * .03f; y < r.Bottom; y += step, step *= 1.32f) c.DrawRect(Box(r.Left, y, r.Width, step * .3f), band);
    }
}
