/*
 * Looks up a finished picture in the cache by its kind and stamp, shrinks it and keeps the result
 * under a stamp derived from the whole's, so a changed whole gets a new half.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Gives every picture a second file with half its width and height: usual displays show no more.</summary>
sealed class Halves(ArtCache cache)
{
    const int Quality = 90;

    public Product Make(Product whole)
    {
        var stamp = ArtCache.Hash(whole.Stamp, $"half {Quality}");
        cache.Get("halves", stamp, () => Draw(cache.Find(whole.Kind, whole.Stamp) ?? throw new ArtException($"{whole.File} is lost: delete {ArtCache.UserFolder}"), whole.File.EndsWith(".png")));
        return new(SpriteIndex.HalfOf(whole.File), "halves", stamp);
    }

    static byte[] Draw(byte[] whole, bool isPage)
    {
        using var image = SKImage.FromEncodedData(whole);
        // Rounds up, so 75 pixels become 38 and a picture one pixel wide still has a half.
        using var half = new SKBitmap(new SKImageInfo((image.Width + 1) / 2, (image.Height + 1) / 2));
        using var pixels = half.PeekPixels();
        image.ScalePixels(pixels, new SKSamplingOptions(SKFilterMode.Linear));
        // Atlas pages stay lossless PNG; other pictures become lossy WebP.
        using var data = isPage ? pixels.Encode(new SKPngEncoderOptions(Pages.Filters, Pages.Effort)) : pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality));
        return data!.ToArray();
    }
}
