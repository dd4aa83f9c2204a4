using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Paints and small shapes, one call each.</summary>
static class Brush
{
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static SKRect Box(float x, float y, float w, float h) => SKRect.Create(x, y, w, h);
    public static SKRect Grow(this SKRect r, float by) => new(r.Left - by, r.Top - by, r.Right + by, r.Bottom + by);
    public static SKColor Fade(this SKColor colour, float alpha) => colour.WithAlpha((byte)(alpha * 255));

    public static SKColor Mix(this SKColor a, SKColor b, float t)
    {
        byte Part(byte from, byte to) => (byte)(from + (to - from) * t);
        return new(Part(a.Red, b.Red), Part(a.Green, b.Green), Part(a.Blue, b.Blue), Part(a.Alpha, b.Alpha));
    }

    public static SKPaint Fill(SKColor colour) => new() { Color = colour, IsAntialias = true };
    public static SKPaint Blurred(SKColor colour, float sigma) => new() { Color = colour, IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma) };

    public static SKPaint Stroke(SKColor colour, float width) => new()
    {
        Color = colour, IsAntialias = true,
        Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
    };

    public static SKPaint Dashed(SKColor colour, float width, float on, float off)
    {
        var paint = Stroke(colour, width);
        paint.PathEffect = SKPathEffect.CreateDash([on, off], 0);
        return paint;
    }

    public static SKPaint Vertical(float top, float bottom, params SKColor[] colours) =>
        new() { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colours, SKShaderTileMode.Clamp) };

    public static SKPaint Radial(SKPoint centre, float radius, params SKColor[] colours) =>
        new() { IsAntialias = true, Shader = SKShader.CreateRadialGradient(centre, radius, colours, SKShaderTileMode.Clamp) };

    public static SKPath Shape(Action<SKPathBuilder> draw)
    {
        using var path = new SKPathBuilder();
        draw(path);
        return path.Detach();
    }

    public static SKPath Polygon(params (float X, float Y)[] points) => Shape(p => p.AddPoly([.. points.Select(at => new SKPoint(at.X, at.Y))], close: true));

    /// <summary>Light rays behind whatever the eye should find first.</summary>
    public static void Rays(this SKCanvas c, float x, float y, float length, SKColor colour, int count = 18)
    {
        using var paint = Radial(new(x, y), length, colour, colour, colour.WithAlpha(0));
        for (var i = 0; i < count; i++)
        {
            // Half a ray off the axes: an exactly level edge would look like a seam.
            var (a, b) = ((i + .25f) * MathF.Tau / count, (i + .75f) * MathF.Tau / count);
            using var ray = Polygon((x, y), (x + MathF.Cos(a) * length, y + MathF.Sin(a) * length), (x + MathF.Cos(b) * length, y + MathF.Sin(b) * length));
            c.DrawPath(ray, paint);
        }
    }
}
