using SkiaSharp;

namespace Toybox;

/// <summary>A rectangle as designs give it: from the upper left, y downwards.</summary>
public readonly record struct UiRect(float X, float Y, float Width, float Height)
{
    public static implicit operator SKRect(UiRect r) => SKRect.Create(r.X, r.Y, r.Width, r.Height);
    public static implicit operator UiRect(SKRect r) => new(r.Left, r.Top, r.Width, r.Height);
}
