using SkiaSharp;

namespace Toybox;

/// <summary>How a text looks. Vary one with <c>style with { Size = 50 }</c>.</summary>
public sealed record TextStyle
{
    public Face Face { get; init; } = Face.Text;
    public float Size { get; init; } = 36;
    public SKColor Color { get; init; } = Palette.Plum;
    /// <summary>What the letters fade to at their lower edge, for large titles.</summary>
    public SKColor? Lower { get; init; }
    /// <summary>The outline's width. Left out, titles take 0.16 of their size and running text takes none.</summary>
    public float? Outline { get; init; }
    public SKColor OutlineColor { get; init; } = Palette.Plum;
    public SKTextAlign Align { get; init; } = SKTextAlign.Center;
    /// <summary>From one line to the next, in sizes.</summary>
    public float Leading { get; init; } = 1.12f;
    public bool Bold { get; init; }
    public bool Italic { get; init; }

    internal float OutlineAt(float size) => (Outline ?? (Face == Face.Title ? Math.Clamp(Size * .16f, 6, 14) : 0)) * size / Size;
}
