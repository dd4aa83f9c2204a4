using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>The Bag and the game's name.</summary>
static class Paintings
{
    /// <param name="titles">The typeface of titles.</param>
    public static Painting[] All(SKTypeface titles) =>
    [
        new("bag", "large", Box(-540, -230, 1080, 970), Bag),
        .. Logo(titles),
    ];

    /// <summary>The Bag's outside: handle, buckles, fabric, stitches. It hangs from the middle of its upper edge; run screens show all of it or only the top.</summary>
    static void Bag(SKCanvas c)
    {
        using (var handle = Shape(p => { p.MoveTo(-116, 42); p.CubicTo(-116, -226, 116, -226, 116, 42); }))
        {
            using (var ink = Stroke(Palette.Plum, 44)) c.DrawPath(handle, ink);
            using (var strap = Stroke(Palette.FabricDeep, 33)) c.DrawPath(handle, strap);
            c.Translate(2, -6);
            using (var light = Stroke(Palette.Fabric, 17)) c.DrawPath(handle, light);
            c.Translate(-2, 6);
        }
        foreach (var y in new[] { 162, 482 })
            foreach (var x in new[] { -518, 466 }) c.Block(Box(x, y, 52, 92), Tone.Gold, 18, 8, shadow: false);
        var body = Box(-492, 0, 984, 716);
        c.Block(body, Tone.Fabric, 104, 22, 6);
        using var stitch = Dashed(Palette.Hex("FFC2D3").Fade(.8f), 5, 18, 14);
        c.DrawRoundRect(new SKRect(body.Left + 18, 18, body.Right - 18, body.Bottom - 40), 88, 88, stitch);
    }

    const float LetterSize = 240;

    /// <summary>
    /// The name in pieces that the title scene moves: its letters, the light behind them, and the dashed place that waits
    /// for the A, as in the Bag. All hang from the middle of the word's base line, where they fit together.
    /// </summary>
    static IEnumerable<Painting> Logo(SKTypeface titles)
    {
        const string word = "MISLAID";
        using var font = new SKFont(titles, LetterSize);
        var widths = word.Select(letter => font.MeasureText(letter.ToString()) + LetterSize * .012f).ToArray();
        var width = widths.Sum();
        var glow = Box(-width * .48f, -LetterSize * .66f, width * .96f, LetterSize * .72f);
        yield return new("logo-glow", "large", glow.Grow(100), c =>
        {
            using var light = Blurred(Palette.Hex("2A1760").Fade(.5f), 40);
            c.DrawOval(glow, light);
        }, Density: .25f);
        for (var i = 0; i < word.Length; i++)
        {
            var (letter, number) = (word[i], i);
            var x = widths.Take(i).Sum() + widths[i] / 2 - width / 2;
            var slips = letter == 'A';
            Painting Piece(string key, Action<SKCanvas> paint) => new(key, "large", Box(x - widths[number] / 2 - 30, -LetterSize * .86f, widths[number] + 60, LetterSize * 1.08f), paint);
            if (slips) yield return Piece("logo-gap", c => Gap(c, titles, x));
            yield return Piece($"logo-{i + 1}", c =>
            {
                if (slips) Letter(c, titles, letter, x, 0, 0, Palette.Hex("FFB0C6"), Palette.Fabric);
                else Letter(c, titles, letter, x, number % 2 * LetterSize * .03f, (number * 5 % 7 - 3) * .8f, SKColors.White, Palette.Hex("FFD35A"));
            });
        }
    }

    static void Gap(SKCanvas c, SKTypeface titles, float x)
    {
        using var font = new SKFont(titles, LetterSize);
        using var place = font.GetTextPath("A", new SKPoint(x - font.MeasureText("A") / 2, 0));
        using (var dim = Fill(Palette.PlumDeep.Fade(.42f))) c.DrawPath(place, dim);
        using var dash = Dashed(Palette.Hex("FFE3EC"), LetterSize * .022f, LetterSize * .07f, LetterSize * .055f);
        c.DrawPath(place, dash);
    }

    static void Letter(SKCanvas c, SKTypeface titles, char letter, float x, float y, float turn, SKColor top, SKColor low)
    {
        using var font = new SKFont(titles, LetterSize) { Subpixel = true, Edging = SKFontEdging.Antialias };
        using var outline = Stroke(Palette.Plum, LetterSize * .13f);
        using var body = Vertical(-LetterSize * .72f, 0, top, top, low);
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(turn);
        // The lower outline gives letters the lip that buttons have.
        c.DrawText(letter.ToString(), 0, LetterSize * .07f, SKTextAlign.Center, font, outline);
        c.DrawText(letter.ToString(), 0, 0, SKTextAlign.Center, font, outline);
        c.DrawText(letter.ToString(), 0, 0, SKTextAlign.Center, font, body);
        c.Restore();
    }
}
