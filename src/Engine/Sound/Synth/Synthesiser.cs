/*
 * Renders a recipe to a tape, brings it to the wanted loudness and packs it as 16-bit samples.
 * Make runs these stages in order: Render plays layers, phrases and song, then adds echo and room,
 * and Level sets the gain and limits the peaks before Pack converts. Phrases become small songs,
 * so Perform plays both. Chance comes from fixed seeds, which keeps the result repeatable.
 * Cancelling is noticed between stages and before each note, and ends the work with an exception.
 */
namespace Toybox.Synth;

/// <summary>Turns recipes into samples. The same recipe always gives the same sound.</summary>
public sealed class Synthesiser(IReadOnlyDictionary<string, Layer[]> instruments, CancellationToken giveUp = default)
{
    /// <summary>Part of every key in the cache: raise it when a change here or in its helpers changes how recipes sound.</summary>
    public const int Version = 2;

    // Short sounds would have to peak far above full level to seem as loud as long ones.
    const float HighestPeak = 1.5f;

    /// <param name="loudness">What the clip shall reach, in LUFS.</param>
    public SoundSamples Make(Recipe recipe, float loudness)
    {
        var tape = Render(recipe, out var loops);
        giveUp.ThrowIfCancellationRequested();
        Level(tape, loudness + recipe.Level, loops);
        return Pack(tape);
    }

    /// <summary>The sound as the recipe's own gains make it, of any level.</summary>
    public Tape Render(Recipe recipe, out bool loops)
    {
        giveUp.ThrowIfCancellationRequested();
        var dry = new Tape();
        var room = new Tape();
        // Each layer gets a seed of its own, so that layers with noise don't all get the same one.
        for (var i = 0; i < recipe.Layers.Length; i++)
            LayerPlayer.Play(recipe.Layers[i], 60, 0, (uint)i * 1000, dry);
        foreach (var phrase in recipe.Phrases)
            Perform(AsSong(phrase), dry, room, (int)(phrase.At * Tape.Rate));
        var loop = (int)(recipe.Loop * Tape.Rate);
        // A song sets the loop by its own length, and the room then hears what Perform put on its
        // tape: each part by its Room, without recipe layers or echoes. Without a song the room
        // hears the whole dry tape, echoes included.
        if (recipe.Song is { } song)
            loop = (int)(Perform(song, dry, room, 0) * Tape.Rate);
        else
            room = dry;

        if (recipe.Echo is [var every, var first, var next])
            AddEcho(dry, (int)(every * Tape.Rate), first, next);
        if (recipe.Room is [var amount, var seconds])
        {
            // The source may be the dry tape itself, so the answer is collected apart and added
            // when it is complete.
            var answer = new Tape();
            Reverb.Add(room, answer, amount, seconds);
            dry.Add(answer, 0);
        }
        CutRumble(dry);

        loops = loop > 0;
        // Wrapping comes after echo and room, so that it gets their tails too. A loop isn't
        // trimmed, since its length is its rhythm.
        if (loops)
            dry.Wrap(loop);
        else
            Trim(dry);
        return dry;
    }

    /// <summary>
    /// One bar in which each place is a beat. At a step of 0.08 the tempo is 750, and "C5 E5 .
    /// G5+C6 -" makes five beats or 0.4 seconds. The chord C is there because a section must have
    /// chords; Loose is 0 to keep the notes exactly on the grid.
    /// </summary>
    static Song AsSong(Phrase phrase) => new()
    {
        Tempo = 60 / phrase.Step,
        Beats = phrase.Notes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Length,
        Parts = new() { ["notes"] = new() { Instrument = phrase.Instrument, Gain = phrase.Gain, Pan = phrase.Pan, Loose = 0 } },
        Sections = new() { ["all"] = new() { ["chords"] = new("C"), ["notes"] = new(phrase.Notes) } },
        Form = "all",
    };

    /// <returns>The song's length in seconds.</returns>
    double Perform(Song song, Tape dry, Tape room, int at)
    {
        var score = new Score(song);
        // Rests at the end belong to the length as well, even if no note reaches that far.
        dry.Extend(at + (int)(score.Seconds * Tape.Rate));
        room.Extend(dry.Length);
        var played = new Dictionary<(string Instrument, int Pitch, int Length, int Variant), Tape>();
        var chance = new Noise(7);
        ScoreNote? before = null;
        var strummed = 0;
        for (var i = 0; i < score.Notes.Count; i++)
        {
            giveUp.ThrowIfCancellationRequested();
            var note = score.Notes[i];
            var part = song.Parts[note.Part];
            if (!instruments.TryGetValue(part.Instrument, out var layers))
                throw new FormatException($"There is no instrument \"{part.Instrument}\".");

            // Notes of one chord follow each other in the score with the same part and start. With
            // a strum of 0.02 the third begins 0.04 seconds late.
            strummed = before?.Part == note.Part && before.Start == note.Start ? strummed + 1 : 0;
            before = note;
            // Two versions of each note are enough to keep a row of equal ones from sounding like a machine.
            var pitch = note.Pitch ?? 60;
            // Lengths that agree to the millisecond share a sound. Everything that shapes the
            // sound must be in this key; accent, place and time are applied later, when the sound
            // is added.
            var key = (part.Instrument, pitch, (int)(note.Length * 1000), i % 2);
            if (!played.TryGetValue(key, out var sound))
            {
                played[key] = sound = new Tape();
                for (var k = 0; k < layers.Length; k++)
                    LayerPlayer.Play(layers[k], pitch, (float)note.Length, (uint)(pitch * 100 + i % 2 * 10 + k), sound);
            }

            // Chance is asked twice for each note, also when its sound was already there. Another
            // order or number of calls would shift all later notes.
            var start = note.Start + part.Loose * chance.Next() + part.Strum * strummed;
            var accent = note.Accent * (1 + 0.08f * chance.Next()) * (note.Beat == 0 ? 1.05f : note.Beat % 1 == 0 ? 1 : 0.92f);
            var (left, right) = Tape.Place(part.Gain * accent, part.Pan);
            // A player who is early on the first note can't start before the song does.
            var frame = at + Math.Max(0, (int)(start * Tape.Rate));
            dry.Add(sound, frame, left, right);
            if (room != dry)
                room.Add(sound, frame, left * part.Room, right * part.Room);
        }
        return score.Seconds;
    }

    static void AddEcho(Tape tape, int every, float first, float next)
    {
        // The repeats are taken from a copy, or each would also repeat the ones before it.
        var source = new Tape();
        source.Add(tape, 0);
        var gain = first;
        // Repeats lean right, then left, in turn. With 0.5 for both levels there are six, the last
        // at 0.016. The loop ends only when the gain falls to 0.01, so next must be below 1.
        for (var at = every; gain > 0.01f; at += every, gain *= next)
            tape.Add(source, at, gain * (at / every % 2 == 0 ? 1 : 0.6f), gain * (at / every % 2 == 0 ? 0.6f : 1));
    }

    static void CutRumble(Tape tape)
    {
        foreach (var side in new[] { tape.Left, tape.Right })
        {
            // A filter remembers what it has heard, so each side needs its own.
            var filter = new Filter(FilterKind.High, 0.7f);
            filter.Tune(28);
            for (var i = 0; i < tape.Length; i++)
                side[i] = filter.Next(side[i]);
        }
    }

    static void Trim(Tape tape)
    {
        // 60 dB below the peak counts as silence.
        var audible = Peak(tape) * 0.001f;
        var end = tape.Length;
        while (end > 0 && Math.Abs(tape.Left[end - 1]) < audible && Math.Abs(tape.Right[end - 1]) < audible)
            end--;
        tape.Cut(end);
        // At most five milliseconds of fade, so that the cut doesn't click. Over four frames the
        // gains are 1, 0.75, 0.5 and 0.25; an empty tape skips the loop and with it the division.
        var fade = Math.Min(end, Tape.Rate / 200);
        for (var i = 1; i <= fade; i++)
        {
            tape.Left[end - i] *= (float)i / fade;
            tape.Right[end - i] *= (float)i / fade;
        }
    }

    static void Level(Tape tape, float loudness, bool loops)
    {
        // Limiting takes a little loudness away, so the second round makes up for it.
        for (var round = 0; round < 2; round++)
        {
            var now = Loudness.Of(tape.Left.AsSpan(0, tape.Length), tape.Right.AsSpan(0, tape.Length));
            if (!double.IsFinite(now))
                throw new FormatException("The recipe gives silence.");

            // From -26 to -20 takes a gain of about 2. A peak of 0.9 would then reach 1.8, so the
            // cap of 1.5 / 0.9 = 1.67 wins and the clip stays softer than asked.
            var gain = Math.Min((float)Math.Pow(10, (loudness - now) / 20), HighestPeak / Peak(tape));
            for (var i = 0; i < tape.Length; i++)
            {
                tape.Left[i] *= gain;
                tape.Right[i] *= gain;
            }
            Limit(tape, loops);
        }
    }

    static void Limit(Tape tape, bool loops)
    {
        const float Ceiling = 0.89f;
        if (Peak(tape) <= Ceiling)
            return;

        var limiter = new Limiter(Ceiling);
        var block = new float[Limiter.BlockFrames * 2];
        // A loop reads its beginning again after its end and must find it unlimited there, so the
        // result is kept apart until all is done.
        var result = new Tape();
        result.Extend(tape.Length);
        // The limiter is one block late, and a loop's end must limit its beginning: so it hears the last blocks first.
        var first = loops ? -Tape.Rate : 0;
        // One block more than the tape, to get the last frames out of the limiter.
        for (var at = first; at < tape.Length + Limiter.BlockFrames; at += Limiter.BlockFrames)
        {
            for (var i = 0; i < Limiter.BlockFrames; i++)
            {
                // Adding 16 lengths keeps the remainder from being negative during the second of
                // run-up, given a loop of at least a sixteenth of a second.
                var from = loops ? (at + i + 16 * tape.Length) % tape.Length : at + i;
                (block[2 * i], block[2 * i + 1]) = from < tape.Length ? (tape.Left[from], tape.Right[from]) : (0, 0);
            }
            limiter.Process(block);
            for (var i = 0; i < Limiter.BlockFrames; i++)
            {
                // What comes out belongs one block earlier; the run-up and the limiter's first
                // block fall before 0 and are dropped.
                var to = at + i - Limiter.BlockFrames;
                if (to >= 0 && to < tape.Length)
                    (result.Left[to], result.Right[to]) = (block[2 * i], block[2 * i + 1]);
            }
        }
        result.Left.AsSpan(0, tape.Length).CopyTo(tape.Left);
        result.Right.AsSpan(0, tape.Length).CopyTo(tape.Right);
    }

    static float Peak(Tape tape)
    {
        // Never 0, because Level divides by it.
        var peak = 1e-9f;
        for (var i = 0; i < tape.Length; i++)
            peak = Math.Max(peak, Math.Max(Math.Abs(tape.Left[i]), Math.Abs(tape.Right[i])));
        return peak;
    }

    static SoundSamples Pack(Tape tape)
    {
        var left = tape.Left.AsSpan(0, tape.Length);
        var right = tape.Right.AsSpan(0, tape.Length);
        // Equal sides are stored once. With one channel both writes below hit the same place with
        // the same value.
        var channels = left.SequenceEqual(right) ? 1 : 2;
        var data = new short[tape.Length * channels];
        for (var i = 0; i < tape.Length; i++)
        {
            // The cast doesn't clamp, so samples must already lie within -1 and 1, which is why
            // Level comes first. The ceiling of 0.89 becomes 29163.
            data[i * channels] = (short)MathF.Round(left[i] * short.MaxValue);
            data[i * channels + channels - 1] = (short)MathF.Round(right[i] * short.MaxValue);
        }
        return new SoundSamples(data, channels);
    }
}
