using SkiaSharp;

namespace Toybox;

/// <summary>The few kinds of paint that everything is drawn with. The caller disposes them.</summary>
public static class Paints
{
    public static SKPaint Fill(SKColor colour) => new() { Color = colour, IsAntialias = true };

    public static SKPaint Stroke(SKColor colour, float width) => new()
    {
        Color = colour, IsAntialias = true,
        Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
    };

    public static SKPaint Dashed(SKColor colour, float width, float on, float off)
    {
        var paint = Stroke(colour, width);
        paint.PathEffect = SKPathEffect.CreateDash([on, off], 0);
        return paint;
    }

    public static SKPaint Blurred(SKColor colour, float sigma) =>
        new() { Color = colour, IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma) };

    public static SKPaint Vertical(float top, float bottom, params SKColor[] colours) =>
        new() { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colours, SKShaderTileMode.Clamp) };

    /// <summary>For glows, end in the same colour at alpha 0: a fade to another one turns grey on its way.</summary>
    public static SKPaint Radial(SKPoint centre, float radius, params SKColor[] colours) =>
        new() { IsAntialias = true, Shader = SKShader.CreateRadialGradient(centre, radius, colours, SKShaderTileMode.Clamp) };
}
