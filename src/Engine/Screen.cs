using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// The picture's measures. The canvas is always 1080 units wide; its height follows the window between a
/// common and a tall phone's shape, and what a window has beyond that shows the <see cref="Surroundings"/>. Canvas points have their origin at the lower left.
/// </summary>
public sealed class Screen
{
    public const float Width = 1080;
    /// <summary>What every screen is designed for. Lower or wider windows show the land on both sides.</summary>
    const float LeastHeight = 1920;
    const float MostHeight = 2520;

    public Screen() => Resize(540, 960);

    public int PixelWidth { get; private set; }
    public int PixelHeight { get; private set; }
    /// <summary>Canvas units from top to bottom.</summary>
    public float Height { get; private set; }
    /// <summary>Pixels in one canvas unit.</summary>
    public float Scale { get; private set; }
    /// <summary>The part of the window that is used, in pixels from the upper left.</summary>
    public SKRect Viewport { get; private set; }

    public event Action? Resized;

    public void Resize(int width, int height)
    {
        if (width < 1 || height < 1 || (width == PixelWidth && height == PixelHeight)) return;
        (PixelWidth, PixelHeight) = (width, height);
        Measure();
    }

    void Measure()
    {
        Height = Math.Clamp(Width * PixelHeight / PixelWidth, LeastHeight, MostHeight);
        Scale = Math.Min(PixelWidth / Width, PixelHeight / Height);
        Viewport = SKRect.Create((PixelWidth - Width * Scale) / 2, (PixelHeight - Height * Scale) / 2, Width * Scale, Height * Scale);
        Resized?.Invoke();
    }

    /// <summary>From window pixels (y down) to canvas units (y up).</summary>
    public Vector2 ToCanvas(Vector2 pixels) => new((pixels.X - Viewport.Left) / Scale, (Viewport.Bottom - pixels.Y) / Scale);
    public Vector2 ToPixels(Vector2 canvas) => new(Viewport.Left + canvas.X * Scale, Viewport.Bottom - canvas.Y * Scale);

    /// <summary>Makes the canvas measure units from the upper left of the viewport, y down.</summary>
    internal void Enter(SKCanvas canvas)
    {
        canvas.Translate(Viewport.Left, Viewport.Top);
        canvas.Scale(Scale);
        canvas.ClipRect(SKRect.Create(Width, Height));
    }
}
