/*
 * Draws the sky, clouds, hills, trees and meadows of a landscape, and holds the canvas and the art
 * that the other halves of the class use too. Nothing is kept between calls, so whatever is called
 * later covers what came before, and the caller must work from back to front. Shapes are given by
 * the point where they stand, with y growing downwards. Light falls from the upper right, both in
 * the sky's glow and on the trees.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Backgrounds without outlines, paler with distance: whatever has an outline then stands in front.</summary>
sealed partial class Landscape(SKCanvas c, PropArt props)
{
    /// <summary>How far hills go on beyond the edges, for a view that moves.</summary>
    public const float Reach = 200;

    public void Sky(SKRect r, Land land)
    {
        using (var sky = Vertical(r.Top, r.Bottom, land.SkyTop, land.SkyTop.Mix(land.SkyLow, .6f), land.SkyLow)) c.DrawRect(r, sky);
        // The glow reaches full transparency at three quarters of the width, so filling the whole
        // rectangle with it leaves no edge.
        using var glow = Radial(new(r.Right - r.Width * .12f, r.Top + r.Height * .16f), r.Width * .75f, SKColors.White.Fade(.7f), Palette.Hex("FFF9D0").Fade(.16f), SKColors.White.Fade(0));
        c.DrawRect(r, glow);
    }

    /// <summary>
    /// The x is the middle and y the flat underside; the highest ball rises to 1.18 times h above
    /// it.
    /// </summary>
    public void Cloud(float x, float y, float w, float alpha = .95f)
    {
        var h = w * .36f;
        // All parts form one path, so a faint cloud does not show darker seams where the balls
        // overlap.
        using var path = Shape(p =>
        {
            p.AddRoundRect(new SKRoundRect(Box(x - w / 2, y - h * .5f, w, h * .5f), h * .25f));
            p.AddCircle(x - w * .2f, y - h * .42f, h * .4f);
            p.AddCircle(x + w * .08f, y - h * .62f, h * .56f);
            p.AddCircle(x + w * .3f, y - h * .36f, h * .32f);
        });
        using var paint = Vertical(y - h * 1.1f, y, SKColors.White.Fade(alpha), Palette.Hex("CFEAF6").Fade(alpha * .9f));
        c.DrawPath(path, paint);
    }

    /// <summary>Far mountains: soft peaks that nearly vanish in the sky.</summary>
    public void Peaks(SKRect r, float y, SKColor colour, params (float X, float H, float W)[] peaks)
    {
        // W is half the width of the foot, and both H and W must already be in canvas units. The
        // foot lies 90 below y, for a nearer ridge to cover.
        foreach (var (at, h, w) in peaks)
        {
            var x = r.Left + at * r.Width;
            using var path = Shape(p =>
            {
                p.MoveTo(x - w, y + 90);
                p.CubicTo(x - w * .5f, y - h * .1f, x - w * .28f, y - h, x, y - h);
                p.CubicTo(x + w * .28f, y - h, x + w * .5f, y - h * .1f, x + w, y + 90);
            });
            using var body = Vertical(y - h, y + 60, colour.Mix(SKColors.White, .45f), colour);
            c.DrawPath(path, body);
        }
    }

    /// <summary>One rolling ridge across the whole width, softly lit along its top.</summary>
    public void Ridge(SKRect r, float y, float swing, float phase, SKColor colour, float waves = 2)
    {
        using var path = Shape(p =>
        {
            // The outline goes Reach beyond both sides and 30 below the bottom, so the light along
            // its edge shows only at the crest.
            p.MoveTo(r.Left - Reach, r.Bottom + 30);
            for (var x = r.Left - Reach; x <= r.Right + Reach; x += 6)
            {
                // Waves counts half turns: 2 gives one full sine across the view, and 3 one and a
                // half.
                var t = (x - r.Left) / r.Width * MathF.PI * waves + phase;
                // The shares .7 and .3 add up to 1, so the crest stays within swing of y. The
                // second, faster sine breaks up the regular wave.
                p.LineTo(x, y + MathF.Sin(t) * swing * .7f + MathF.Sin(t * 2.3f + phase) * swing * .3f);
            }
            p.LineTo(r.Right + Reach, r.Bottom + 30);
            p.Close();
        });
        using (var body = Vertical(y - swing, y + swing * 3 + 160, colour.Mix(SKColors.White, .22f), colour, colour.Mix(Palette.Hex("2F4B7E"), .14f))) c.DrawPath(path, body);
        c.Save();
        // With the clip, only the inner half of the stroke of 22 shows, and its blur cannot spill
        // into the sky.
        c.ClipPath(path, antialias: true);
        using var rim = Stroke(Palette.Hex("FFF6C8").Fade(.42f), 22);
        rim.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
        c.DrawPath(path, rim);
        c.Restore();
    }

    /// <summary>A round tree of three lit balls.</summary>
    public void Tree(float x, float y, float h, SKColor leaf)
    {
        c.Shadow(x, y, h * .62f, .22f);
        using (var trunk = Vertical(y - h * .4f, y, Palette.Hex("8C5A4A"), Palette.Hex("6B4046")))
            c.DrawRoundRect(Box(x - h * .055f, y - h * .45f, h * .11f, h * .46f), h * .05f, h * .05f, trunk);
        // The two lower balls come first and are dimmed, so the bright top one, which reaches .99
        // of the height, stands in front.
        Ball(x - h * .2f, y - h * .47f, h * .21f, leaf, .18f);
        Ball(x + h * .2f, y - h * .5f, h * .22f, leaf, .06f);
        Ball(x, y - h * .69f, h * .3f, leaf, 0);
    }

    void Ball(float x, float y, float radius, SKColor colour, float dim)
    {
        // Dim works twice: it deepens the shade and weakens the highlight. At .18 the shade is
        // mixed at .6 instead of .42 and the highlight at .32 instead of .5.
        var shade = colour.Mix(Palette.Hex("17606B"), .42f + dim);
        using var paint = Radial(new(x + radius * .35f, y - radius * .45f), radius * 1.45f, colour.Mix(Palette.Hex("FBFFB0"), .5f - dim), colour.Mix(shade, dim), shade);
        c.DrawCircle(x, y, radius, paint);
    }

    /// <summary>Tufts and flowers, smaller towards the back, so that a meadow is never a flat green.</summary>
    public void Meadow(SKRect r, Land land, int count, int seed, float near = 1, SKColor? tuft = null, bool flowers = true)
    {
        var random = new Random(seed);
        // The draws happen in a fixed order for each plant, and sorting by depth then paints the
        // back ones first. A kind from 0 to 6 gives a flower one chance in seven.
        foreach (var (x, t, kind) in Enumerable.Range(0, count).Select(_ => (r.Left + random.NextSingle() * r.Width, random.NextSingle(), random.Next(7))).OrderBy(s => s.Item2))
        {
            // Plants grow from .5 times near at the back to almost 1.2 times at the front.
            float y = r.Top + t * r.Height, s = (.5f + t * .7f) * near;
            c.Save();
            c.Translate(x, y);
            c.Scale(s);
            // The colour follows from the place and costs no extra draw: x = -250.5 leaves 1.5,
            // which picks the second colour. Without flowers, kind 0 becomes a darker tuft.
            if (kind == 0 && flowers) Flower(new[] { SKColors.White, Palette.GoldLight, Palette.Hex("FF9FC0") }[(int)(MathF.Abs(x) % 3)]);
            else Tuft(kind < 4 ? land.Ground.Mix(tuft ?? Palette.Hex("2C8C4A"), .5f) : land.Ground.Mix(Palette.Hex("F4FFB8"), .45f));
            c.Restore();
        }
    }

    void Flower(SKColor colour)
    {
        using var petal = Fill(colour);
        // Steps of 1.257 are a fifth of a full turn. The flower is drawn around the origin, so the
        // caller must have moved and scaled the canvas.
        for (var i = 0; i < 5; i++) c.DrawCircle(MathF.Cos(i * 1.257f) * 6, MathF.Sin(i * 1.257f) * 5, 4.4f, petal);
        using var heart = Fill(Palette.Gold);
        c.DrawCircle(0, 0, 3.6f, heart);
    }

    void Tuft(SKColor colour)
    {
        // The blades rise from y = 0 to -21, so the tuft stands on the point to which Meadow moved
        // the canvas.
        using var tuft = SKPath.ParseSvgPathData("M-13-12Q-8-4-3 0H3Q9-5 13-14Q5-10 2-5Q2-14-1-21Q-3-12-3-5Q-6-9-13-12Z");
        using var blade = Fill(colour);
        c.DrawPath(tuft, blade);
    }
}
