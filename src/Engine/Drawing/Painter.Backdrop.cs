using System.Numerics;
using SkiaSharp;

namespace Toybox;

public static partial class Painter
{
    static readonly SKSamplingOptions BackdropSampling = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    /// <summary>A landscape in layers around the middle of its horizon. Load it before, or the first frame waits for its pictures.</summary>
    /// <param name="top">The upper edge of what is seen: the sky reaches up to it, however tall the window is.</param>
    /// <param name="view">How far the view has moved, in canvas units, y down: near layers follow, far ones hardly do.</param>
    public static void Backdrop(this SKCanvas c, Backdrop backdrop, float x, float y, float top, Vector2 view = default)
    {
        foreach (var layer in backdrop.Layers)
        {
            var box = layer.Box;
            box.Offset(x - view.X * layer.Depth, y - view.Y * layer.Depth);
            if (layer.Stretches) box.Top = Math.Min(box.Top, top);
            c.DrawImage(layer.Picture.Image, box, BackdropSampling);
        }
    }
}
