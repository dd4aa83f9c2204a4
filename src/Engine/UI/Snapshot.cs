using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Replays an element's picture, and keeps its pixels when that takes long. Without a graphics card gradients and blurs
/// cost ten times as much as copying what they look like. While an element grows or shrinks its pixels are stretched.
/// </summary>
sealed class Snapshot : IDisposable
{
    const int StillFrames = 2;
    const float MostStretching = 1.5f;
    const long MostBytes = 96 << 20;
    // What is so many times as large as the window is kept only where it can be seen, with some room to move.
    const int MuchLarger = 4, Room = 48;
    static readonly double DearTicks = Stopwatch.Frequency * .00002;
    // What has stopped moving becomes sharp again a few at a time, or the frame in which a screen has arrived would stall.
    static readonly double SharpeningTicks = Stopwatch.Frequency * .003;
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    static long _bytes, _sharpeningFrame;
    static double _sharpened;

    readonly SKPaint _fade = new();

    // The kept pixels, and where their upper left lies from the picture's own place.
    SKImage? _image;
    Vector2 _corner;
    // What was taken of a large picture, from its own place. Empty when all was.
    SKRect _part;

    // Of the last drawing, and of the kept pixels.
    PictureScale _scale, _taken;
    // Drawings in a row at the same scale.
    int _still;
    long _lastFrame;

    // The pixels are painted after the drawing that takes them. The next one learns what that has told, unless others were taken since.
    Painting? _news;
    int _paintings;
    // How long the last one took.
    long _ticks;
    // Unknown until one has told.
    bool? _isDear;

    /// <param name="place">From the picture to the canvas's pixels.</param>
    public void Draw(SKCanvas canvas, SKPicture picture, in Matrix3x2 place, float opacity = 1)
    {
        if (place is not { M12: 0, M21: 0, M11: > 0, M22: > 0 })
        {
            Dispose();
            canvas.DrawFaded(picture, opacity);
            return;
        }
        // Pixels that nobody sees needn't be painted.
        if (canvas.QuickReject(picture.CullRect)) return;
        if (_news is { } news) Learn(news);
        var (scale, frame) = (new PictureScale(place.M11, place.M22), Time.FrameCount);
        _still = scale == _scale ? _still + 1 : 0;
        // Nobody has seen where it comes from, if it wasn't drawn just before.
        var isMoving = frame <= _lastFrame + 1 && !IsFarFrom(scale);
        (_scale, _lastFrame) = (scale, frame);
        if (_image is not null && !_part.IsEmpty && !_part.Contains(Seen(canvas, picture, place))) Drop();
        if (_image is null ? _isDear != false : scale != _taken && (!isMoving || (_still >= StillFrames && HasTimeToSharpen(frame)))) Take(canvas, picture, place);
        if (_image is null) canvas.DrawFaded(picture, opacity);
        else if (scale == _taken) canvas.Copy(_image, _corner.X + place.M31, _corner.Y + place.M32, Fade(opacity));
        else
        {
            var (x, y) = (scale.X / _taken.X, scale.Y / _taken.Y);
            canvas.SetMatrix(new SKMatrix(x, 0, _corner.X * x + place.M31, 0, y, _corner.Y * y + place.M32, 0, 0, 1));
            canvas.DrawImage(_image, 0, 0, Smooth, Fade(opacity));
        }
    }

    public void Dispose()
    {
        (_still, _isDear) = (0, null);
        Drop();
    }

    void Drop()
    {
        if (_image is null) return;
        _bytes -= _image.Info.BytesSize64;
        _image.Dispose();
        _image = null;
    }

    bool IsFarFrom(PictureScale scale) =>
        Math.Max(scale.X, _taken.X) > Math.Min(scale.X, _taken.X) * MostStretching || Math.Max(scale.Y, _taken.Y) > Math.Min(scale.Y, _taken.Y) * MostStretching;

    static bool HasTimeToSharpen(long frame)
    {
        if (_sharpeningFrame != frame) (_sharpeningFrame, _sharpened) = (frame, 0);
        return _sharpened < SharpeningTicks;
    }

    SKPaint Fade(float opacity)
    {
        _fade.Color = SKColors.White.Fade(opacity);
        return _fade;
    }

    /// <summary>What the canvas shows of a picture, from the picture's own place.</summary>
    static SKRect Seen(SKCanvas canvas, SKPicture picture, in Matrix3x2 place, float room = 0)
    {
        var seen = SKRect.Intersect(place.Map(picture.CullRect), SKRect.Inflate(canvas.DeviceClipBounds, room, room));
        seen.Offset(-place.M31, -place.M32);
        return seen;
    }

    void Take(SKCanvas canvas, SKPicture picture, in Matrix3x2 place)
    {
        var bounds = place.Map(picture.CullRect);
        var window = canvas.DeviceClipBounds;
        _part = SKRect.Empty;
        if (bounds.Width * bounds.Height > (float)MuchLarger * window.Width * window.Height)
        {
            _part = bounds = Seen(canvas, picture, place, Room);
            bounds.Offset(place.M31, place.M32);
        }
        var pixels = SKRectI.Ceiling(bounds, outwards: true);
        var info = KeptPixels.Info(pixels.Width, pixels.Height);
        Drop();
        if (pixels.IsEmpty || _bytes + info.BytesSize64 > MostBytes) return;
        var (at, isWhole) = (new SKMatrix(place.M11, 0, place.M31 - pixels.Left, 0, place.M22, place.M32 - pixels.Top, 0, 0, 1), _part.IsEmpty);
        var number = ++_paintings;
        _image = KeptPixels.Paint(canvas, info, c =>
        {
            var start = Stopwatch.GetTimestamp();
            c.SetMatrix(at);
            c.DrawPicture(picture);
            _news = new(number, Stopwatch.GetTimestamp() - start, isWhole ? Filled(c) : info.Rect);
        });
        _corner = new(pixels.Left - place.M31, pixels.Top - place.M32);
        _bytes += info.BytesSize64;
        _taken = _scale;
        // It will take as long as the last time.
        _sharpened += _ticks;
    }

    /// <summary>Cheap pictures are replayed after all. Of the others only the part is kept that isn't empty.</summary>
    void Learn(Painting painted)
    {
        _news = null;
        if (painted.Number != _paintings || _image is null) return;
        _ticks = painted.Ticks;
        _isDear ??= _ticks >= DearTicks;
        if (_isDear == false) Drop();
        else if (painted.Filled != _image.Info.Rect)
        {
            // A picture without a single pixel is still one to copy.
            var part = painted.Filled.IsEmpty ? new(0, 0, 1, 1) : painted.Filled;
            using var whole = _image;
            _image = whole.Subset(part);
            _bytes += _image.Info.BytesSize64 - whole.Info.BytesSize64;
            _corner += new Vector2(part.Left, part.Top);
        }
    }

    /// <summary>The part that isn't empty: elements keep much room for shadows that most don't have.</summary>
    static SKRectI Filled(SKCanvas canvas)
    {
        using var pixels = canvas.Surface!.PeekPixels();
        var all = pixels.GetPixelSpan<uint>();
        var (width, height) = (pixels.Width, pixels.Height);
        int left = width, right = 0, top = height, bottom = 0;
        for (var y = 0; y < height; y++)
        {
            var row = all.Slice(y * width, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }
        return right > left ? new(left, top, right, bottom) : SKRectI.Empty;
    }

    readonly record struct PictureScale(float X, float Y);

    sealed record Painting(int Number, long Ticks, SKRectI Filled);
}
