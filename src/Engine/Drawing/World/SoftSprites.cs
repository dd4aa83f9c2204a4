using SkiaSharp;

namespace Toybox;

/// <summary>A few plain shapes that the engine draws for itself, all on one page: they need no art and take any colour.</summary>
public static class SoftSprites
{
    const int Side = 128;
    const float Reach = Side / 2f - 4;
    // What its blur covers; the rest of its cell is empty.
    const int ShadowHeight = 40;

    // In the order of their cells on the page.
    static readonly (string Key, Action<SKCanvas> Draw)[] Shapes =
    [
        ("soft-dot", c =>
        {
            using var paint = Paints.Radial(default, Reach, SKColors.White, SKColors.White.Fade(.45f), SKColors.White.Fade(.12f), SKColors.White.Fade(0));
            c.DrawCircle(0, 0, Reach, paint);
        }),
        ("soft-disc", c => { using var white = Paints.Fill(SKColors.White); c.DrawCircle(0, 0, Reach, white); }),
        ("soft-spark", c => Fill(c, (0, -Reach), (9, -9), (Reach, 0), (9, 9), (0, Reach), (-9, 9), (-Reach, 0), (-9, -9))),
        ("soft-paper", c => Fill(c, (-Reach, -34), (Reach, -34), (Reach, 34), (-Reach, 34))),
        ("soft-shard", c => Fill(c, (-Reach, 20), (-12, -Reach * .6f), (Reach, -6), (10, Reach * .5f))),
        ("soft-plus", c => { using var white = Paints.Stroke(SKColors.White, 34); c.DrawLine(-40, 0, 40, 0, white); c.DrawLine(0, -40, 0, 40, white); }),
        ("soft-ring", c => { using var white = Paints.Stroke(SKColors.White, 12); c.DrawCircle(0, 0, Reach - 6, white); }),
    ];

    static readonly Picture Page = new(Side * (Shapes.Length + 1), Side, Draw);
    static readonly Sprite[] All = [.. Shapes.Select((shape, i) => new Sprite(shape.Key, Page, SKRectI.Create(i * Side, 0, Side, Side), new(Side / 2f, Side / 2f), new(Side, Side), 1))];

    /// <summary>A ground shadow. Its size is that of whoever throws it, its pivot their feet.</summary>
    public static readonly Sprite Shadow = new("soft-shadow", Page, SKRectI.Create(Shapes.Length * Side, (Side - ShadowHeight) / 2, Side, ShadowHeight), new(Side / 2f + 8, ShadowHeight / 2f), new(100, 16), 1);

    /// <summary>The engine's own shape of that key, else the packed art's sprite.</summary>
    public static Sprite Find(string key) => Array.Find(All, s => s.Key == key) ?? Sprites.Get(key);

    static SKImage Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Page.Width, Page.Height));
        var c = surface.Canvas;
        c.Translate(Side / 2f, Side / 2f);
        foreach (var (_, draw) in Shapes)
        {
            draw(c);
            c.Translate(Side, 0);
        }
        c.Shadow(8, 0, 100, 1);
        return surface.Snapshot().ToRasterImage(ensurePixelData: true);
    }

    static void Fill(SKCanvas c, params ReadOnlySpan<(float X, float Y)> corners)
    {
        using var white = Paints.Fill(SKColors.White);
        using var shape = Painter.Polygon(corners);
        c.DrawPath(shape, white);
    }
}
