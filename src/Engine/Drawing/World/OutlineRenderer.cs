using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>A glowing rim in the shape of a sprite, with stripes that run through it. It stands behind the sprite that it is set to.</summary>
public sealed class OutlineRenderer : SpriteRenderer
{
    const int Copies = 12;

    readonly SKPaint _layer = new(), _stripes = new() { BlendMode = SKBlendMode.SrcIn };
    (SKColor, SKColor, float) _made;

    /// <summary>How far the rim stands out, in world units before its object's scale.</summary>
    public float Reach { get; set; } = .08f;
    /// <summary>The stripes run from <see cref="SpriteRenderer.Color"/> to this and back.</summary>
    public SKColor Second { get; set; } = Palette.GoldLight;
    /// <summary>Pairs of stripes over the sprite's height.</summary>
    public float Stripes { get; set; } = 2;
    /// <summary>Pairs of stripes that pass in a second.</summary>
    public float Speed { get; set; } = 1;

    internal override void Draw(SpriteBatch batch)
    {
        if (Sprite is not { } sprite || InheritedOpacity <= 0) return;
        var bounds = Bounds;
        _layer.Color = SKColors.White.Fade(InheritedOpacity);
        batch.Canvas.SaveLayer(bounds, _layer);
        var place = FromPixels(sprite, PixelScale(sprite));
        var (scale, reach) = (Scale, Reach * Scale);
        for (var i = 0; i < Copies; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Copies);
            var copy = place;
            copy.M31 += cos * reach;
            copy.M32 += sin * reach;
            batch.AddSilhouette(sprite.Page, sprite.Source, copy, SKColors.White);
        }
        var canvas = batch.Canvas;
        var period = DrawnSize.Y * scale / Math.Max(Stripes, .01f);
        var shift = (float)(Time.Now * Speed % 1) * period;
        MakeStripes(period);
        canvas.Translate(0, bounds.Top + shift);
        canvas.DrawRect(SKRect.Create(bounds.Left, -shift, bounds.Width, bounds.Height), _stripes);
        canvas.Restore();
    }

    internal override SKRect Bounds => base.Bounds.Grow(Reach * Scale);

    // One for both axes, so that the rim is equally wide all around.
    float Scale => MathF.Sqrt(MathF.Abs(Object.World.GetDeterminant()));

    void MakeStripes(float period)
    {
        var wanted = (Color, Second, period);
        if (_made == wanted) return;
        _made = wanted;
        _stripes.Shader?.Dispose();
        _stripes.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, period), [Color, Second, Color], SKShaderTileMode.Repeat);
    }
}
