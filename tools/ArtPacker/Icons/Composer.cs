using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Lays the layers of a sprite over each other.</summary>
sealed class Composer(Masters masters)
{
    // Mipmaps cost twenty times as much, and only what is much smaller than its picture needs them.
    const float Small = .6f;
    static readonly SKSamplingOptions Nearly = new(SKFilterMode.Linear);

    const int Margin = 22;

    public string Stamp(string source) => masters.Stamp(source);

    /// <param name="alone">For a part that a rig moves: its ink then goes all around instead of only onto what lies below.</param>
    public Artwork Compose(IEnumerable<Layer> layers, int density, bool alone = false)
    {
        var side = (32 + 2 * Margin) * density;
        float ToBox(int pixel) => (float)pixel / density - Margin;
        var info = new SKImageInfo(side, side);
        using var surface = SKSurface.Create(info);
        using var sheet = SKSurface.Create(info);
        foreach (var layer in layers)
        {
            Draw(sheet.Canvas, layer, density);
            var at = Visible(sheet, layer.Source);
            // The pixels stay where they are: a snapshot would copy the whole sheet for every layer.
            using var pixels = sheet.PeekPixels()!.ExtractSubset(at)!;
            using var part = SKImage.FromPixels(pixels)!;
            if (layer.Ink > 0) Outline.Draw(surface.Canvas, part, at.Left, at.Top, layer.Ink * density, Palette.Plum, alone ? SKBlendMode.SrcOver : SKBlendMode.SrcATop);
            surface.Canvas.DrawImage(part, at.Left, at.Top, SKSamplingOptions.Default);
        }
        var box = Visible(surface, "the whole");
        using var full = surface.Snapshot();
        return new(full.Subset(box), new(ToBox(box.Left), ToBox(box.Top), ToBox(box.Right), ToBox(box.Bottom)));
    }

    void Draw(SKCanvas canvas, Layer layer, int density)
    {
        var (picture, margin) = masters.Get(layer.Source, density);
        using var image = picture;
        canvas.Clear();
        canvas.Save();
        canvas.Scale(density);
        canvas.Translate(Margin + layer.X, Margin + layer.Y);
        canvas.RotateDegrees(layer.Turn, 16 * layer.Scale, 16 * layer.Scale);
        canvas.Scale(layer.Scale);
        using var paint = layer is { Hue: 0, Tint: 1, Light: 1 } ? null : new SKPaint { ColorFilter = Tinting.Shift(layer.Hue, layer.Tint, layer.Light) };
        canvas.DrawImage(image, SKRect.Create(-margin, -margin, 32 + 2 * margin, 32 + 2 * margin), layer.Scale < Small ? Smooth : Nearly, paint);
        canvas.Restore();
    }

    static SKRectI Visible(SKSurface surface, string what)
    {
        using var map = surface.PeekPixels()!;
        return Trimming.Visible(map) ?? throw new ArtException($"nothing is visible of {what}");
    }
}
