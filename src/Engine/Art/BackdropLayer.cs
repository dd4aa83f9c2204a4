using SkiaSharp;

namespace Toybox;

/// <param name="Box">In canvas units from the middle of the horizon, y down.</param>
/// <param name="Depth">How far it follows the ground: 0 the sky that stays, 1 the ground itself, more what is nearer than that.</param>
/// <param name="Stretches">Grows up to fill a tall window.</param>
public sealed record BackdropLayer(string Name, Picture Picture, SKRect Box, float Depth, bool Stretches)
{
    static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear);
    static readonly SKPaint Fading = new();

    /// <summary>As <see cref="Backdrop.Draw"/>, for scenes that put something between the layers.</summary>
    public void Draw(SKCanvas c, SKRect view, SKPoint horizon, float shift = 0, float opacity = 1)
    {
        var box = Box;
        box.Offset(horizon.X + shift * Depth, horizon.Y);
        if (Stretches) box.Top = Math.Min(box.Top, view.Top);
        Fading.Color = SKColors.White.Fade(opacity);
        c.DrawImage(Picture.Image, box, Sampling, Fading);
    }
}
