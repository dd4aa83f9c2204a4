using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>A landscape behind the world. Its object stands in the middle of the horizon; distant layers follow the camera.</summary>
public sealed class BackdropRenderer : Renderer
{
    static readonly SKRect Room = new(-2000, -3000, 2000, 3000);

    SKImage? _kept;
    (SKMatrix Place, Backdrop? Land, Vector2 Away, float Top, SKRectI Window) _view;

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
        if (canvas.Context is not null || !HasStoodStill(canvas, away, top)) canvas.Backdrop(Backdrop, away.X, away.Y, top, away);
        else if (!_view.Window.IsEmpty)
        {
            // The kept picture doesn't tell the layers that they are still in use.
            foreach (var layer in Backdrop.Layers) _ = layer.Picture.Image;
            _kept ??= Paint(canvas, Backdrop, away, top);
            canvas.Copy(_kept, _view.Window.Left, _view.Window.Top);
        }
        canvas.Restore();
    }

    protected override void OnDisable() => Forget();

    void Forget()
    {
        _kept?.Dispose();
        _kept = null;
    }

    /// <summary>Many layers take long where there is no graphics card, and most of the time the view doesn't move.</summary>
    bool HasStoodStill(SKCanvas canvas, Vector2 away, float top)
    {
        var view = (canvas.TotalMatrix, Backdrop, away, top, canvas.DeviceClipBounds);
        if (view == _view) return true;
        _view = view;
        Forget();
        return false;
    }

    SKImage Paint(SKCanvas canvas, Backdrop land, Vector2 away, float top)
    {
        var info = KeptPixels.Info(_view.Window.Width, _view.Window.Height);
        // Only this thread asks for art; others may paint what is noted here.
        using var recorder = new SKPictureRecorder();
        var notes = recorder.BeginRecording(info.Rect);
        notes.Translate(-_view.Window.Left, -_view.Window.Top);
        notes.Concat(_view.Place);
        notes.Backdrop(land, away.X, away.Y, top, away);
        var picture = recorder.EndRecording();
        return KeptPixels.Paint(canvas, info, c =>
        {
            using (picture) c.DrawPicture(picture);
        });
    }

    internal override SKRect Bounds => CanvasPlace.MapRect(Room);
}
