using SkiaSharp;

namespace Toybox;

/// <summary>One picture on an atlas page, trimmed. Sprites of one page are drawn in one go.</summary>
/// <param name="Page">The whole atlas page.</param>
/// <param name="Source">The sprite's pixels on its page, with outline.</param>
/// <param name="Pivot">The point that stands at the sprite's place, in pixels from the corner of <paramref name="Source"/>: the feet of creatures, the middle of things.</param>
/// <param name="Size">Natural size in canvas units, without the outline.</param>
/// <param name="Density">Pixels per canvas unit at that size.</param>
public sealed record Sprite(string Key, Picture Page, SKRect Source, SKPoint Pivot, SKSize Size, float Density)
{
    /// <summary>Canvas units per pixel when the sprite is drawn this high.</summary>
    public float ScaleFor(float height) => height / Size.Height / Density;
}
