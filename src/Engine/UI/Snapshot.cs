using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Replays an element's picture, and keeps its pixels when that takes long and nothing changes. Without a graphics card
/// gradients and blurs cost ten times as much as copying what they look like.
/// </summary>
sealed class Snapshot : IDisposable
{
    const int StillFrames = 4;
    const long MostBytes = 96 << 20;
    static readonly double DearTicks = Stopwatch.Frequency * .00002;

    static long _bytes;

    SKImage? _image;
    PictureScale _scale;
    Vector2 _corner;
    int _still;

    /// <param name="place">From the picture to the canvas's pixels.</param>
    public void Draw(SKCanvas canvas, SKPicture picture, in Matrix3x2 place)
    {
        var scale = new PictureScale(place.M11, place.M22);
        var isUpright = place is { M12: 0, M21: 0, M11: > 0, M22: > 0 };
        if (scale != _scale || !isUpright) Dispose();
        _scale = scale;
        if (_image is not null)
        {
            // Whole pixels: between them the copy would blur.
            canvas.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(_corner.X + place.M31), MathF.Round(_corner.Y + place.M32)));
            canvas.DrawImage(_image, 0, 0, SKSamplingOptions.Default);
            return;
        }
        var start = Stopwatch.GetTimestamp();
        canvas.DrawPicture(picture);
        if (!isUpright || Stopwatch.GetTimestamp() - start < DearTicks || ++_still < StillFrames) return;
        Take(picture, place);
    }

    public void Dispose()
    {
        _still = 0;
        if (_image is null) return;
        _bytes -= _image.Info.BytesSize64;
        _image.Dispose();
        _image = null;
    }

    void Take(SKPicture picture, in Matrix3x2 place)
    {
        var bounds = place.Map(picture.CullRect);
        var pixels = SKRectI.Ceiling(bounds, outwards: true);
        // Only this order of colours is copied quickly.
        var info = new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        _still = 0;
        if (_bytes + info.BytesSize64 > MostBytes) return;
        using var surface = SKSurface.Create(info);
        if (surface is null) return;
        surface.Canvas.SetMatrix(new SKMatrix(place.M11, 0, place.M31 - pixels.Left, 0, place.M22, place.M32 - pixels.Top, 0, 0, 1));
        surface.Canvas.DrawPicture(picture);
        using var whole = surface.Snapshot();
        var seen = Trim(whole);
        // A picture without a single pixel is still one to copy.
        _image = whole.Subset(seen.IsEmpty ? new(0, 0, 1, 1) : seen);
        _corner = new(pixels.Left + seen.Left - place.M31, pixels.Top + seen.Top - place.M32);
        _bytes += _image.Info.BytesSize64;
    }

    /// <summary>The part that isn't empty: elements keep much room for shadows that most don't have.</summary>
    static SKRectI Trim(SKImage image)
    {
        using var pixels = image.PeekPixels();
        var all = pixels.GetPixelSpan<uint>();
        var (width, height) = (image.Width, image.Height);
        int left = width, right = 0, top = height, bottom = 0;
        for (var y = 0; y < height; y++)
        {
            var row = all.Slice(y * width, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }
        return right > left ? new(left, top, right, bottom) : SKRectI.Empty;
    }

    readonly record struct PictureScale(float X, float Y);
}
