using SkiaSharp;

namespace Toybox;

/// <summary>
/// A drawing of one's own in the world, such as a bar or a plate. It counts in canvas units around its object, y down,
/// so that everything of <see cref="Painter"/> has its measures. Recorded once and replayed until <see cref="Redraw"/>.
/// </summary>
public sealed class ShapeRenderer : Renderer
{
    readonly SKRect _room;
    readonly Action<SKCanvas> _paint;
    SKPicture? _picture;

    /// <param name="room">All that the drawing may touch, with shadows.</param>
    public ShapeRenderer(SKRect room, Action<SKCanvas> paint) => (_room, _paint) = (room, paint);

    public void Redraw()
    {
        _picture?.Dispose();
        _picture = null;
    }

    internal override void Draw(SpriteBatch batch)
    {
        _picture ??= Record();
        var canvas = batch.Canvas;
        canvas.Save();
        canvas.Concat(CanvasPlace);
        canvas.DrawFaded(_picture, InheritedOpacity);
        canvas.Restore();
    }

    internal override SKRect Bounds => CanvasPlace.MapRect(_room);

    protected override void OnDestroy() => Redraw();

    SKPicture Record()
    {
        using var recorder = new SKPictureRecorder();
        _paint(recorder.BeginRecording(_room));
        return recorder.EndRecording();
    }
}
