using SkiaSharp;

namespace Toybox;

/// <summary>
/// A landscape behind the world, with the middle of its horizon at the object's place. When the main camera moves
/// sideways, far layers stay behind.
/// </summary>
public sealed class BackdropRenderer : Renderer
{
    public BackdropRenderer() => SortingLayer = SortingLayers.Names[0];

    public Backdrop? Backdrop { get; set; }

    internal override SKRect Bounds => CanvasPlace.MapRect(View);

    internal override void Draw(SpriteBatch batch)
    {
        if (Backdrop is not { } backdrop) return;
        var canvas = batch.Canvas;
        canvas.Save();
        canvas.Concat(CanvasPlace);
        var view = View;
        // The ground stands still in the world, the sky in the view.
        foreach (var layer in backdrop.Layers) layer.Draw(canvas, view, new(view.MidX, 0), -view.MidX, InheritedOpacity);
        canvas.Restore();
    }

    /// <summary>What the camera sees, in canvas units around the object.</summary>
    SKRect View
    {
        get
        {
            if (Camera.Main is not { } camera || !CanvasPlace.TryInvert(out var inverse)) return default;
            var (at, size) = (camera.Object.WorldPosition, camera.ViewSize);
            return inverse.MapRect(SKRect.Create(at.X - size.X / 2, -at.Y - size.Y / 2, size.X, size.Y));
        }
    }
}
