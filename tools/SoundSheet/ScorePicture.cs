/*
 * Draws a score as a picture, eight bars to a row, with the names of the parts along the top. Draw
 * first rules the bars and writes their chords, then lays the notes over them, then writes the
 * names. The order of the list of parts decides the colour of each part, its place among the names
 * and the height of its notes without pitch.
 */
using SkiaSharp;
using Toybox.Synth;

namespace Mislaid.SoundSheet;

/// <summary>A tune as rows of bars, time to the right and pitch upwards, a colour for each part.</summary>
static class ScorePicture
{
    const int BarsInRow = 8;
    const int BarWidth = 230;
    const int RowHeight = 330;
    const int LowestPitch = 26;
    const float PitchHeight = 4.6f;

    public static SKBitmap Draw(Score score)
    {
        var parts = score.Notes.Select(note => note.Part).Distinct().ToList();
        // An average, so notes fall in their places only if all bars last equally long.
        var barSeconds = score.Seconds / score.Bars;
        // Rows are rounded up: 17 bars need 3 rows, so 3 * 330 + 24 = 1014 pixels.
        var picture = new SKBitmap(BarsInRow * BarWidth, (score.Bars + BarsInRow - 1) / BarsInRow * RowHeight + 24);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(new(24, 20, 32));
        using var text = new SKFont(Sheet.Typeface, 13);
        using var ink = new SKPaint { IsAntialias = true };

        for (var bar = 0; bar < score.Bars; bar++)
        {
            var (x, y) = (bar % BarsInRow * BarWidth, bar / BarsInRow * RowHeight + 24);
            ink.Color = new(255, 255, 255, 60);
            canvas.DrawLine(x, y, x, y + RowHeight, ink);
            ink.Color = SKColors.White;
            var chords = score.Notes.Where(note => note.Bar == bar).OrderBy(note => note.Start).Select(note => note.Chord).Distinct();
            canvas.DrawText($"{bar + 1}: {string.Join(' ', chords.Select(chord => chord.Symbol))}", x + 4, y + 14, SKTextAlign.Left, text, ink);
        }
        foreach (var note in score.Notes)
        {
            // A note half way through bar 10 gives 10.5 - 10 + 2 = 2.5 bars, so 575 pixels.
            var x = (float)(note.Start / barSeconds - note.Bar + note.Bar % BarsInRow) * BarWidth;
            // Notes without pitch get a line for each part near the bottom: part 2 counts as pitch
            // 28, 9.2 pixels up.
            var y = note.Bar / BarsInRow * RowHeight + 24 + RowHeight - ((note.Pitch ?? LowestPitch + parts.IndexOf(note.Part)) - LowestPitch) * PitchHeight;
            ink.Color = Colour(parts.IndexOf(note.Part)).WithAlpha((byte)Math.Min(255, 190 * note.Accent));
            // The 1.5 pixels taken off leave a gap between repeated notes.
            canvas.DrawRect(x, y, Math.Max(3, (float)(note.Length / barSeconds) * BarWidth - 1.5f), PitchHeight - 0.6f, ink);
        }
        for (var i = 0; i < parts.Count; i++)
        {
            ink.Color = Colour(i);
            canvas.DrawText(parts[i], 8 + i * 110, 16, SKTextAlign.Left, text, ink);
        }
        return picture;
    }

    static SKColor Colour(int part) => SKColor.FromHsv(part * 47 % 360, 65, 100);
}
