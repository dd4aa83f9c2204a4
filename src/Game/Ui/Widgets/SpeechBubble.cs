/*
 * A panel with one stretched label and a tail that reaches out of its left side; the words can be
 * changed through Text.
 */
namespace Game;

/// <summary>What somebody to its left says.</summary>
public sealed class SpeechBubble : Panel
{
    public SpeechBubble(string text, float size = 38) : base("Bubble", Draw) =>
        Add(Text = new(text, Style.Body with { Size = size }) { Anchor = Anchor.Stretch, Margin = new(24, 8, 24, 16) });

    public Label Text { get; }

    static void Draw(SKCanvas c, SKRect box)
    {
        using var tail = Painter.Polygon((14, box.MidY - 26), (-36, box.MidY + 6), (14, box.MidY + 18));
        using var ink = Paints.Stroke(Palette.Plum, 2 * Painter.Outline);
        using var body = Paints.Fill(Palette.Cream.Mix(SKColors.White, .2f));
        // The panel goes between the tail's ink and its filling, so the filling opens the panel's
        // outline where they meet.
        c.DrawPath(tail, ink);
        c.Panel(box, 36);
        c.DrawPath(tail, body);
    }
}
