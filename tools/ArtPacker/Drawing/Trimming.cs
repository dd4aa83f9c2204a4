/*
 * Scans a pixel map row by row for the bounds of what is drawn, without copying it.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Mislaid.ArtPacker;

static class Trimming
{
    /// <summary>The smallest box around everything that isn't quite transparent, or null.</summary>
    public static SKRectI? Visible(SKPixmap map)
    {
        // One uint per pixel: this needs four bytes each and rows without padding.
        var pixels = MemoryMarshal.Cast<byte, uint>(map.GetPixelSpan());
        int left = map.Width, top = map.Height, right = 0, bottom = 0;
        for (var y = 0; y < map.Height; y++)
        {
            var row = pixels.Slice(y * map.Width, map.Width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }
        // Right and bottom are exclusive: a single pixel at (3, 5) gives (3, 5, 4, 6).
        return right > 0 ? new(left, top, right, bottom) : null;
    }
}
