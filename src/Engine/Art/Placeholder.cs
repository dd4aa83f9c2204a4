using SkiaSharp;

namespace Toybox;

/// <summary>What stands in for a missing sprite: a question mark on a card, hard to overlook and nothing to be afraid of.</summary>
static class Placeholder
{
    public const int Side = 96;

    public static SKImage Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Side, Side));
        using var ink = new SKPaint { IsAntialias = true, Color = new(0x3B, 0x23, 0x46) };
        using var card = new SKPaint { IsAntialias = true, Color = new(0xFF, 0xF3, 0xD9) };
        surface.Canvas.DrawRoundRect(2, 2, Side - 4, Side - 4, 22, 22, ink);
        surface.Canvas.DrawRoundRect(7, 7, Side - 14, Side - 14, 17, 17, card);
        using var mark = SKPath.ParseSvgPathData("M33 38 C33 18 63 18 63 37 C63 49 48 48 48 59");
        using var pen = new SKPaint { IsAntialias = true, Color = new(0xFF, 0x5A, 0x52), Style = SKPaintStyle.Stroke, StrokeWidth = 10, StrokeCap = SKStrokeCap.Round };
        surface.Canvas.DrawPath(mark, pen);
        surface.Canvas.DrawCircle(48, 74, 6, new SKPaint { IsAntialias = true, Color = pen.Color });
        return surface.Snapshot();
    }
}
