/*
 * Paints what hangs in the sky as one case of a switch over Air, using the shared canvas and the
 * drawing helpers of the class. Most of the scatter comes from one generator with a fixed seed, so
 * each picture is the same on every run, but one more draw shifts whatever is drawn after it.
 * Measures along the sky are mostly fractions of the rectangle, while sizes of things are
 * multiplied by the unit. An Air without a case, such as None, paints nothing.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>The air of each chapter.</summary>
sealed partial class Landscape
{
    /// <summary>What hangs in the sky between the light and the hills.</summary>
    public void Weather(SKRect r, Air air, Land land, float unit)
    {
        var random = new Random(9);
        // X and Y share the generator with the clouds, so their results depend on the order of
        // calls.
        float X() => r.Left + random.NextSingle() * r.Width;
        float Y() => r.Top + random.NextSingle() * r.Height;
        void Clouds(float alpha, int count = 4)
        {
            // Each cloud stays within its own slice of the width, which keeps them from bunching:
            // the first of four has its middle between .0875 and .1875 of the way across.
            for (var i = 0; i < count; i++) Cloud(r.Left + (i + .35f + random.NextSingle() * .4f) / count * r.Width, r.Top + r.Height * (.34f + random.NextSingle() * .34f), (130 + random.NextSingle() * 90) * unit, alpha);
        }
        switch (air)
        {
            case Air.Clouds: Clouds(.95f); break;
            case Air.Smoke: Clouds(.3f, 6); break;
            case Air.Haze or Air.Dusk: Clouds(.45f); break;
            case Air.Rain:
                // Clouds come first so that the rain falls in front of them.
                Clouds(.7f, 5);
                using (var drop = Stroke(SKColors.White.Fade(.5f), 3 * unit))
                    for (var i = 0; i < 70; i++) { float x = X(), y = Y(); c.DrawLine(x, y, x - 9 * unit, y + 30 * unit, drop); }
                break;
            case Air.Aurora:
                foreach (var (phase, colour) in new[] { (0f, "8CFFD0"), (1.7f, "C49AFF"), (3.1f, "7FE6FF") })
                    for (var x = r.Left; x < r.Right; x += 7 * unit)
                    {
                        // The sine runs through 6 radians, nearly one full wave, across the sky;
                        // the phase shifts each colour's curtain against the others.
                        var top = r.Top + r.Height * (.2f + .13f * MathF.Sin((x - r.Left) / r.Width * 6 + phase));
                        // Each narrow strip needs its own gradient, since the veil's top moves
                        // with x. Both ends are transparent, so the curtain has no hard edge above
                        // or below.
                        using var veil = Vertical(top, top + r.Height * .5f, Palette.Hex(colour).Fade(0), Palette.Hex(colour).Fade(.7f), Palette.Hex(colour).Fade(0));
                        c.DrawRect(Box(x, top, 7 * unit, r.Height * .5f), veil);
                    }
                break;
            case Air.Panes:
                using (var bar = Stroke(SKColors.White.Fade(.75f), 7 * unit))
                {
                    // The bars are an eighth of the width apart at the bottom and .17 at the top,
                    // so they fan outwards from the upright one in the middle, and the outermost
                    // leave the picture before they reach the top.
                    for (var i = 0; i <= 8; i++) c.DrawLine(r.Left + i * r.Width / 8, r.Bottom, r.MidX + (i - 4) * r.Width * .17f, r.Top, bar);
                    for (var i = 1; i < 4; i++) c.DrawLine(r.Left, r.Top + i * r.Height / 3.4f, r.Right, r.Top + i * r.Height / 3.4f, bar);
                }
                // The streaks lean: each is .05 of the width across and ends .15 further left at
                // the bottom than it began.
                using (var shine = Fill(SKColors.White.Fade(.2f)))
                    foreach (var at in new[] { .2f, .28f, .66f }) { using var streak = Polygon((r.Left + at * r.Width, r.Top), (r.Left + (at + .05f) * r.Width, r.Top), (r.Left + (at - .1f) * r.Width, r.Bottom), (r.Left + (at - .15f) * r.Width, r.Bottom)); c.DrawPath(streak, shine); }
                break;
            case Air.Storm:
                Clouds(.34f, 6);
                // Borrows the prop drawing with its shadow turned off, since the flash hangs in
                // the air.
                foreach (var at in new[] { .3f, .62f }) Thing("high-voltage", r.Left + at * r.Width, r.Top + r.Height * .78f, 120 * unit, SKColors.White, .35f, 8, false);
                break;
            case Air.LowSun:
                Clouds(.6f, 3);
                // The sun stands 90 units above the lower edge with a radius of 240, so its glow
                // runs past that edge. The last colour is transparent, which hides the rim of the
                // circle.
                using (var sun = Radial(new(r.Left + r.Width * .8f, r.Bottom - 90 * unit), 240 * unit, SKColors.White, Palette.Hex("FFF2C0").Fade(.7f), Palette.Hex("FFD890").Fade(0))) c.DrawCircle(r.Left + r.Width * .8f, r.Bottom - 90 * unit, 240 * unit, sun);
                break;
            case Air.Mist:
                // The banks keep to the lowest 150 units, where the air meets the hills.
                using (var mist = Blurred(SKColors.White.Fade(.7f), 22 * unit))
                    for (var i = 0; i < 7; i++) c.DrawOval(X(), r.Bottom - random.NextSingle() * 150 * unit, 230 * unit, 22 * unit, mist);
                break;
            case Air.Grill:
                c.Glow(r.MidX, r.Top + r.Height * .2f, r.Width * .6f, Palette.Hex("FF8A3A").Fade(.7f), overDark: true);
                using (var coil = Stroke(Palette.Hex("FFC45A"), 13 * unit))
                    for (var i = 0; i < 3; i++) c.DrawLine(r.Left, r.Top + r.Height * (.12f + i * .13f), r.Right, r.Top + r.Height * (.12f + i * .13f), coil);
                break;
            case Air.Wires:
                // The numbers are the start, the end and the depth of the control points. A wire
                // hangs to about three quarters of that depth: .9 reaches roughly .67 of the way
                // down.
                foreach (var (from, to, hang, colour) in new[] { (-.1f, .5f, .9f, "4D8FC0"), (.2f, 1.1f, .7f, "B565A0"), (-.05f, .8f, .5f, "C9A24E"), (.5f, 1.05f, .95f, "7C66B6"), (.05f, .36f, .6f, "B565A0") })
                {
                    using var wire = Stroke(Palette.Hex(colour).Fade(.8f), 15 * unit);
                    using var way = Shape(p =>
                    {
                        // Both ends lie 20 units above the upper edge, so that the wire seems to
                        // come from outside the picture.
                        p.MoveTo(r.Left + from * r.Width, r.Top - 20);
                        p.CubicTo(r.Left + from * r.Width, r.Top + r.Height * hang, r.Left + to * r.Width, r.Top + r.Height * hang, r.Left + to * r.Width, r.Top - 20);
                    });
                    c.DrawPath(way, wire);
                }
                break;
            case Air.Words:
                // The square root lets stars shrink less than the scene: at a unit of .66 they
                // keep about .81 of their size.
                using (var star = Fill(SKColors.White.Fade(.8f))) for (var i = 0; i < 46; i++) c.DrawCircle(X(), Y(), (1.2f + random.NextSingle() * 2) * MathF.Sqrt(unit), star);
                foreach (var (text, x, y, size) in new[] { ("thingum", .2f, .34f, 50f), ("wotsi", .46f, .58f, 42f), ("you kno", .66f, .26f, 46f), ("whatshis", .83f, .62f, 38f) })
                    Write(text, r.Left + x * r.Width, r.Top + y * r.Height, size * unit, Palette.Hex("FFE6FF").Fade(.8f));
                break;
        }
    }

    /// <summary>
    /// The x is the middle of the word and y its baseline, so a longer text grows to both sides.
    /// </summary>
    void Write(string text, float x, float y, float size, SKColor colour)
    {
        using var font = new SKFont(props.Titles, size) { Subpixel = true, Edging = SKFontEdging.Antialias };
        using var paint = Fill(colour);
        c.DrawText(text, x, y, SKTextAlign.Center, font, paint);
    }
}
