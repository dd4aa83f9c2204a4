using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Draws less where there is no graphics card and many jointed figures are about: each moves its limbs in every second,
/// third or fourth frame, in turns, while all keep walking in each one. Few figures are always drawn in full.
/// </summary>
sealed class Crowd
{
    // Simpler groups cost no more than their copies.
    const int LeastParts = 6;
    const int FullDrawings = 8;
    const int MostFrames = 4;

    readonly SpriteBatch _batch = new();
    SKMatrix _view;
    Camera? _camera;
    int _count, _interval;
    // Frames that were drawn: who takes pictures now and then would else always meet the same turn.
    long _frame, _turn;

    /// <summary>Whether copies are cheaper here than drawings.</summary>
    public bool IsNeeded { get; private set; }

    /// <summary>Begins a frame of one camera. The last one has counted the figures.</summary>
    public void Begin(SKCanvas canvas, Camera? camera)
    {
        (_view, _camera) = (canvas.TotalMatrix, camera);
        IsNeeded = camera is not null && canvas.Context is null && _view is { SkewX: 0, SkewY: 0 };
        _interval = Math.Min((_count + FullDrawings - 1) / FullDrawings, MostFrames);
        _count = 0;
        if (_frame == Time.FrameCount) return;
        _frame = Time.FrameCount;
        _turn++;
    }

    /// <summary>False when the group is to be drawn part by part.</summary>
    public bool Draw(SpriteBatch batch, DrawGroup group, ReadOnlySpan<WorldView.Entry> parts)
    {
        if (parts.Length < LeastParts) return false;
        _count++;
        if (_interval <= 1)
        {
            group.Picture?.Dispose();
            return false;
        }
        ref readonly var place = ref group.Object.World;
        var foot = new Vector2(place.M31, -place.M32);
        var picture = group.Picture ??= new();
        if (!picture.Fits(_view) || (_turn + group.Number) % _interval == 0)
        {
            var bounds = WorldView.BoundsOf(parts);
            if (bounds.IsEmpty) return true;
            _batch.Begin(picture.Begin(_view, bounds, foot), _camera, isTinted: group.Overlay.Alpha == 0);
            foreach (var part in parts)
                if (_camera!.Sees(part.Renderer)) WorldView.Draw(part.Renderer, _batch);
            _batch.End();
        }
        picture.Draw(batch.Canvas, _view, foot, group.Opacity, group.Overlay);
        return true;
    }
}
