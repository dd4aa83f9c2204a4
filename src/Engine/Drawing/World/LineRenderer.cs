using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>A straight line between two points of the world: a beam, a rope, a laser. Without points it shows nothing.</summary>
public sealed class LineRenderer : Renderer
{
    readonly SKPaint _paint = Paints.Stroke(SKColors.White, 1);

    public Vector2? From { get; set; }
    public Vector2? To { get; set; }
    /// <summary>World units.</summary>
    public float Width { get; set; } = .1f;
    public SKColor Color { get; set; } = SKColors.White;
    /// <summary>Repeated along the line, as high as the line is wide. Without one the line is plain, with round ends.</summary>
    public Sprite? Texture { get; set; }
    /// <summary>World units after which the texture begins again; 0 keeps its proportions.</summary>
    public float Repeat { get; set; }
    /// <summary>Repeats in a second by which the texture runs towards <see cref="To"/>.</summary>
    public float Scroll { get; set; }

    internal override void Draw(SpriteBatch batch)
    {
        if (From is not { } from || To is not { } to || Width <= 0) return;
        var colour = Color.WithAlpha((byte)(Color.Alpha * Math.Clamp(InheritedOpacity, 0, 1)));
        (from.Y, to.Y) = (-from.Y, -to.Y);
        if (Texture is not null) DrawTexture(batch, Texture, from, to, colour);
        else
        {
            (_paint.Color, _paint.StrokeWidth) = (colour, Width);
            batch.Canvas.DrawLine(from.X, from.Y, to.X, to.Y, _paint);
        }
    }

    internal override SKRect Bounds => From is { } from && To is { } to
        ? new SKRect(Math.Min(from.X, to.X), -Math.Max(from.Y, to.Y), Math.Max(from.X, to.X), -Math.Min(from.Y, to.Y)).Grow(Width)
        : default;

    void DrawTexture(SpriteBatch batch, Sprite texture, Vector2 from, Vector2 to, SKColor colour)
    {
        var source = texture.Source;
        var scale = Width / source.Height;
        var repeat = Repeat > 0 ? Repeat : source.Width * scale;
        var stretch = repeat / source.Width;
        var length = Vector2.Distance(from, to);
        // A hair of width on an endless line would be a million sprites.
        if (length <= 0 || length / repeat > 1000) return;
        var along = (to - from) / length;
        var across = new Vector2(-along.Y, along.X);
        var phase = (float)(Time.Now * Scroll % 1);
        if (phase > 0) phase--;
        for (var start = phase * repeat; start < length; start += repeat)
        {
            float first = Math.Max(start, 0), last = Math.Min(start + repeat, length);
            if (last <= first) continue;
            var part = SKRect.Create(source.Left + (first - start) / stretch, source.Top, (last - first) / stretch, source.Height);
            var corner = from + along * first - across * (Width / 2);
            batch.Add(texture.Page, part, new(along.X * stretch, along.Y * stretch, across.X * scale, across.Y * scale, corner.X, corner.Y), colour);
        }
    }
}
