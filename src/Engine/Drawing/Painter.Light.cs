using SkiaSharp;

namespace Toybox;

// Light and shade around things.
public static partial class Painter
{
    /// <summary>Light rays behind whatever the eye should find first.</summary>
    public static void Rays(this SKCanvas c, float x, float y, float length, SKColor colour, int count = 18)
    {
        using var paint = Paints.Radial(new(x, y), length, colour, colour, colour.WithAlpha(0));
        using var rays = new SKPathBuilder();
        for (var i = 0; i < count; i++)
        {
            // Half a ray off the axes: an exactly level edge would look like a seam.
            var (a, b) = ((i + .25f) * MathF.Tau / count, (i + .75f) * MathF.Tau / count);
            rays.AddPoly([new(x, y), new(x + MathF.Cos(a) * length, y + MathF.Sin(a) * length), new(x + MathF.Cos(b) * length, y + MathF.Sin(b) * length)], close: true);
        }
        using var all = rays.Detach();
        c.DrawPath(all, paint);
    }

    /// <summary>A soft round light.</summary>
    /// <param name="overDark">Adds light instead of covering: on dark grounds a plain glow turns to mud.</param>
    public static void Glow(this SKCanvas c, float x, float y, float radius, SKColor colour, bool overDark = false)
    {
        using var light = Paints.Radial(new(x, y), radius, colour, colour.Fade(colour.Alpha / 255f * .35f), colour.WithAlpha(0));
        if (overDark) light.BlendMode = SKBlendMode.Screen;
        c.DrawCircle(x, y, radius, light);
    }

    /// <summary>A light that follows the shape of a block and stands out by its blur, for the one loud thing on a screen.</summary>
    public static void Halo(this SKCanvas c, SKRect r, SKColor colour, float radius = Radius, float blur = 24)
    {
        using var light = Paints.Blurred(colour, blur);
        light.BlendMode = SKBlendMode.Screen;
        c.DrawRoundRect(r.Grow(10), radius + 10, radius + 10, light);
    }

    /// <summary>The ground shadow of something <paramref name="width"/> wide. The light stands at the top right, so it leans to the left.</summary>
    public static void Shadow(this SKCanvas c, float x, float y, float width, float strength = .34f)
    {
        using var soft = Paints.Blurred(GroundShade.Fade(strength), width * .03f);
        c.DrawOval(x - width * .08f, y - width * .015f, width * .45f, width * .08f, soft);
    }

    static readonly SKColor GroundShade = Palette.Hex("1E3A4A");
}
