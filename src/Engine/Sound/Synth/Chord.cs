namespace Toybox.Synth;

/// <summary>A chord symbol such as "Am7", "Fmaj7" or "C/E".</summary>
public sealed class Chord
{
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7"] = [0, 3, 7, 10],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["add9"] = [0, 2, 4, 7],
        ["maj9"] = [0, 2, 4, 11],
        ["m9"] = [0, 2, 3, 10],
        ["9"] = [0, 2, 4, 10],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["9sus4"] = [0, 2, 5, 10],
        ["sus2"] = [0, 2, 7],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
    };

    public Chord(string symbol)
    {
        Symbol = symbol;
        var (upper, bass) = symbol.Split('/') is [var first, var second] ? (first, second) : (symbol, null);
        var letters = upper.Length > 1 && upper[1] is '#' or 'b' ? 2 : 1;
        if (!Pitch.TryParseName(upper[..Math.Min(letters, upper.Length)], out var root) || !Kinds.TryGetValue(upper[letters..], out var tones))
            throw new FormatException($"\"{symbol}\" is no chord that the synthesiser knows.");

        Root = root;
        Bass = root;
        if (bass is not null)
        {
            if (!Pitch.TryParseName(bass, out var other)) throw new FormatException($"\"{symbol}\" has no note behind its \"/\".");
            Bass = other;
        }
        Tones = [.. tones.Select(tone => (root + tone) % 12)];
    }

    public string Symbol { get; }
    public int Root { get; }
    public int Bass { get; }

    /// <summary>The notes' places in the octave, 0 for C.</summary>
    public IReadOnlyList<int> Tones { get; }

    /// <summary>
    /// The chord in close position around a pitch, lowest first. Neighbouring chords so share their common notes and
    /// move the others by a step. Two notes a half tone apart would rub: the one with the shorter way goes an octave off.
    /// </summary>
    public int[] Around(int middle)
    {
        var notes = Tones.Select(tone => Nearest(tone, middle)).Order().ToArray();
        for (var i = 1; i < notes.Length; i++)
        {
            if (notes[i] - notes[i - 1] != 1) continue;
            if (middle - (notes[i] - 12) <= notes[i - 1] + 12 - middle) notes[i] -= 12;
            else notes[i - 1] += 12;
        }
        return [.. notes.Order()];
    }

    /// <summary>The octave of a note that lies nearest to a pitch.</summary>
    public static int Nearest(int note, int middle) => note + 12 * (int)Math.Round((middle - note) / 12.0, MidpointRounding.AwayFromZero);
}
