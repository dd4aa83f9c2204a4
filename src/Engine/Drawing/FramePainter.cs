using SkiaSharp;

namespace Toybox;

/// <summary>
/// Draws whole frames. Where there is no graphics card all processors paint: a frame is only noted at first, and then
/// painted in strips, each by whoever is free.
/// </summary>
sealed class FramePainter(Action<SKCanvas> draw)
{
    // Low enough that nobody waits long for whoever has the crowd in theirs.
    const int StripHeight = 32;

    // What the frame copies, and so needs first.
    readonly List<Action> _preparations = [];
    // Only while a frame is noted.
    SKCanvas? _notes;

    public void Draw(SKCanvas canvas)
    {
        // Noted first, a frame takes a single processor a quarter longer.
        using var pixels = canvas.Context is null && Environment.ProcessorCount > 1 ? canvas.Surface?.PeekPixels() : null;
        if (pixels is null) draw(canvas);
        else Draw(canvas, pixels);
    }

    /// <summary>For pixels that a drawing copies to this canvas. They are there before it is painted, not yet when this returns.</summary>
    public void Prepare(SKCanvas canvas, Action paint)
    {
        if (canvas == _notes) _preparations.Add(paint);
        else paint();
    }

    void Draw(SKCanvas canvas, SKPixmap pixels)
    {
        using var recorder = new SKPictureRecorder();
        var room = canvas.DeviceClipBounds;
        _notes = recorder.BeginRecording(room, useRTree: true);
        try { draw(_notes); }
        finally { _notes = null; }
        using var picture = recorder.EndRecording();
        Share(_preparations.Count, i => _preparations[i]());
        _preparations.Clear();
        Share((room.Height + StripHeight - 1) / StripHeight, i =>
        {
            // All count from the same corner, or letters that stand between two pixels would be torn from strip to strip.
            using var surface = SKSurface.Create(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
            surface.Canvas.ClipRect(SKRect.Create(room.Left, room.Top + i * StripHeight, room.Width, StripHeight));
            surface.Canvas.DrawPicture(picture);
        });
    }

    /// <summary>Whoever comes too late to help is not waited for: other work may keep them.</summary>
    static void Share(int count, Action<int> work)
    {
        if (count == 0) return;
        var (next, left, done) = (-1, count, new ManualResetEventSlim());
        for (var i = Math.Min(Environment.ProcessorCount, count); i > 1; i--) ThreadPool.UnsafeQueueUserWorkItem(_ => Help(), null);
        Help();
        done.Wait();

        void Help()
        {
            for (int i; (i = Interlocked.Increment(ref next)) < count;)
            {
                try { work(i); }
                catch (Exception error) { Log.Error(error, "Painting"); }
                finally { if (Interlocked.Decrement(ref left) == 0) done.Set(); }
            }
        }
    }
}
