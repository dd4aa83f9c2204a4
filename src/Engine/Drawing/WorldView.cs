using SkiaSharp;

namespace Toybox;

/// <summary>Draws the world's sprites through its cameras.</summary>
sealed class WorldView
{
    public void Draw(SKCanvas canvas) { }
}
