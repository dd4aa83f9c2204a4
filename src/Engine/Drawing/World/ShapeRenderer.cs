using SkiaSharp;

namespace Toybox;

/// <summary>
/// A drawing of one's own in the world, such as a bar or a plate. It counts in canvas units around its object, y down,
/// so that everything of <see cref="Painter"/> has its measures. Recorded once and replayed until <see cref="Redraw"/>.
/// While it stands still, its pixels are kept where there is no graphics card.
/// </summary>
public sealed class ShapeRenderer : Renderer
{
    readonly SKRect _room;
    readonly Action<SKCanvas> _paint;
    readonly Snapshot _snapshot = new();
    SKPicture? _picture;
    SKMatrix _place;

    /// <param name="room">All that the drawing may touch, with shadows.</param>
    public ShapeRenderer(SKRect room, Action<SKCanvas> paint) => (_room, _paint) = (room, paint);

    /// <summary>For dear ones with soft edges: their pixels are kept also while they move, and follow in whole steps.</summary>
    public bool IsSoft { get; init; }

    public void Redraw()
    {
        _snapshot.Dispose();
        _picture?.Dispose();
        _picture = null;
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (InheritedOpacity <= 0) return;
        _picture ??= Record();
        var canvas = batch.Canvas;
        canvas.Save();
        canvas.Concat(CanvasPlace);
        if (canvas.Context is null && (StandsStill(canvas.TotalMatrix) || IsSoft)) _snapshot.Draw(canvas, _picture, _place.ToPlain(), InheritedOpacity);
        else canvas.DrawFaded(_picture, InheritedOpacity);
        canvas.Restore();
    }

    internal override SKRect Bounds => CanvasPlace.MapRect(_room);

    protected override void OnDisable() => _snapshot.Dispose();
    protected override void OnDestroy() => Redraw();

    // What moves is drawn anew: kept pixels could only follow in whole steps.
    bool StandsStill(SKMatrix place)
    {
        if (_place == place) return true;
        _place = place;
        if (!IsSoft) _snapshot.Dispose();
        return false;
    }

    SKPicture Record()
    {
        using var recorder = new SKPictureRecorder();
        _paint(recorder.BeginRecording(_room));
        return recorder.EndRecording();
    }
}
