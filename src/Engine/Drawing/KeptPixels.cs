using SkiaSharp;

namespace Toybox;

/// <summary>Drawings whose pixels are kept to be copied, where there is no graphics card that would draw them as quickly again.</summary>
public static class KeptPixels
{
    /// <summary>Only this order of colours is copied quickly.</summary>
    public static SKImageInfo Info(int width, int height) => new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    /// <summary>Paints them before anybody sees this canvas, perhaps on another thread.</summary>
    internal static SKImage Paint(SKCanvas canvas, SKImageInfo info, Action<SKCanvas> paint)
    {
        var memory = SKData.Create(info.BytesSize64);
        var image = SKImage.FromPixels(info, memory, info.RowBytes);
        Engine.Current.FramePainter.Prepare(canvas, () =>
        {
            using (memory)
            using (var surface = SKSurface.Create(info, memory.Data, info.RowBytes))
            {
                surface.Canvas.Clear();
                paint(surface.Canvas);
            }
        });
        return image;
    }

    /// <summary>Copies them to a place that counts in the window's pixels. Between two of them the copy would blur, and cost several times as much.</summary>
    internal static void Copy(this SKCanvas canvas, SKImage pixels, float x, float y, SKPaint? paint = null)
    {
        canvas.ResetMatrix();
        canvas.DrawImage(pixels, MathF.Round(x), MathF.Round(y), SKSamplingOptions.Default, paint);
    }
}
