/*
 * Draws the two backgrounds of a letter: cream paper with a striped border while it is unread, a
 * plain well once it is read. Unread narrows the clip to a ring along the edge and paints slanted
 * stripes across the whole box, so that they show only in the border.
 */
namespace Game.MailBox;

/// <summary>The paper of letters. Its stripes mean that nobody has read them yet.</summary>
static class Envelope
{
    const float Step = 88, Stripe = 26;

    public static readonly Look Unread = static (c, box) =>
    {
        c.Block(box, Tone.Cream, 34);
        c.Save();
        c.ClipRound(new(box.Left, box.Top, box.Right, box.Bottom - 10), 34);
        using (var inside = new SKRoundRect(new(box.Left + 14, box.Top + 14, box.Right - 14, box.Bottom - 24), 22)) c.ClipRoundRect(inside, SKClipOperation.Difference, antialias: true);
        using var red = Paints.Fill(Palette.Coral);
        using var blue = Paints.Fill(Palette.Sky);
        // A stripe leans right by the box's height, so the first must start that far left: height
        // 234 gives -88 * 3 = -264.
        for (var x = -Step * MathF.Ceiling(box.Height / Step); x < box.Width; x += Step)
        {
            DrawStripe(c, box, x, red);
            DrawStripe(c, box, x + Step / 2, blue);
        }
        c.Restore();
    };

    public static readonly Look Read = static (c, box) => c.Well(box, Palette.CreamWell, 34);

    static void DrawStripe(SKCanvas c, SKRect box, float x, SKPaint paint)
    {
        using var stripe = Painter.Polygon((x, box.Height), (x + Stripe, box.Height), (x + Stripe + box.Height, 0), (x + box.Height, 0));
        c.DrawPath(stripe, paint);
    }
}
