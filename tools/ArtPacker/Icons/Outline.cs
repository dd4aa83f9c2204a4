using SkiaSharp;

namespace Mislaid.ArtPacker;

static class Outline
{
    const int Copies = 24;

    /// <summary>A ring of copies gives round corners; a dilate filter would give square ones.</summary>
    public static void Draw(SKCanvas canvas, SKImage art, float x, float y, float width, SKColor colour, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        var reach = (int)MathF.Ceiling(width);
        using var silhouette = Silhouette(art, colour);
        // The copies go onto a sheet of their own with the plainest blend there is: all others are ten times slower.
        using var ring = SKSurface.Create(new SKImageInfo(art.Width + 2 * reach, art.Height + 2 * reach));
        for (var i = 0; i < Copies; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Copies);
            ring.Canvas.DrawImage(silhouette, reach + MathF.Round(cos * width), reach + MathF.Round(sin * width), SKSamplingOptions.Default);
        }
        using var drawn = ring.Snapshot();
        using var paint = new SKPaint { BlendMode = blend };
        canvas.DrawImage(drawn, x - reach, y - reach, SKSamplingOptions.Default, paint);
    }

    static SKImage Silhouette(SKImage art, SKColor colour)
    {
        using var surface = SKSurface.Create(new SKImageInfo(art.Width, art.Height));
        using var ink = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn) };
        surface.Canvas.DrawImage(art, 0, 0, SKSamplingOptions.Default, ink);
        return surface.Snapshot();
    }
}
