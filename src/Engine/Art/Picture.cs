using SkiaSharp;

namespace Toybox;

/// <summary>
/// An image that is decoded when somebody first asks for it, and again after it was dropped. Ask for <see cref="Image"/>
/// each time it is drawn instead of keeping it.
/// </summary>
public sealed class Picture
{
    readonly Func<SKImage> _decode;
    readonly Lock _changing = new();
    Task<SKImage>? _image;
    long _lastUse;

    internal Picture(int width, int height, Func<SKImage> decode) => (Width, Height, _decode) = (width, height, decode);

    public int Width { get; }
    public int Height { get; }
    public bool IsLoaded => _image is { IsCompletedSuccessfully: true };

    /// <summary>Decoded now when it isn't yet: call <see cref="Load"/> a little earlier where that would be felt.</summary>
    public SKImage Image
    {
        get
        {
            _lastUse = Environment.TickCount64;
            return _image is { IsCompletedSuccessfully: true } ready ? ready.Result : Load().GetAwaiter().GetResult();
        }
    }

    /// <summary>Decodes in the background.</summary>
    public Task<SKImage> Load()
    {
        lock (_changing)
        {
            _lastUse = Environment.TickCount64;
            // Tools draw the art without a game.
            return _image ??= Engine.IsRunning ? Engine.Current.Background.Run(_decode) : Task.FromResult(_decode());
        }
    }

    /// <summary>Frees pixels and texture if nobody has drawn it since then.</summary>
    /// <param name="moment">By <see cref="Environment.TickCount64"/>.</param>
    internal void DropUnusedSince(long moment)
    {
        lock (_changing)
        {
            if (!IsLoaded || _lastUse >= moment) return;
            _image!.Result.Dispose();
            _image = null;
        }
    }
}
