using SkiaSharp;

namespace Toybox;

/// <summary>Puts pieces into lines of a given width.</summary>
static class TextLines
{
    /// <summary>Sets every piece's place, from the upper left of the text, and answers the room that the lines take.</summary>
    /// <param name="scale">Shrinks all sizes.</param>
    /// <param name="box">Where lines are aligned in; without one, in the longest line.</param>
    /// <param name="splits">Whether lines may end within phrases, where languages without spaces allow it.</param>
    public static SKSize Arrange(List<TextPiece> pieces, TextStyle style, float width, float scale, float? box = null, bool splits = true)
    {
        float longest = 0, top = 0;
        width /= scale;
        var rules = new LineRules(splits, EndsClauses: false);
        if (float.IsFinite(width) && pieces.Exists(static piece => piece.BeginsClause))
        {
            var better = rules with { EndsClauses = true };
            if (CountLines(pieces, width, better) <= CountLines(pieces, width, rules)) rules = better;
        }
        if (style.Align == SKTextAlign.Center && float.IsFinite(width)) width = EvenWidth(pieces, width, rules);
        for (var from = 0; from < pieces.Count;)
        {
            var to = EndOfLine(pieces, from, width, rules, out var length);
            longest = Math.Max(longest, length * scale);
            from = to;
        }
        for (var from = 0; from < pieces.Count;)
        {
            var to = EndOfLine(pieces, from, width, rules, out var length);
            var room = (box ?? longest) - length * scale;
            var x = style.Align switch { SKTextAlign.Left => 0, SKTextAlign.Right => room, _ => room / 2 };
            var size = from == to ? style.Size : 0;
            for (var i = from; i < to; i++) size = Math.Max(size, pieces[i].Look.Size);
            size *= scale;
            // Capitals and digits stand in the middle of their line: that is what the eye measures on buttons and pills.
            var baseLine = top + size * (style.Leading + CapHeight) / 2;
            Place(pieces, from, to, x, baseLine, scale);
            top += size * style.Leading;
            from = to;
        }
        // A line feed at the end opens one more line.
        if (pieces.Count == 0 || pieces[^1].EndsLine) top += style.Size * scale * style.Leading;
        return new(longest, top);
    }

    public const float CapHeight = .7f;

    // The share of the width that a line should fill, whatever it ends with.
    const float ShortLine = .4f;

    /// <summary>The least width that needs no further line: a lone last word looks lost below a long centred line.</summary>
    static float EvenWidth(List<TextPiece> pieces, float width, LineRules rules)
    {
        const float exact = 4;
        var lines = CountLines(pieces, width, rules);
        if (lines < 2) return width;
        var cost = Cost(width);
        for (var tooNarrow = 0f; width - tooNarrow > exact;)
        {
            var middle = (tooNarrow + width) / 2;
            if (CountLines(pieces, middle, rules) > lines || Cost(middle) > cost) tooNarrow = middle;
            else width = middle;
        }
        return width;

        // Evenness is not worth a line that ends in a worse place.
        int Cost(float width) => CountLines(pieces, width, rules, next => next.MaySplit || rules.EndsClauses && !next.BeginsClause);
    }

    /// <param name="isWorse">Counts a line twice that ends before such a piece.</param>
    static int CountLines(List<TextPiece> pieces, float width, LineRules rules, Func<TextPiece, bool>? isWorse = null)
    {
        var lines = 0;
        for (var from = 0; from < pieces.Count; lines++)
        {
            from = EndOfLine(pieces, from, width, rules, out _);
            if (from < pieces.Count && !pieces[from - 1].EndsLine && isWorse?.Invoke(pieces[from]) == true) lines++;
        }
        return lines;
    }

    /// <summary>The index after the line's last piece; spaces at its end belong to it but take no room.</summary>
    static int EndOfLine(List<TextPiece> pieces, int from, float width, LineRules rules, out float length)
    {
        float x = 0;
        length = 0;
        // Widths were summed in another order when this width was asked for.
        width += .01f;
        var (lastBreak, lastSplit, lastClause) = (from, from, from);
        float lengthAtBreak = 0, lengthAtSplit = 0, lengthAtClause = 0;
        for (var i = from; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            if (piece.EndsLine) return i + 1;
            if (piece.MayBreak && i > from) (lastBreak, lengthAtBreak) = (i, length);
            if (rules.EndsClauses && piece.BeginsClause && length > width * ShortLine) (lastClause, lengthAtClause) = (i, length);
            if (rules.Splits && piece.MaySplit && i > from) (lastSplit, lengthAtSplit) = (i, length);
            x += piece.Width;
            if (piece.IsSpace) continue;
            if (x > width)
            {
                var (end, lengthAtEnd) = lastClause > from ? (lastClause, lengthAtClause) : lastBreak > from ? (lastBreak, lengthAtBreak) : (lastSplit, lengthAtSplit);
                if (end > from)
                {
                    length = lengthAtEnd;
                    return end;
                }
            }
            length = x;
        }
        return pieces.Count;
    }

    static void Place(List<TextPiece> pieces, int from, int to, float x, float baseLine, float scale)
    {
        // A space at the end of a line must not shift what is read from the right.
        while (to > from && pieces[to - 1].IsSpace) to--;
        var line = pieces.GetRange(from, to - from);
        if (line.Exists(p => p.RightToLeft == true)) OrderForTheEye(line);
        foreach (var piece in line)
        {
            (piece.X, piece.Y) = (x, baseLine);
            x += piece.Width * scale;
        }
    }

    /// <summary>Texts are stored as they are read; where directions mix, runs of the other direction turn round.</summary>
    static void OrderForTheEye(List<TextPiece> line)
    {
        var main = line.Find(p => p.RightToLeft is not null)!.RightToLeft!.Value;
        if (main) line.Reverse();
        for (var i = 0; i < line.Count; i++)
        {
            if (line[i].RightToLeft != !main) continue;
            var last = i;
            for (var j = i + 1; j < line.Count && line[j].RightToLeft != main; j++)
                if (line[j].RightToLeft == !main) last = j;
            line.Reverse(i, last - i + 1);
            i = last;
        }
    }

    /// <param name="Splits">Lines may end within phrases.</param>
    /// <param name="EndsClauses">They end behind signs where they can, as long as that takes no further line.</param>
    readonly record struct LineRules(bool Splits, bool EndsClauses);
}
