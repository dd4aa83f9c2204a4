using System.Numerics;
using SkiaSharp;

namespace Toybox;

// Sprites of the packed art on a plain canvas: for the interface and for recorded drawings.
public static partial class Painter
{
    // An atlas draw of one sprite is several times faster than drawing a part of an image.
    static readonly SpriteBatch Single = new();

    /// <summary>An icon centred on its point and fitted into a square.</summary>
    /// <param name="drop">Throws a soft shadow, for things that lie on a plate.</param>
    /// <param name="turn">Degrees clockwise.</param>
    public static void Icon(this SKCanvas c, string key, float x, float y, float size, bool drop = false, float turn = 0) =>
        c.Sprite(Sprites.Fit(key, size), Around(x, y, size, size), drop: drop, turn: turn);

    /// <summary>A sprite in the middle of a box, as large as fits. Its outline may reach out of the box.</summary>
    /// <param name="overlay">Covers the sprite's own colours by its alpha.</param>
    /// <param name="stretches">Fills the box instead of keeping the sprite's shape.</param>
    public static void Sprite(this SKCanvas c, Sprite sprite, SKRect box, SKColor? colour = null, SKColor overlay = default, bool drop = false, float turn = 0, bool stretches = false)
    {
        var scale = new Vector2(box.Width / sprite.Size.Width, box.Height / sprite.Size.Height);
        if (!stretches) scale = new(Math.Min(scale.X, scale.Y));
        var place = Matrix3x2.CreateTranslation(-sprite.Source.Width / 2f, -sprite.Source.Height / 2f)
            * Matrix3x2.CreateScale(scale / sprite.Density) * Matrix3x2.CreateRotation(turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(box.MidX, box.MidY);
        Single.Begin(c);
        if (drop) Drop(sprite, place, colour?.Alpha / 255f ?? 1);
        Single.Add(sprite.Page, sprite.Source, place, colour ?? SKColors.White, overlay);
        Single.End();
    }

    /// <summary>Somebody who stands with their feet at a point.</summary>
    public static void Stand(this SKCanvas c, string key, float x, float y, float height, bool shadow = true)
    {
        var sprite = Sprites.Get(key, height);
        var scale = sprite.ScaleFor(height);
        if (shadow) c.Shadow(x, y, sprite.Size.Width * sprite.Density * scale);
        Single.Begin(c);
        Single.Add(sprite.Page, sprite.Source, new(scale, 0, 0, scale, x - sprite.Pivot.X * scale, y - sprite.Pivot.Y * scale), SKColors.White);
        Single.End();
    }

    /// <summary>Thin copies on two rings look like a blur, which would cost as much as a whole screen of sprites.</summary>
    static void Drop(Sprite sprite, Matrix3x2 place, float opacity)
    {
        var shade = Palette.PlumDeep.Fade(.045f * opacity);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            var reach = i % 2 == 0 ? 3 : 6.5f;
            Single.AddSilhouette(sprite.Page, sprite.Source, place * Matrix3x2.CreateTranslation(-3 + cos * reach, 7 + sin * reach), shade);
        }
    }
}
