/*
 * Turns a song's text into a flat list of timed notes. The constructor walks the form: Section
 * fills in what a section borrows, and Write lays its parts onto the bars, one part after the
 * other. For each place of the grid, Time gives the moment and Read the pitches, with the help of
 * the present and the next chord. _bar counts the finished bars and so tells where the next
 * section starts.
 */
namespace Toybox.Synth;

/// <summary>
/// A song written out: every note with its time. A bar's notes stand on a grid, so "C5 - E5 ." are a half, a quarter
/// and a rest, and eight places are eighths. "-" holds, "." rests, "+" joins notes, ">C5" is loud and "(C5)" soft.
/// Besides note names a place can take its note from the chord: 1, 2, 3... count its notes upwards, * strums them all;
/// for a bass r is the root, f the fifth, o the octave and l leads on to the next chord. x is for drums.
/// </summary>
public sealed class Score
{
    readonly Song _song;
    readonly List<ScoreNote> _notes = [];
    int _bar;

    public Score(Song song)
    {
        _song = song;
        foreach (var name in song.Form.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Write(name, Section(name));
    }

    public IReadOnlyList<ScoreNote> Notes => _notes;

    public int Bars => _bar;

    /// <summary>
    /// While a section is written this is its starting time, since _bar grows only after all its
    /// parts are done.
    /// </summary>
    public double Seconds => _bar * _song.Beats * 60.0 / _song.Tempo;

    Dictionary<string, Song.Bars> Section(string name)
    {
        if (!_song.Sections.TryGetValue(name, out var own))
            throw new FormatException($"The form names a section \"{name}\" that the song doesn't have.");
        if (!own.TryGetValue("like", out var model))
            return own;

        // A copy, so that the model stays as it is. The model is resolved first and may itself be
        // like another; the section's own parts then replace those of the same name.
        var all = new Dictionary<string, Song.Bars>(Section(model.Text));
        foreach (var (part, bars) in own)
            all[part] = bars;
        return all;
    }

    void Write(string name, Dictionary<string, Song.Bars> section)
    {
        if (!section.TryGetValue("chords", out var harmony))
            throw new FormatException($"Section \"{name}\" has no \"chords\".");

        // The chords decide how many bars the section has. "C | Am F" gives two bars, the second
        // with two chords.
        var chords = harmony.Split().Select(bar => bar.Split(' ').Select(symbol => new Chord(symbol)).ToArray()).ToArray();
        foreach (var (part, bars) in section)
        {
            if (part is "chords" or "like")
                continue;
            if (!_song.Parts.ContainsKey(part))
                throw new FormatException($"Section \"{name}\" has notes for \"{part}\", which is no part of the song.");
            Write(part, chords, bars.Split());
        }
        _bar += chords.Length;
    }

    void Write(string part, Chord[][] chords, string[] bars)
    {
        var around = (int)Pitch.Parse(_song.Parts[part].Around);
        // The number of notes that a "-" lengthens. It lives through bar lines, so a "-" at the
        // start of a bar holds the last note of the bar before, but not through sections. After a
        // rest it is 0 and "-" does nothing.
        var held = 0;
        for (var bar = 0; bar < chords.Length; bar++)
        {
            var places = bars[bar % bars.Length].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < places.Length; i++)
            {
                var start = Seconds + Time(bar, (double)i / places.Length);
                var end = Seconds + Time(bar, (double)(i + 1) / places.Length);
                if (places[i] == "-")
                {
                    // The held notes are the last in the list, because a part is written in one
                    // go. Each keeps its own start and only gets a later end.
                    for (var k = 1; k <= held; k++)
                        _notes[^k] = _notes[^k] with { Length = end - _notes[^k].Start };
                    continue;
                }

                // Chords share the bar evenly: with two chords and eight places, places 0 to 3 get
                // the first and 4 to 7 the second.
                var index = i * chords[bar].Length / places.Length;
                var chord = chords[bar][index];
                // After the section's last bar comes its own first chord, whatever section
                // follows.
                var next = index + 1 < chords[bar].Length ? chords[bar][index + 1] : chords[(bar + 1) % chords.Length][0];
                var pitches = Read(places[i], chord, next, around, out var accent).ToArray();
                held = pitches.Length;
                foreach (var pitch in pitches)
                    _notes.Add(new ScoreNote(part, _bar + bar, (double)i / places.Length * _song.Beats, start, end - start, pitch, accent, chord));
            }
        }
    }

    double Time(int bar, double share)
    {
        var beat = share * _song.Beats;
        // The small addition keeps a beat such as 2.9999999999 from being taken for the end of
        // beat 2; the rest is then slightly negative, hence the Max below.
        var whole = Math.Floor(beat + 1e-9);
        var rest = Math.Max(0, beat - whole);
        // Where the middle of a beat falls: 0.5 when straight, two thirds at swing 1. Both halves
        // are stretched to fit, so at swing 1 a quarter of a beat moves to 0.33 and three quarters
        // to 0.83, while whole beats stay put.
        var half = 0.5 + _song.Swing / 6;
        var swung = rest < 0.5 ? rest * 2 * half : half + (rest - 0.5) * 2 * (1 - half);
        return (bar * _song.Beats + whole + swung) * 60 / _song.Tempo;
    }

    static IEnumerable<int?> Read(string place, Chord chord, Chord next, int around, out float accent)
    {
        accent = 1;
        if (place == ".")
            return [];
        if (place[0] == '>')
            (accent, place) = (1.3f, place[1..]);
        else if (place[0] == '(')
            (accent, place) = (0.6f, place.Trim('(', ')'));
        return place.Split('+').SelectMany(note => Read(note, chord, next, around));
    }

    static IEnumerable<int?> Read(string note, Chord chord, Chord next, int around)
    {
        if (Pitch.TryParseNote(note, out var pitch))
            return [pitch];

        var root = Chord.Nearest(chord.Bass, around);
        if (int.TryParse(note, out var count) && count > 0)
        {
            var tones = chord.Around(around);
            // Counting past the chord's last note goes on an octave higher: with three tones, 4 is
            // the first plus 12 and 7 the first plus 24.
            return [tones[(count - 1) % tones.Length] + 12 * ((count - 1) / tones.Length)];
        }
        return note switch
        {
            "x" => [null],
            "*" => chord.Around(around).Cast<int?>(),
            "r" => [root],
            "o" => [root + 12],
            "f" => [Fifth()],
            "l" => [Lead()],
            _ => throw new FormatException($"\"{note}\" is no note."),
        };

        int Fifth()
        {
            // A diminished fifth counts too; a chord with neither falls back on its root.
            var fifth = chord.Tones.FirstOrDefault(tone => (tone - chord.Root + 12) % 12 is 6 or 7, chord.Root);
            // The distance is measured from the bass, which may differ from the chord's root. With
            // root and around both 36, a fifth at 43 is more than 6 above, so it becomes 31.
            return root + (fifth - root % 12 + 12) % 12 is var above && above - around > 6 ? above - 12 : above;
        }

        // By the step that the chord has, else one that doesn't rub against it.
        int Lead()
        {
            var target = Chord.Nearest(next.Bass, around);
            if (target == root)
                return Fifth();

            // Both candidates lie on the side from which the bass comes, one and two half tones
            // from the target. From G at 43 to C at 36 they are 37 and 38, and 38 wins if the
            // chord has a D. Equal ones keep their order, so the half tone goes first.
            var side = Math.Sign(root - target);
            int[] steps = [target + side, target + 2 * side];
            return steps.OrderBy(step => chord.Tones.Min(tone => (Math.Abs(step - tone) % 12) switch { 0 => 0, 1 or 11 => 2, _ => 1 })).First();
        }
    }
}
