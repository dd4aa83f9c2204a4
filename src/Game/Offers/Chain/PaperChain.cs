namespace Game.Offers;

/// <summary>A chain of paper rings that hold each other.</summary>
static class PaperChain
{
    readonly record struct Ring(SKPoint At, float Turn, SKColor Paper);

    static readonly SKColor[] Papers = [Palette.Coral, Palette.Gold, Palette.Green, Palette.Sky, Tone.Rarity(3).Body];

    /// <param name="sag">How deep it hangs in its middle.</param>
    /// <param name="vivid">Whether it is the part where the way goes on now; the rest of it is pale.</param>
    /// <param name="first">The colour that it begins with.</param>
    public static void Draw(SKCanvas c, SKPoint from, SKPoint to, float sag = 0, bool vivid = true, float radius = 30, int first = 0)
    {
        var count = Math.Max(2, (int)MathF.Round((SKPoint.Distance(from, to) + sag) / (1.42f * radius)));
        Ring? before = null;
        for (var i = 0; i <= count; i++)
        {
            var t = (float)i / count;
            var paper = Papers[(i + first) % Papers.Length];
            var ring = new Ring(
                new(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t + 4 * sag * t * (1 - t)),
                MathF.Atan2(to.Y - from.Y + 4 * sag * (1 - 2 * t), to.X - from.X) * 180 / MathF.PI,
                vivid ? paper : paper.Mix(Palette.CreamShade, .62f));
            Draw(c, ring, radius);
            // The lower half of the ring before goes over this one: so they hold each other.
            if (before is { } last) Draw(c, last, radius, new(radius * .2f, 0, 2 * radius, 2 * radius));
            before = ring;
        }
    }

    static void Draw(SKCanvas c, Ring ring, float radius, SKRect? part = null)
    {
        var (across, width) = (radius * .72f, radius * .36f);
        c.Save();
        c.Translate(ring.At);
        c.RotateDegrees(ring.Turn);
        using (var ink = Paints.Stroke(Palette.Plum, width + 9))
        {
            c.Save();
            if (part is { } clip) c.ClipRect(clip, antialias: true);
            c.DrawOval(0, 0, radius, across, ink);
            c.Restore();
        }
        // A little more of the paper than of its outline, or the cut would show.
        if (part is { } seen) c.ClipRect(seen.Grow(2), antialias: true);
        using (var body = Paints.Stroke(ring.Paper, width)) c.DrawOval(0, 0, radius, across, body);
        using (var light = Paints.Stroke(SKColors.White.Fade(.4f), width * .3f)) c.DrawArc(new(-radius, -across - 1, radius, across - 1), 200, 120, false, light);
        c.Restore();
    }
}
