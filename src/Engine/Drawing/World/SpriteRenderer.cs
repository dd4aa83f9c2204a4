using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>One sprite of the packed art, with its pivot at the object's place.</summary>
public class SpriteRenderer : Renderer
{
    public SpriteRenderer() { }
    public SpriteRenderer(string sprite) => Sprite = Sprites.Get(sprite);

    public Sprite? Sprite { get; set; }
    public SKColor Color { get; set; } = SKColors.White;
    /// <summary>Covers the sprite's own colours by its alpha: white for a hit's flash, a hue for frost or poison.</summary>
    public SKColor Overlay { get; set; }
    public SKBlendMode Blend { get; set; } = SKBlendMode.SrcOver;
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }

    /// <summary>World units, without the outline. A side that is 0 follows the other; with both 0 the sprite has its natural size.</summary>
    public Vector2 Size { get; set; }
    /// <summary>Sets the size by height alone.</summary>
    public float Height { get => DrawnSize.Y; set => Size = new(0, value); }

    /// <summary>
    /// Widths of the edges that keep their shape when <see cref="Size"/> stretches the rest, in canvas units of the sprite's
    /// natural size. Left out, everything stretches.
    /// </summary>
    public SKRect Edges { get; set; }

    /// <summary>The size it has after all, before its object's scale.</summary>
    public Vector2 DrawnSize
    {
        get
        {
            if (Sprite is null) return Size;
            var natural = new Vector2(Sprite.Size.Width, Sprite.Size.Height);
            return Size switch
            {
                { X: 0, Y: 0 } => natural / Camera.CanvasUnits,
                { X: 0 } => new(natural.X / natural.Y * Size.Y, Size.Y),
                { Y: 0 } => new(Size.X, natural.Y / natural.X * Size.X),
                _ => Size,
            };
        }
    }

    internal override void Draw(SpriteBatch batch)
    {
        if (Sprite is not { } sprite) return;
        var colour = Color;
        if (InheritedOpacity < 1) colour = colour.WithAlpha((byte)(colour.Alpha * Math.Max(0, InheritedOpacity)));
        var overlay = Overlay.Alpha > 0 ? Overlay : InheritedOverlay;
        var scale = PixelScale(sprite);
        if (Edges != default) DrawStretched(batch, sprite, scale, colour, overlay);
        else batch.Add(sprite.Page, sprite.Source, FromPixels(sprite, scale), colour, overlay, Blend);
    }

    internal override SKRect Bounds => Sprite is { } sprite ? FromPixels(sprite, PixelScale(sprite)).Map(SKRect.Create(sprite.Source.Width, sprite.Source.Height)) : default;

    Vector2 PixelScale(Sprite sprite)
    {
        if (Size == Vector2.Zero) return new(1 / (Camera.CanvasUnits * sprite.Density));
        var size = DrawnSize;
        return new(size.X / (sprite.Size.Width * sprite.Density), size.Y / (sprite.Size.Height * sprite.Density));
    }

    /// <summary>From the sprite's own pixels to the world.</summary>
    Matrix3x2 FromPixels(Sprite sprite, Vector2 scale)
    {
        var m = ViewPlace;
        float x = FlipX ? -scale.X : scale.X, y = FlipY ? -scale.Y : scale.Y;
        m.M11 *= x;
        m.M12 *= x;
        m.M21 *= y;
        m.M22 *= y;
        m.M31 -= sprite.Pivot.X * m.M11 + sprite.Pivot.Y * m.M21;
        m.M32 -= sprite.Pivot.X * m.M12 + sprite.Pivot.Y * m.M22;
        return m;
    }

    /// <summary>Nine parts: corners as they are, sides stretched one way, the middle both ways.</summary>
    void DrawStretched(SpriteBatch batch, Sprite sprite, Vector2 scale, SKColor colour, SKColor overlay)
    {
        var whole = FromPixels(sprite, scale);
        var natural = new Vector2(1 / (Camera.CanvasUnits * sprite.Density)) / scale;
        Span<float> fromX = stackalloc float[4], fromY = stackalloc float[4], toX = stackalloc float[4], toY = stackalloc float[4];
        Cut(sprite.Source.Width, Edges.Left * sprite.Density, Edges.Right * sprite.Density, natural.X, fromX, toX);
        Cut(sprite.Source.Height, Edges.Top * sprite.Density, Edges.Bottom * sprite.Density, natural.Y, fromY, toY);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                float width = fromX[column + 1] - fromX[column], height = fromY[row + 1] - fromY[row];
                if (width <= 0 || height <= 0) continue;
                var part = Matrix3x2.CreateScale((toX[column + 1] - toX[column]) / width, (toY[row + 1] - toY[row]) / height);
                part.Translation = new(toX[column], toY[row]);
                batch.Add(sprite.Page, SKRect.Create(sprite.Source.Left + fromX[column], sprite.Source.Top + fromY[row], width, height), part * whole, colour, overlay, Blend);
            }
    }

    static void Cut(float length, float first, float last, float natural, Span<float> from, Span<float> to)
    {
        (from[1], from[2], from[3]) = (first, length - last, length);
        // A size below that of both edges squeezes them.
        var edge = Math.Min(natural, length / Math.Max(1, first + last));
        (to[1], to[2], to[3]) = (first * edge, length - last * edge, length);
    }
}
