using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Composed layers at full size, trimmed to what is visible. Box says where that lies in the 32 x 32 box.</summary>
sealed record Artwork(SKImage Image, SKRect Box) : IDisposable
{
    public void Dispose() => Image.Dispose();
}
