using SkiaSharp;

namespace Mislaid.SoundSheet;

static class Sheet
{
    const int Columns = 4;

    /// <summary>The bare drawing library has no letters of its own.</summary>
    public static SKTypeface Typeface { get; set; } = SKTypeface.Default;

    public static SKBitmap Draw(IReadOnlyList<ClipPicture> clips)
    {
        // A few clips are long ones, which need the whole width.
        var columns = clips.Count <= Columns ? 1 : Columns;
        var width = ClipPicture.Width * Columns / columns;
        var picture = new SKBitmap(ClipPicture.Width * Columns, (clips.Count + columns - 1) / columns * ClipPicture.Height);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(new(24, 20, 32));
        for (var i = 0; i < clips.Count; i++) clips[i].Draw(canvas, i % columns * width, i / columns * ClipPicture.Height, width - 8);
        return picture;
    }
}
