/*
 * Shared drawing helpers: smooth sampling for shrunken pictures, and paths built by a callback and
 * then detached.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

static class Brush
{
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static SKPath Shape(Action<SKPathBuilder> draw)
    {
        using var path = new SKPathBuilder();
        draw(path);
        return path.Detach();
    }
}
