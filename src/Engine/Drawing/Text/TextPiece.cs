using System.Text;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Toybox;

/// <summary>A stretch of letters that stays together: one look, one typeface, at most one word.</summary>
sealed class TextPiece
{
    // Of sprites among the letters, in sizes: a little higher than capitals, with air on both sides.
    const float IconHeight = 1.1f, IconGap = .16f;
    // How much wider a space gets, in widths of the outline.
    const float OutlineInGaps = .9f;

    // Widths grow evenly with the size, so that a text is measured once and then fitted by arithmetic.
    static readonly Dictionary<nint, SKShaper> Shapers = [];

    public required string Text { get; init; }
    public required TextLook Look { get; init; }
    public required SKTypeface Typeface { get; init; }
    public Sprite? Sprite { get; init; }
    public bool IsSpace { get; init; }
    public bool IsShaped { get; init; }
    /// <summary>Null where the letters have no direction of their own, as digits and signs.</summary>
    public bool? RightToLeft { get; init; }
    /// <summary>A line may end before it.</summary>
    public bool MayBreak { get; init; }
    /// <summary>A line may end before it when there is no better place.</summary>
    public bool MaySplit { get; init; }
    /// <summary>Where languages without spaces end their lines best.</summary>
    public bool BeginsClause { get; init; }
    public bool EndsLine => Text is "\n";
    public int Letters { get; private set; }

    /// <summary>At the size of its look.</summary>
    public float Width { get; private set; }
    /// <summary>Its place after arranging: left end and base line.</summary>
    public float X, Y;

    /// <param name="outline">The width of the letters' outline: it reaches into the gaps between words, which must stay gaps.</param>
    void Measure(float outline)
    {
        Letters = Sprite is null ? Text.Length : 1;
        if (EndsLine) return;
        if (Sprite is not null)
        {
            Width = Look.Size * (IconHeight * Math.Min(1, Sprite.Size.Width / Sprite.Size.Height) + IconGap);
            return;
        }
        using var font = Font(1);
        Width = (IsSpace ? outline : 0) + (IsShaped ? Shaper.Shape(Text, font).Width : font.MeasureText(Text));
    }

    public void DrawSprite(SKCanvas canvas, float scale)
    {
        var size = Look.Size * scale;
        canvas.Sprite(Sprite!, Painter.Around(X + Width * scale / 2, Y - size * TextLines.CapHeight / 2, Width * scale - size * IconGap, size * IconHeight));
    }

    public void Draw(SKCanvas canvas, float scale, int letters, float drop, SKPaint paint)
    {
        using var font = Font(scale);
        var text = letters < Text.Length ? Text[..letters] : Text;
        if (IsShaped) canvas.DrawShapedText(Shaper, text, X, Y + drop, SKTextAlign.Left, font, paint);
        else canvas.DrawText(text, X, Y + drop, SKTextAlign.Left, font, paint);
    }

    SKShaper Shaper => Shapers.TryGetValue(Typeface.Handle, out var known) ? known : Shapers[Typeface.Handle] = new(Typeface);

    SKFont Font(float scale) => new(Typeface, Look.Size * scale)
    {
        Subpixel = true, LinearMetrics = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None,
        Embolden = Look.Bold, SkewX = Look.Italic ? -.2f : 0,
    };

    /// <summary>Cuts spans into pieces and measures them.</summary>
    public static List<TextPiece> Cut(List<TextSpan> spans, FontTable fonts, TextStyle style)
    {
        var (pieces, face) = (new List<TextPiece>(), style.Face);
        var isJapanese = spans.Exists(static span => span.Text.Any(Script.IsKana));
        // Beside signs that fill their square the digits of the game's own faces would look like subscripts.
        var hasSigns = HasSigns(spans);
        var (mayBreak, before) = (false, ' ');
        foreach (var span in spans)
        {
            if (span.Sprite is not null)
            {
                pieces.Add(new() { Text = "", Sprite = SoftSprites.Find(span.Sprite), Look = span.Look, Typeface = fonts[face], MayBreak = mayBreak });
                (mayBreak, before) = (false, ' ');
                continue;
            }
            for (var at = 0; at < span.Text.Length;)
            {
                var kind = KindAt(span.Text, at, fonts, face, hasSigns, out var next);
                // A letter that may stand anywhere is a piece of its own; others go on while their kind lasts.
                bool? direction = kind.RightToLeft ? true : IsLetter(span.Text, at) ? false : null;
                while (!kind.Alone && next < span.Text.Length && KindAt(span.Text, next, fonts, face, hasSigns, out var after) == kind)
                {
                    if (direction is null && IsLetter(span.Text, next)) direction = false;
                    next = after;
                }
                var maySplit = !kind.Space && (mayBreak || kind.Alone) && !Script.OpensWord(before) && !Script.ClosesWord(span.Text[at]);
                var isGood = maySplit && Script.BeginsPhrase(before, span.Text[at], isJapanese);
                pieces.Add(new()
                {
                    Text = span.Text[at..next], Look = span.Look, Typeface = kind.Typeface, IsSpace = kind.Space, IsShaped = kind.Shaped,
                    RightToLeft = direction, MayBreak = isGood, MaySplit = maySplit && !isGood, BeginsClause = isGood && kind.Alone && Script.EndsClause(before),
                });
                (mayBreak, before) = (kind.Space || kind.Alone, span.Text[next - 1]);
                at = next;
            }
        }
        foreach (var piece in pieces) piece.Measure(style.OutlineAt(piece.Look.Size) * OutlineInGaps);
        return pieces;
    }

    /// <summary>Whether a text has Chinese or Japanese signs.</summary>
    static bool HasSigns(List<TextSpan> spans)
    {
        foreach (var span in spans)
            foreach (var letter in span.Text.EnumerateRunes())
                if (Script.BreaksAnywhere(letter) && Rune.IsLetter(letter)) return true;
        return false;
    }

    static bool IsLetter(string text, int at) => char.IsLetter(text, at);

    static LetterKind KindAt(string text, int at, FontTable fonts, Face face, bool hasSigns, out int next)
    {
        if (Rune.DecodeFromUtf16(text.AsSpan(at), out var letter, out var length) != System.Buffers.OperationStatus.Done) letter = Rune.ReplacementChar;
        next = at + length;
        if (letter.Value == '\n') return new(fonts[face], Space: true, Alone: true);
        if (letter.Value is ' ' or '\t' or '\r') return new(fonts[face], Space: true);
        return new(letter.IsAscii && hasSigns ? fonts.ForBesideSigns(face, letter) : fonts.For(face, letter), false, Script.BreaksAnywhere(letter), Script.NeedsShaping(letter), Script.RightToLeft(letter));
    }

    readonly record struct LetterKind(SKTypeface Typeface, bool Space, bool Alone = false, bool Shaped = false, bool RightToLeft = false);
}
