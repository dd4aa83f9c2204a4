using Toybox.Synth;

namespace Mislaid.SoundSheet;

/// <summary>Finds intervals that hurt: a half tone, or its octaves, between two notes that sound together for long.</summary>
static class Harmony
{
    // Shorter meetings are passing notes.
    const double Bearable = 0.25;

    public static IEnumerable<string> Clashes(Score score)
    {
        var notes = score.Notes.Where(note => note.Pitch is not null).OrderBy(note => note.Start).ToArray();
        for (var i = 0; i < notes.Length; i++)
        {
            for (var k = i + 1; k < notes.Length && notes[k].Start < notes[i].Start + notes[i].Length; k++)
            {
                var (low, high) = notes[i].Pitch < notes[k].Pitch ? (notes[i], notes[k]) : (notes[k], notes[i]);
                var together = Math.Min(notes[i].Start + notes[i].Length, notes[k].Start + notes[k].Length) - notes[k].Start;
                // The major seventh belongs to its chord; the minor ninth to none.
                if (together > Bearable && (high.Pitch - low.Pitch) % 12 == 1 && high.Part != low.Part)
                    yield return $"bar {notes[k].Bar + 1}, beat {notes[k].Beat + 1:0.##}: {high.Part} {Name(high)} over {low.Part} {Name(low)} ({notes[k].Chord.Symbol})";
            }
            if (notes[i] is { Length: > 0.35 } held && !Fits(held))
                yield return $"bar {held.Bar + 1}, beat {held.Beat + 1:0.##}: {held.Part} holds {Name(held)} over {held.Chord.Symbol}";
        }
    }

    static string Name(ScoreNote note) => Pitch.Name(note.Pitch!.Value);

    // A held note may be in the chord, or a whole tone above one of its notes.
    static bool Fits(ScoreNote note) =>
        note.Chord.Tones.Any(tone => (note.Pitch - tone + 24) % 12 is 0) ||
        note.Chord.Tones.All(tone => (note.Pitch - tone + 24) % 12 is not 1);
}
