using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>A sprite that is drawn with shapes instead of layers of icons, in canvas units around its pivot.</summary>
sealed record Painting(string Key, string Page, SKRect Box, Action<SKCanvas> Paint, float Density = 1.2f)
{
    public Piece Make()
    {
        var info = new SKImageInfo((int)MathF.Ceiling(Box.Width * Density), (int)MathF.Ceiling(Box.Height * Density));
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(Density);
        surface.Canvas.Translate(-Box.Left, -Box.Top);
        Paint(surface.Canvas);
        using var map = surface.PeekPixels()!;
        using var data = map.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1))!;
        return new(Page, new(Key, 0, 0, 0, info.Width, info.Height, -Box.Left * Density, -Box.Top * Density, Box.Width, Box.Height, Density), data.ToArray());
    }
}
