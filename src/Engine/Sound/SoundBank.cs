using System.Collections.Concurrent;
using Toybox.Synth;

namespace Toybox;

/// <summary>All clips of the game by name, made from recipes or read from the cache when they were made before.</summary>
public sealed class SoundBank : IDisposable
{
    const long Much = 64 << 20;
    // Milliseconds.
    const int Patience = 1000;

    readonly Lazy<IReadOnlyDictionary<string, SoundClip>> _clips;
    readonly SoundCache? _cache;
    readonly Orchestra _orchestra;
    readonly BackgroundWork _workers = new();
    readonly CancellationTokenSource _ending = new();
    // Each takes a hundred megabytes while it is made.
    readonly Lock _makingTune = new();
    volatile bool _makesAhead;

    /// <param name="files">Groups of recipes, see <see cref="RecipeBook"/>. They are read when the first name is asked for.</param>
    /// <param name="cacheFolder">Null: nothing is kept between two starts.</param>
    /// <param name="instruments">The file of recorded instruments; without it they are silent.</param>
    public SoundBank(IEnumerable<string> files, string? cacheFolder, string? instruments = null)
    {
        _clips = new(() => Read(new RecipeBook(files)));
        _orchestra = new(instruments);
        _cache = cacheFolder is null ? null : new SoundCache(cacheFolder);
    }

    public IReadOnlyDictionary<string, SoundClip> Clips => _clips.Value;

    /// <summary>False until the first name was asked for.</summary>
    internal bool IsRead => _clips.IsValueCreated;

    /// <summary>Has workers make all clips, in the order of their files, so that none is late when it is first played.</summary>
    public Task PrepareAll() => _workers.Run(() =>
    {
        _makesAhead = true;
        // The game starts up beside this, and each takes memory as well.
        var workers = new ParallelOptions { MaxDegreeOfParallelism = Math.Clamp(Environment.ProcessorCount / 2, 1, 2), CancellationToken = _ending.Token };
        Parallel.ForEach(Partitioner.Create(Clips.Values.Where(clip => clip.Tune is null), EnumerablePartitionerOptions.NoBuffering), workers, clip => clip.MakeAhead());
        MakeTunes(static tune => !tune.IsLater, isPlaying: false);
    });

    /// <summary>Has a worker make all arrangements of the song that this tune plays, if others are made ahead, too.</summary>
    public void PrepareSong(string name)
    {
        if (_makesAhead && Clips.GetValueOrDefault(name)?.Tune is { } wanted) _workers.Run(() => MakeTunes(tune => tune.Song == wanted.Song, isPlaying: true));
    }

    /// <param name="isPlaying">Nothing may hold up the game.</param>
    void MakeTunes(Func<Tune, bool> isWanted, bool isPlaying)
    {
        // What was allocated here tells of garbage at once; the collector's own figures are as old as its last collection.
        var before = GC.GetAllocatedBytesForCurrentThread();
        bool LeftMuch() => GC.GetAllocatedBytesForCurrentThread() - before > Much;

        foreach (var clip in Clips.Values.Where(clip => clip.Tune is { } tune && isWanted(tune)))
        {
            if (_ending.IsCancellationRequested) return;
            // The arrays of the last one are too large to be collected soon by themselves.
            if (LeftMuch()) CollectBesideGame();
            clip.MakeAhead();
        }
        // Making tunes leaves much behind, which nobody would collect while the game stands at home.
        if (!LeftMuch()) return;
        if (isPlaying) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        else GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>Holds up only this thread: it would take as much again before the collector is done.</summary>
    static void CollectBesideGame()
    {
        var last = GC.GetGCMemoryInfo(GCKind.Background).Index;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        SpinWait.SpinUntil(() => GC.GetGCMemoryInfo(GCKind.Background).Index != last, Patience);
    }

    /// <summary>Frees tunes that nobody has played since that moment. They are read again when they are wanted.</summary>
    internal void DropTunes(long moment)
    {
        var dropped = false;
        foreach (var clip in Clips.Values) dropped |= clip.DropUnusedSince(moment);
        // So large and old that it would lie there for minutes; this collects beside the game.
        if (dropped) GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>Waits for all clips that workers are making.</summary>
    public void FinishMaking() => _workers.Finish();

    /// <summary>What is still being made is given up.</summary>
    public void Dispose()
    {
        _ending.Cancel();
        _workers.Finish();
    }

    IReadOnlyDictionary<string, SoundClip> Read(RecipeBook book)
    {
        foreach (var error in book.Errors) Log.Error($"[Sound] {error}");

        var synthesiser = new Synthesiser(book.Instruments, _orchestra, _ending.Token);
        return book.Entries.ToDictionary(pair => pair.Key, pair => new SoundClip(pair.Key, () => Load(pair.Key, pair.Value, book, synthesiser), _workers,
            // A tune takes more memory than all effects together.
            isKept: pair.Value.Recipe.Song is null || _cache is null ? null : () => _cache.Has(pair.Key, book.KeyOf(pair.Value, _orchestra)))
        {
            Tune = pair.Value.Recipe is { Song: { } song } recipe ? new(recipe.Like ?? pair.Key, song.Beats * 60 / song.Tempo, song.Later) : null,
        });
    }

    SoundSamples Load(string name, RecipeEntry entry, RecipeBook book, Synthesiser synthesiser)
    {
        var key = book.KeyOf(entry, _orchestra);
        if (_cache?.Read(name, key) is { } kept) return kept;

        try
        {
            if (entry.Recipe.Song is null) return Make();
            lock (_makingTune) return Make();
        }
        catch (OperationCanceledException)
        {
            return new SoundSamples([], 1);
        }
        catch (Exception error)
        {
            // On a worker nobody else would hear of it, and a clip that never arrives would never end.
            Log.Error($"[Sound] {entry.Group}.json, {name}: {(error is FormatException ? error.Message : error)}");
            return new SoundSamples([], 1);
        }

        SoundSamples Make()
        {
            var samples = synthesiser.Make(entry.Recipe, entry.Loudness);
            _cache?.Write(name, key, samples);
            return samples;
        }
    }
}
