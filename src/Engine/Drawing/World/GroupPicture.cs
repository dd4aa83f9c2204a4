using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// The pixels of a group's last full drawing. In a crowd without a graphics card its parts move only in some frames; in
/// the others this is copied to where the group stands now.
/// </summary>
sealed class GroupPicture : IDisposable
{
    // Sizes in such steps: limbs that swing must not ask for new memory each time.
    const int Step = 32;

    readonly SKPaint _paint = new();
    SKBitmap? _pixels, _tinted;
    SKCanvas? _canvas;
    SKImage? _image, _tintedImage;
    Vector2 _corner, _scale;
    SKColor _tint;

    /// <summary>Whether it can be shown where the canvas has this scale.</summary>
    public bool Fits(in SKMatrix view) => _image is not null && _scale == new Vector2(view.ScaleX, view.ScaleY);

    /// <summary>An empty canvas for the drawing that stands as the view's does.</summary>
    /// <param name="bounds">What the group covers, in the view's units.</param>
    /// <param name="foot">The group's place there.</param>
    public SKCanvas Begin(in SKMatrix view, SKRect bounds, Vector2 foot)
    {
        var room = SKRectI.Ceiling(SKRect.Inflate(view.MapRect(bounds), 2, 2), outwards: true);
        int width = (room.Width + Step - 1) / Step * Step, height = (room.Height + Step - 1) / Step * Step;
        if (_pixels is null || _pixels.Width < width || _pixels.Height < height || _pixels.Width * _pixels.Height > 2 * width * height) Make(width, height);
        _scale = new(view.ScaleX, view.ScaleY);
        var at = view.MapPoint(foot.X, foot.Y);
        _corner = new(room.Left - at.X, room.Top - at.Y);
        _tint = default;
        _canvas!.ResetMatrix();
        _canvas.Clear();
        _canvas.SetMatrix(view with { TransX = view.TransX - room.Left, TransY = view.TransY - room.Top });
        return _canvas;
    }

    public void Draw(SKCanvas canvas, in SKMatrix view, Vector2 foot, float opacity, SKColor overlay)
    {
        _paint.Color = SKColors.White.Fade(opacity);
        var at = view.MapPoint(foot.X, foot.Y);
        canvas.Save();
        if (overlay.Alpha > 0 && overlay != _tint) Tint(overlay);
        canvas.Copy((overlay.Alpha > 0 ? _tintedImage : _image)!, at.X + _corner.X, at.Y + _corner.Y, _paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        if (_pixels is null) return;
        foreach (var part in (IDisposable?[])[_image, _tintedImage, _canvas, _pixels, _tinted]) part?.Dispose();
        (_image, _tintedImage, _canvas, _pixels, _tinted) = (null, null, null, null, null);
    }

    /// <summary>Lays a colour over all that is covered. The library's filters take ten times as long where there is no graphics card.</summary>
    void Tint(SKColor colour)
    {
        _tint = colour;
        if (_tinted is null)
        {
            _tinted = new(_pixels!.Info);
            _tintedImage = Share(_tinted);
        }
        // What the colour adds to a pixel of each opacity.
        Span<uint> added = stackalloc uint[256];
        for (var i = 0; i < added.Length; i++)
        {
            var share = colour.Alpha * i / 255f / 255;
            added[i] = (uint)(colour.Alpha * i / 255) << 24 | (uint)(colour.Red * share) << 16 | (uint)(colour.Green * share) << 8 | (uint)(colour.Blue * share);
        }
        var kept = (uint)(256 - colour.Alpha - (colour.Alpha >> 7));
        const uint odd = 0x00FF00FF;
        var from = MemoryMarshal.Cast<byte, uint>(_pixels!.GetPixelSpan());
        var to = MemoryMarshal.Cast<byte, uint>(_tinted.GetPixelSpan());
        for (var i = 0; i < from.Length; i++)
        {
            var pixel = from[i];
            to[i] = pixel == 0 ? 0 : ((pixel & odd) * kept >> 8 & odd) + ((pixel >> 8 & odd) * kept & ~odd) + added[(int)(pixel >> 24)];
        }
    }

    void Make(int width, int height)
    {
        Dispose();
        _pixels = new(KeptPixels.Info(width, height));
        _canvas = new(_pixels);
        _image = Share(_pixels);
    }

    /// <summary>Looks at the same memory, so that a drawing needs no copy to be shown.</summary>
    static SKImage Share(SKBitmap pixels)
    {
        using var shared = pixels.PeekPixels();
        return SKImage.FromPixels(shared);
    }
}
