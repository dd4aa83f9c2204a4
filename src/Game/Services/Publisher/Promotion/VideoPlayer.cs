using SkiaSharp;

/// <summary>Plays the moving pictures of a file again and again: GIF and WebP. Films in other formats end in an error.</summary>
public sealed class VideoPlayer() : UiObject("Video")
{
    SKCodec? _film;
    SKBitmap? _picture;
    double _nextPicture;
    int _shown;

    public string Source { get; set; } = "";
    public bool IsPlaying => _film is not null;
    public event Action<VideoPlayer, string>? ErrorReceived;

    public void Play()
    {
        Stop();
        _film = SKCodec.Create(Source);
        if (_film is null)
        {
            ErrorReceived?.Invoke(this, $"{System.IO.Path.GetFileName(Source)} can't be played");
            return;
        }
        _picture = new(_film.Info.WithColorType(SKImageInfo.PlatformColorType).WithAlphaType(SKAlphaType.Premul));
        (_shown, _nextPicture) = (-1, Time.UnscaledNow);
    }

    public void Stop()
    {
        _film?.Dispose();
        _picture?.Dispose();
        (_film, _picture) = (null, null);
    }

    protected override void OnDrawLive(SKCanvas canvas)
    {
        if (_film is null || _picture is null) return;
        if (Time.UnscaledNow >= _nextPicture && (_shown < 0 || _film.FrameCount > 1))
        {
            _shown = (_shown + 1) % Math.Max(_film.FrameCount, 1);
            // A picture may hold only what differs from the one before, which still stands in the bitmap.
            _film.GetPixels(_picture.Info, _picture.GetPixels(), new SKCodecOptions(_shown, _shown - 1));
            _nextPicture = Time.UnscaledNow + (_film.FrameCount > 1 ? Math.Max(_film.FrameInfo[_shown].Duration, 20) / 1000.0 : 0);
        }
        canvas.DrawBitmap(_picture, new SKRect(0, 0, Rect.Width, Rect.Height), new SKSamplingOptions(SKFilterMode.Linear));
    }
}
