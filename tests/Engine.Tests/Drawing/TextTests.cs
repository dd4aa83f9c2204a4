/*
 * Checks how marked-up text becomes spans, how spans are cut into pieces and set in lines, and
 * what is painted in the end. Some tests go through TextBlock and look at its sizes or its ink;
 * others call TextPiece.Cut and then TextLines.Arrange themselves, and read from the Y of the
 * pieces which line each one is in. Those that measure or paint first make a TestEngine with real
 * content, and name the fallback typefaces before cutting where the script matters.
 */
using SkiaSharp;
using Toybox;

public class TextTests
{
    /// <summary>
    /// With a size of 40 and a leading of 1 a line is 40 high, so a height of 80 or 120 below means
    /// two or three lines.
    /// </summary>
    static readonly TextStyle Style = new() { Size = 40, Align = SKTextAlign.Left, Leading = 1 };

    /// <summary>
    /// Spans are written as text, colour, size and b, parted by colons. The named red is FFE8383F,
    /// not pure red. A closing tag brings back the look around it, as with c in the second case.
    /// Tags or colours that aren't known stay in the text as they are, and 50% is half of the
    /// style's 40.
    /// </summary>
    [Theory]
    [InlineData("Gain <color=#FF0000>12</color> gold", "Gain |12:FFFF0000| gold")]
    [InlineData("<color=red>a<color=#00FF00>b</color>c</color>d", "a:FFE8383F|b:FF00FF00|c:FFE8383F|d")]
    [InlineData("3 < 4 and <unknown> <color=nothing>x", "3 < 4 and <unknown> <color=nothing>x")]
    [InlineData("<b>x</b><size=20>y</size><size=50%>z", "x:b|y:20|z:20")]
    [InlineData("a<br>b<sprite name=coin>", "a|\n|b|(coin)")]
    public void Tags_become_looks(string text, string spans)
    {
        // Leaves out what doesn't differ from the plain style: parts that are null fall away in
        // OfType, so a plain span shows its text alone.
        static string Show(TextSpan s) => string.Join(':', new[]
        {
            s.Sprite is null ? s.Text : $"({s.Sprite})", s.Look.Color is { } c ? ((uint)c).ToString("X8") : null,
            s.Look.Size == 40 ? null : $"{s.Look.Size}", s.Look.Bold ? "b" : null,
        }.OfType<string>());
        Assert.Equal(spans, string.Join('|', TextMarkup.Parse(text, Style).Select(Show)));
    }

    [Fact]
    public void Lines_end_between_words_and_never_within_one()
    {
        using var test = new TestEngine(realContent: true);
        // Three words, not four: there is no space before the bold part, so it belongs to "two".
        var text = new TextBlock("one two<b>three</b> four", Style);
        var line = text.PreferredWidth;
        Assert.Equal(40, text.PreferredHeight, 1);

        // A width that fits exactly must not break the line; one less must.
        text.Width = line;
        Assert.Equal(40, text.PreferredHeight, 1);
        text.Width = line - 1;
        Assert.Equal(80, text.PreferredHeight, 1);
        // Narrower than any word: one line for each, and the marked part stays with its word.
        text.Width = 1;
        Assert.Equal(120, text.PreferredHeight, 1);
        // Without wrapping the width of 1 no longer counts, and all is one line again.
        text.Wraps = false;
        Assert.Equal(40, text.PreferredHeight, 1);
    }

    // A letter is as wide as high in Japanese: the width says after how many a line is full.
    [Theory]
    [InlineData("かばんかばん", 4, 4)]
    [InlineData("剣でかばんを", 5, 5)]
    [InlineData("白い剣を持つ", 5, 4)] // phrases stay whole
    [InlineData("かばんだ。か", 4, 3)] // no line begins with a full stop
    [InlineData("かばん「か」", 4, 3)] // nor ends with an opening quote
    [InlineData("かば(Bag)ん", 3, 2)]
    public void Lines_without_spaces_end_anywhere_but_around_signs(string text, int letters, int inFirstLine)
    {
        using var test = new TestEngine(realContent: true);
        Fonts.UseFallbacks("MPlusRounded");
        var pieces = TextPiece.Cut([new(text, new(null, 40, false, false), null)], Engine.Current.Fonts, Style);
        // Room for the given number of letters of size 40. In the third case five would fit, but
        // the fifth would tear the last two letters apart, so four stay. In the last, the
        // bracketed word goes down whole and leaves two.
        TextLines.Arrange(pieces, Style, 40 * letters, 1);
        Assert.Equal(inFirstLine, pieces.Where(piece => piece.Y == pieces[0].Y).Sum(piece => piece.Letters));
    }

    [Fact]
    public void Gaps_stay_gaps_beside_outlines_and_numbers_are_as_high_as_the_signs_beside_them()
    {
        using var test = new TestEngine(realContent: true);
        Fonts.UseFallbacks("MPlusRounded");
        var outlined = Style with { Face = Face.Title, Outline = 10, OutlineColor = SKColors.Blue, Size = 60 };
        // The letters are the same in both texts, so the difference of their widths is the space
        // alone.
        float Gap(TextStyle style) => new TextBlock("a a", style).PreferredWidth - new TextBlock("aa", style).PreferredWidth;
        // The outline of 10 reaches into the space from the letters beside it, so the space must
        // grow by nearly as much to look as wide as before.
        Assert.InRange(Gap(outlined) - Gap(outlined with { Outline = 0 }), 8, 10);

        var pieces = TextPiece.Cut([new("広告12本", new(null, 40, false, false), null)], Engine.Current.Fonts, Style);
        // The digits must come from the typeface of the signs around them, though another could
        // show them too; otherwise their heights would differ.
        Assert.Single(pieces.Select(static piece => piece.Typeface).Distinct());
    }

    [Theory]
    [InlineData("Äußerst ¡Qué très não œuvre! ", "MPlusRounded", "ChironGoRound")]
    [InlineData("第章「かばん」ー。", "MPlusRounded", "ChironGoRound")]
    [InlineData("第章还在挥手。，", "ChironGoRound", "MPlusRounded")]
    public void Every_language_has_all_letters_digits_and_signs(string letters, params string[] typefaces)
    {
        using var test = new TestEngine(realContent: true);
        Fonts.UseFallbacks(typefaces);
        // Adds the 94 printable signs of ASCII, from the exclamation mark to the tilde, to the
        // letters of each language.
        var text = letters + string.Concat(Enumerable.Range('!', '~' - '!' + 1).Select(static sign => (char)sign));
        foreach (var face in Enum.GetValues<Face>())
            foreach (var piece in TextPiece.Cut([new(text, new(null, 40, false, false), null)], Engine.Current.Fonts, Style with { Face = face }))
            {
                using var font = new SKFont(piece.Typeface);
                // A space paints nothing, so it needs no glyph. For the rest, the typeface that
                // Cut has chosen must hold all letters of the piece.
                Assert.True(piece.IsSpace || font.ContainsGlyphs(piece.Text), piece.Text);
            }
    }

    [Fact]
    public void Chinese_lines_end_with_their_sentences()
    {
        using var test = new TestEngine(realContent: true);
        Fonts.UseFallbacks("ChironGoRound", "MPlusRounded");
        var pieces = TextPiece.Cut([new("床底下的东西全出来了。有的还在挥手。", new(null, 40, false, false), null)], Engine.Current.Fonts, Style);
        TextLines.Arrange(pieces, Style with { Align = SKTextAlign.Center }, 520, 1);
        // 520 has room for 13 letters of 40, yet the line ends after 11, with the full stop of the
        // first sentence. Filling the line would give 13, and even halves of the 18 letters would
        // give 9.
        Assert.Equal(11, pieces.Count(piece => piece.Y == pieces[0].Y));
    }

    [Fact]
    public void Centred_lines_share_their_words_evenly()
    {
        using var test = new TestEngine(realContent: true);
        var text = new TextBlock("one one one one", Style with { Align = SKTextAlign.Center });
        var half = new TextBlock("one one", Style).PreferredWidth;
        // One less than the whole needs two lines. Filling the first would give three words and
        // one; the size of the widest line shows that there are two and two.
        text.Width = text.PreferredWidth - 1;
        Assert.Equal((half, 80), (text.Size.Width, text.Size.Height));
    }

    [Fact]
    public void Text_shrinks_into_its_box_and_follows_its_changes()
    {
        using var test = new TestEngine(realContent: true);
        var text = new TextBlock("Take all of it", Style with { Color = SKColors.Red }) { Wraps = false, SmallestSize = 10 };
        // Half the width at size 40 calls for about size 20, which is above the smallest size
        // allowed.
        text.Width = text.PreferredWidth / 2;
        text.Height = 40;
        Assert.InRange(Ink(text).Width, text.Width * .8f, text.Width + 2);

        text.Text = "Ok";
        // The short text fits, so it must be back at full size; at the size found for the longer
        // one its ink would be too low.
        Assert.InRange(Ink(text).Height, 25, 40);
        text.VisibleLetters = 0;
        Assert.Equal(0, Ink(text).Width);
    }

    [Fact]
    public void Readers_from_the_right_find_the_first_word_at_the_right()
    {
        using var test = new TestEngine(realContent: true);
        // Boxes where the face lacks the letters, but in the right order all the same.
        var text = new TextBlock("<color=#FF0000>שלום</color> <color=#0000FF>abc</color>", Style);
        // The red word comes first in the string, but as it is read from the right it must stand
        // to the right of the blue one.
        Assert.True(Ink(text, SKColors.Red).Left > Ink(text, SKColors.Blue).Right);
    }

    [Fact]
    public void Letters_between_two_pixels_stay_whole_when_many_paint_them()
    {
        using var test = new TestEngine(realContent: true);
        // An odd size makes a scale that isn't whole, so the letters fall between pixels.
        test.Engine.Screen.Resize(407, 723);
        test.Root.Add(new Canvas("Letters") { new Letters() });
        test.Step();
        // Bitmaps are painted by one.
        using var alone = new SKBitmap(KeptPixels.Info(407, 723));
        // The same layout of pixels as the bitmap, so the bytes can be compared one by one. Here
        // more than one may paint, and still no byte may differ.
        using var shared = SKSurface.Create(alone.Info);
        using (var canvas = new SKCanvas(alone)) test.Engine.Draw(canvas);
        test.Engine.Draw(shared.Canvas);
        using var pixels = shared.PeekPixels();
        Assert.Equal(alone.GetPixelSpan(), pixels.GetPixelSpan<byte>());
    }

    sealed class Letters() : UiObject("Letters")
    {
        readonly SKTypeface _face = Engine.Current.Fonts.For(Face.Text, new('H'));

        protected override void OnDrawLive(SKCanvas canvas)
        {
            using var font = new SKFont(_face, 50) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
            using var ink = Paints.Fill(SKColors.White);
            // Each letter is 3 pixels lower than the one before, from -340 to 377, so that letters
            // lie across nearly every height of the 723 pixels. Dividing by the scale turns pixels
            // into units of the canvas.
            for (var i = 0; i < 240; i++) canvas.DrawText("H", i % 8 * 60 - 200, (i * 3 - 340) / Engine.Current.Screen.Scale, SKTextAlign.Left, font, ink);
        }
    }

    /// <summary>The box around all pixels, or those of one colour.</summary>
    static SKRectI Ink(TextBlock text, SKColor? colour = null)
    {
        using var bitmap = new SKBitmap(600, 200);
        // Drawn away from the corner, so that ink to the left of or above the text's place is seen
        // too.
        using (var canvas = new SKCanvas(bitmap)) text.Draw(canvas, 50, 50);
        var ink = SKRectI.Empty;
        for (var y = 0; y < bitmap.Height; y++)
            for (var x = 0; x < bitmap.Width; x++)
            {
                var pixel = bitmap.GetPixel(x, y);
                // Without a colour, faint edges are left out. With one, only pixels of exactly
                // that colour count, so soft edges, which are mixed, drop out.
                if (colour is null ? pixel.Alpha < 100 : pixel != colour) continue;
                var here = SKRectI.Create(x, y, 1, 1);
                // The first pixel replaces the empty box, as a union with it would stretch to the
                // corner at 0, 0. If nothing is found the box stays empty, with a width of 0.
                ink = ink.IsEmpty ? here : SKRectI.Union(ink, here);
            }
        return ink;
    }
}
