using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>A landscape behind the world. Its object stands in the middle of the horizon; distant layers follow the camera.</summary>
public sealed class BackdropRenderer : Renderer
{
    static readonly SKRect Room = new(-2000, -3000, 2000, 3000);

    public BackdropRenderer() => SortingLayer = "Background";
    public BackdropRenderer(string key) : this() => Backdrop = Sprites.Backdrop(key);

    public Backdrop? Backdrop { get; set; }
    /// <summary>The camera's place from which the landscape looks as it was painted.</summary>
    public Vector2 Rest { get; set; }

    internal override void Draw(SpriteBatch batch)
    {
        if (Backdrop is null) return;
        var canvas = batch.Canvas;
        canvas.Save();
        canvas.Concat(CanvasPlace);
        // A stage of the interface has no camera and shows it as it was painted.
        var (away, top) = (Vector2.Zero, Room.Top);
        if (batch.Camera is { } camera)
        {
            // The camera has moved the canvas already, by the full way for all layers.
            away = (camera.Object.WorldPosition - Rest) * new Vector2(1, -1) * Camera.CanvasUnits;
            top = (Object.WorldPosition.Y - camera.Object.WorldPosition.Y - camera.Size) * Camera.CanvasUnits;
        }
        canvas.Backdrop(Backdrop, away.X, away.Y, top, away);
        canvas.Restore();
    }

    internal override SKRect Bounds => CanvasPlace.MapRect(Room);
}
