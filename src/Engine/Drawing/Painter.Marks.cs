using SkiaSharp;

namespace Toybox;

// Small marks, each centred on its point.
public static partial class Painter
{
    static readonly TextStyle MarkText = new() { Face = Face.Title, Outline = 0, Color = SKColors.White };

    /// <summary>The red call to action. Its number or "!" says the same without the colour.</summary>
    public static void Badge(this SKCanvas c, float x, float y, string text = "!", float size = 46) =>
        c.Mark(x, y, text, Tone.Coral, MarkText with { Size = size * .66f }, size, size * .5f);

    /// <summary>A count that asks for nothing, such as uses left: plum, so that red keeps its meaning.</summary>
    public static void Count(this SKCanvas c, float x, float y, string text, float size = 46) =>
        c.Mark(x, y, text, Tone.Plum, MarkText with { Size = size * .7f, Color = Palette.GoldLight }, size, size * .74f);

    static void Mark(this SKCanvas c, float x, float y, string text, Tone tone, TextStyle style, float size, float padding)
    {
        using var block = new TextBlock(text, style);
        var width = Math.Max(size, block.PreferredWidth + padding);
        c.Block(Around(x, y, width, size), tone, size / 2, 4, 4, shadow: false);
        (block.Width, block.Height) = (width, size);
        block.Draw(c, x - width / 2, y - size / 2 - 2);
    }

    /// <summary>The green button on a pill that leads to more.</summary>
    public static void PlusButton(this SKCanvas c, float x, float y)
    {
        c.Block(Box(x - 26, y - 24, 52, 52), Tone.Green, 26, 5, 0, shadow: false);
        c.Plus(x, y, 11, 8);
    }

    public static void Plus(this SKCanvas c, float x, float y, float arm, float width)
    {
        using var white = Paints.Stroke(SKColors.White, width);
        c.DrawLine(x - arm, y, x + arm, y, white);
        c.DrawLine(x, y - arm, x, y + arm, white);
    }

    /// <summary>Done: a white tick on a green disc.</summary>
    public static void Tick(this SKCanvas c, float x, float y, float size = 38)
    {
        var unit = size / 38;
        c.Block(Around(x, y, size, size), Tone.Green, size / 2, 3 * unit, 4, shadow: false);
        c.TickMark(x, y, SKColors.White, unit);
    }

    public static void TickMark(this SKCanvas c, float x, float y, SKColor colour, float unit = 1)
    {
        using var pen = Paints.Stroke(colour, 6.5f * unit);
        using var path = Shape([(x - 8 * unit, y), (x - 2 * unit, y + 6 * unit), (x + 9 * unit, y - 7 * unit)], close: false);
        c.DrawPath(path, pen);
    }

    /// <summary>"This can rise": two equal gears, a better item, a level that can be paid.</summary>
    public static void Rise(this SKCanvas c, float x, float y, float size = 44)
    {
        c.Block(Around(x, y, size, size), Tone.Green, size / 2, 3, 4, shadow: false);
        using var white = Paints.Stroke(SKColors.White, size * .15f);
        c.DrawLine(x, y - size * .22f, x, y + size * .22f, white);
        c.DrawLine(x - size * .2f, y - size * .03f, x, y - size * .24f, white);
        c.DrawLine(x + size * .2f, y - size * .03f, x, y - size * .24f, white);
    }

    /// <summary>A white arrow head with outline, as on the gold buttons that turn pages.</summary>
    /// <param name="turn">Degrees clockwise; 0 points to the right.</param>
    public static void Arrow(this SKCanvas c, float x, float y, float turn = 0, float size = 36)
    {
        var unit = size / 36;
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(turn);
        using var path = Shape([(-11 * unit, -18 * unit), (13 * unit, 0), (-11 * unit, 18 * unit)], close: false);
        using (var ink = Paints.Stroke(Palette.Plum, 22 * unit)) c.DrawPath(path, ink);
        using var white = Paints.Stroke(SKColors.White, 12 * unit);
        c.DrawPath(path, white);
        c.Restore();
    }
}
