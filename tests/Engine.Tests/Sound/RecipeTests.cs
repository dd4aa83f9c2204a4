/*
 * Checks the path from recipe files to samples: error messages, synthesis, the cache on disk and
 * the notes of a score. The first test measures the sounds found in the content folders; the
 * others write small JSON files to a temporary folder or build a Song in code. A SoundBank reads
 * the clips, and Make, PrepareAll or a mixer's Play leads to their samples. Mistakes arrive
 * through Log.Written, so the handler is added before the bank is built.
 */
using System.Collections.Concurrent;
using Toybox;
using Toybox.Synth;

public class RecipeTests
{
    [Fact]
    public void Every_clip_is_heard_as_loud_as_its_group_and_never_clips()
    {
        var content = new ContentRoot(ContentFolders.Find());
        var book = new RecipeBook(content.FindFiles("sounds", ".json"));
        Assert.Empty(book.Errors);
        var synthesiser = new Synthesiser(book.Instruments, new(content.FindFile("instruments.sf3")));
        // Without buffering the entries are handed out one by one, so a worker busy with a long
        // tune holds no others back in its queue.
        var faults = Partitioner.Create(book.Entries, EnumerablePartitionerOptions.NoBuffering).AsParallel().SelectMany(pair =>
        {
            var (name, entry) = pair;
            var samples = synthesiser.Make(entry.Recipe, entry.Loudness);
            // For a mono sound the last channel is also the first, so left and right are the same.
            var (left, right) = (Channel(samples, 0), Channel(samples, samples.Channels - 1));
            var loudness = Loudness.Of(left, right);
            var peak = left.Concat(right).Max(sample => Math.Abs(sample));
            var loops = entry.Recipe.Song is not null || entry.Recipe.Loop > 0;
            // Where a loop closes, the sound may not move more than it does elsewhere.
            var seam = Math.Abs(left[0] - left[^1]);
            // A passed check gives null, which OfType drops. Level shifts the wanted loudness: an
            // entry at -20 with Level 3 has to measure about -17. A looping sound may jump where
            // it closes by no more than its largest inner step; another has to begin and end at
            // nearly the same value.
            return new[]
            {
                Math.Abs(loudness - entry.Loudness - entry.Recipe.Level) < 1 ? null : $"{name} has {loudness:0.0} LUFS",
                peak < 0.95f ? null : $"{name} peaks at {peak}",
                Math.Abs(left.Average()) < 0.002f ? null : $"{name} is off its middle",
                loops ? seam <= LargestStep(left) ? null : $"{name} has a seam" : seam < 0.02f ? null : $"{name} clicks at its ends",
            }.OfType<string>();
        });
        Assert.True(!faults.Any(), string.Join("\n", faults));
    }

    [Fact]
    public async Task A_mistake_is_named_with_file_and_clip()
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-test-");
        var file = Path.Combine(folder.FullName, "bad.json");
        File.WriteAllText(file, """
            { "loudness": -20, "clips": {
              "Typo": { "layers": [{ "decy": 1 }] },
              "Short": { "layers": [{ "vibrato": [5, 0.2] }] },
              "Fine": { "layers": [{ "pitch": "A4" }] },
              "Wrong note": { "layers": [{ "pitch": "H4" }] }
            } }
            """);
        var errors = new List<string>();
        void Note(LogLevel level, string text) => errors.Add(text);
        Log.Written += Note;
        var bank = new SoundBank([file], null);
        await bank.PrepareAll();
        Log.Written -= Note;
        folder.Delete(recursive: true);

        // The three bad clips give one line each, in the order of the file: an unknown key, two
        // numbers where three are wanted, and an unknown note. "Fine" is made all the same.
        Assert.Equal(3, errors.Count);
        Assert.Contains("bad.json, Typo: ", errors[0]);
        Assert.Contains("decy", errors[0]);
        Assert.Contains("bad.json, Short: \"vibrato\" wants 3", errors[1]);
        Assert.Contains("bad.json, Wrong note: \"H4\"", errors[2]);
        Assert.True(bank.Clips["Fine"].Samples!.Frames > 0);
        Assert.False(bank.Clips.ContainsKey("Typo"));
    }

    [Fact]
    public void The_cache_gives_back_what_was_made_until_the_recipe_changes()
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-test-");
        var file = Path.Combine(folder.FullName, "few.json");
        var cache = Path.Combine(folder.FullName, "cache");

        var made = Make(440);
        var kept = Directory.GetFiles(cache).Single();
        var written = File.GetLastWriteTimeUtc(kept);
        Assert.Equal(made, Make(440));
        // The unchanged time shows that the second bank didn't write the file again.
        Assert.Equal(written, File.GetLastWriteTimeUtc(kept));

        File.WriteAllBytes(kept + ".1", [1]); // of a program that was killed
        Assert.NotEqual(made, Make(550));
        // The changed recipe gets a file with another name, and both the old one and the leftover
        // are cleared away.
        var other = Assert.Single(Directory.GetFiles(cache));
        Assert.NotEqual(kept, other);

        // What a full disk or a broken one left behind is made again.
        File.WriteAllBytes(other, [1, 0, 0]);
        Assert.NotEmpty(Make(550));
        folder.Delete(recursive: true);

        // Each call builds a new bank, so nothing is remembered in memory from the call before.
        short[] Make(int hertz)
        {
            File.WriteAllText(file, $$"""{ "loudness": -20, "clips": { "Beep": { "layers": [{ "pitch": {{hertz}} }] } } }""");
            return new SoundBank([file], cache).Clips["Beep"].Make().Data;
        }
    }

    [Fact]
    public async Task A_tune_waits_in_the_cache_while_nobody_plays_it()
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-test-");
        var file = Path.Combine(folder.FullName, "tunes.json");
        File.WriteAllText(file, """
            { "loudness": -20, "instruments": { "any": [{}] }, "clips": { "Tune": { "song": {
              "tempo": 240, "parts": { "lead": { "instrument": "any" } }, "sections": { "A": { "chords": "C", "lead": "E4 - - -" } }, "form": "A" } } } }
            """);
        var bank = new SoundBank([file], Path.Combine(folder.FullName, "cache"));
        await bank.PrepareAll();
        // Preparing leaves a song without samples; it is made once a player asks for it.
        Assert.Null(bank.Clips["Tune"].Samples);

        new AudioMixer(bank).Play("Tune");
        bank.FinishMaking();
        Assert.NotEmpty(bank.Clips["Tune"].Samples!.Data);

        // Nobody has wanted it since; the next player gets it again.
        bank.DropTunes(long.MaxValue);
        Assert.Null(bank.Clips["Tune"].Samples);
        new AudioMixer(bank).Play("Tune");
        bank.FinishMaking();
        Assert.NotNull(bank.Clips["Tune"].Samples);
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_score_reads_the_grid_against_the_chords()
    {
        var score = new Score(new Song
        {
            Tempo = 60,
            Parts = new() { ["lead"] = new() { Instrument = "any" }, ["bass"] = new() { Instrument = "any", Around = "C3" } },
            Sections = new()
            {
                ["A"] = new() { ["chords"] = new("C | F G7"), ["lead"] = new("E4 - . >G4+C5"), ["bass"] = new("r f l - | r - r l") },
                ["B"] = new() { ["like"] = new("A"), ["lead"] = new("1 2 3 4 | - . . .") },
            },
            Form = "A B",
        });

        // Two sections of two bars with four beats, at one beat a second: 2 * 2 * 4 = 16.
        Assert.Equal(16, score.Seconds);
        // The single bar of lead is repeated to fill both bars of A: a dash holds E4 for two
        // beats, a dot is silence, a plus sounds two notes together. In B the numbers climb
        // through the C chord, and the dash holds the last note across the bar line.
        Assert.Equal(["0 E4 2", "3 G4 1", "3 C5 1", "4 E4 2", "7 G4 1", "7 C5 1", "8 G3 1", "9 C4 1", "10 E4 1", "11 G4 2"], Notes("lead"));
        // Over C, r gives the root C3 and f the G below it. Here l comes out a half step under the
        // next root: E3 before F, B2 before C.
        Assert.Equal(["0 C3 1", "1 G2 1", "2 E3 2", "4 F3 2", "6 G2 1", "7 B2 1"], Notes("bass").Take(6));

        IEnumerable<string> Notes(string part) => score.Notes.Where(note => note.Part == part)
            .Select(note => $"{note.Start:0.##} {Pitch.Name(note.Pitch!.Value)} {note.Length:0.##}");
    }

    /// <summary>
    /// Samples of the channels are interleaved; dividing by 32768 maps them to -1 up to just below
    /// 1.
    /// </summary>
    static float[] Channel(SoundSamples samples, int channel) =>
        [.. Enumerable.Range(0, samples.Frames).Select(i => samples.Data[i * samples.Channels + channel] / 32768f)];

    static float LargestStep(float[] samples)
    {
        var most = 0f;
        for (var i = 1; i < samples.Length; i++) most = Math.Max(most, Math.Abs(samples[i] - samples[i - 1]));
        return most;
    }
}
