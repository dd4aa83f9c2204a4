using SkiaSharp;

namespace Toybox;

/// <summary>Paints what a window shows around the picture, once for each land and size: calm and dimmed, so that the picture stays what one looks at.</summary>
sealed class SurroundingsView
{
    // Narrower layers are single things, which would look odd in a row; wider ones already reach as far as they shall.
    const float LeastWidth = 1000, MostWidth = 1400;
    const float FadeTime = .4f;
    const float Blur = 7;
    // Units in a pixel of what is blurred. Finer ones can't be seen, and would hold up a large window for a second.
    const float Grain = 4;
    // Units beside the picture on which its shadow falls.
    const float ShadowWidth = 70;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly List<Surroundings> _all = [];
    readonly SKPaint _fading = new();
    SKImage? _image, _last;
    (Backdrop? Land, float Horizon, int Width, int Height, SKRect Viewport) _shown;
    double _changed;

    public void Enter(Surroundings one)
    {
        // In front of those of the same canvas and of all below it.
        var at = _all.Count;
        while (at > 0 && _all[at - 1].Order > one.Order) at--;
        _all.Insert(at, one);
        _changed = Engine.Current.Clock.RealNow;
        // The scene shows it too, so that this takes no further memory.
        _ = one.Land?.Load();
    }

    public void Leave(Surroundings one)
    {
        _all.Remove(one);
        _changed = Engine.Current.Clock.RealNow;
    }

    /// <summary>Fills the window, measured in its pixels.</summary>
    public void Draw(SKCanvas canvas, Screen screen, double now)
    {
        canvas.Clear(SKColors.Black);
        var inside = SKRectI.Floor(screen.Viewport);
        if (inside.Left <= 0 && inside.Top <= 0)
        {
            Forget();
            return;
        }
        Follow(screen);
        if (_image is null) return;

        canvas.Save();
        canvas.ClipRect(SKRect.Inflate(inside, -1, -1), SKClipOperation.Difference);
        var share = (float)((now - _changed) / FadeTime);
        if (share >= 1)
        {
            _last?.Dispose();
            _last = null;
        }
        if (_last is not null) canvas.DrawImage(_last, 0, 0, SKSamplingOptions.Default);
        _fading.Color = SKColors.White.Fade(_last is null ? 1 : share);
        canvas.DrawImage(_image, 0, 0, SKSamplingOptions.Default, _fading);
        canvas.Restore();
    }

    void Follow(Screen screen)
    {
        if (_all.Count == 0 || _all[^1] is not { Land: { } land } top) return;
        var wanted = (land, top.Horizon, screen.PixelWidth, screen.PixelHeight, screen.Viewport);
        if (wanted == _shown) return;
        var isLoaded = true;
        foreach (var layer in land.Layers) isLoaded &= !Repeats(layer) || layer.Picture.Load().IsCompleted;
        if (!isLoaded) return;

        _last?.Dispose();
        _last = _image;
        // A window that changes its size must not show two of them.
        if (_shown.Land == land || _shown.Viewport != screen.Viewport)
        {
            _last?.Dispose();
            _last = null;
        }
        (_image, _shown) = (Paint(top, land, screen), wanted);
    }

    void Forget()
    {
        _image?.Dispose();
        _last?.Dispose();
        (_image, _last, _shown) = (null, null, default);
    }

    static bool Repeats(BackdropLayer layer) => layer.Box.Width is > LeastWidth and < MostWidth && (layer.Depth > 0 || layer.Stretches);

    static SKImage Paint(Surroundings surroundings, Backdrop land, Screen screen)
    {
        using var surface = SKSurface.Create(new SKImageInfo(screen.PixelWidth, screen.PixelHeight, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        var c = surface.Canvas;
        c.Translate(screen.Viewport.MidX, screen.Viewport.Bottom);
        c.Scale(screen.Scale);
        var all = SKRect.Create(-screen.Viewport.MidX / screen.Scale, -screen.Viewport.Bottom / screen.Scale, screen.PixelWidth / screen.Scale, screen.PixelHeight / screen.Scale);
        using (var blurred = PaintLand(surroundings, land, screen, all)) c.DrawImage(blurred, all, Smooth);
        Dim(c, SKRect.Create(-Screen.Width / 2, -screen.Height, Screen.Width, screen.Height), all);
        return surface.Snapshot();
    }

    static SKImage PaintLand(Surroundings surroundings, Backdrop land, Screen screen, SKRect all)
    {
        var info = new SKImageInfo((int)MathF.Ceiling(all.Width / Grain), (int)MathF.Ceiling(all.Height / Grain), SKImageInfo.PlatformColorType, SKAlphaType.Opaque);
        using var surface = SKSurface.Create(info);
        var c = surface.Canvas;
        c.Scale(info.Width / all.Width, info.Height / all.Height);
        c.Translate(-all.Left, -all.Top);
        // Flowers and patterns would draw the eye away from the picture.
        // Until it is disposed the library keeps what it has drawn with it.
        using var blur = SKImageFilter.CreateBlur(Blur, Blur, SKShaderTileMode.Clamp, null, all);
        using var softness = new SKPaint { ImageFilter = blur };
        c.SaveLayer(softness);
        if (surroundings.Sky is { } colours)
        {
            using var sky = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, -screen.Height), new(0, -surroundings.Horizon), colours, SKShaderTileMode.Clamp) };
            c.DrawRect(all, sky);
        }
        foreach (var layer in land.Layers)
            if (Repeats(layer)) Repeat(c, layer, surroundings.Horizon, all);
        c.Restore();
        return surface.Snapshot();
    }

    /// <summary>Mirrored at each end, so that hills and clouds go on without a seam.</summary>
    static void Repeat(SKCanvas c, BackdropLayer layer, float horizon, SKRect all)
    {
        var box = layer.Box;
        box.Offset(0, -horizon);
        if (layer.Stretches) box.Top = Math.Min(box.Top, all.Top);
        var image = layer.Picture.Image;
        var place = SKMatrix.CreateScaleTranslation(box.Width / image.Width, box.Height / image.Height, box.Left, box.Top);
        using var paint = new SKPaint { Shader = image.ToShader(SKShaderTileMode.Mirror, SKShaderTileMode.Clamp, Smooth, place) };
        // What reaches the foot is ground, and ground goes on below it.
        c.DrawRect(new(all.Left, box.Top, all.Right, box.Bottom >= 0 ? all.Bottom : box.Bottom), paint);
    }

    static void Dim(SKCanvas c, SKRect picture, SKRect all)
    {
        using var dark = Paints.Fill(Palette.Night.Fade(.58f));
        c.DrawRect(all, dark);
        using var shadow = new SKPaint { Color = Palette.Night.Fade(.55f), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, ShadowWidth / 2) };
        c.DrawRect(picture, shadow);
    }
}
