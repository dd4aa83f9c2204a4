using System.Collections.Concurrent;
using Toybox.Synth;

namespace Toybox;

/// <summary>All clips of the game by name, made from recipes or read from the cache when they were made before.</summary>
public sealed class SoundBank : IDisposable
{
    readonly Lazy<IReadOnlyDictionary<string, SoundClip>> _clips;
    readonly SoundCache? _cache;
    readonly Orchestra _orchestra;
    readonly BackgroundWork _workers = new();
    readonly CancellationTokenSource _ending = new();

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

    /// <summary>Has workers make all clips, in the order of their files, so that none is late when it is first played.</summary>
    public Task PrepareAll() => _workers.Run(() =>
    {
        // Half of the machine, since the game starts up beside this.
        var workers = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2), CancellationToken = _ending.Token };
        Parallel.ForEach(Partitioner.Create(Clips.Values, EnumerablePartitionerOptions.NoBuffering), workers, clip => clip.MakeAhead());
        // Making tunes leaves more than a gigabyte behind, which nobody would collect while the game stands at home.
        if (GC.GetGCMemoryInfo().TotalCommittedBytes > 256 << 20) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    });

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
        foreach (var error in book.Errors)
            Log.Error($"[Sound] {error}");

        var synthesiser = new Synthesiser(book.Instruments, _orchestra, _ending.Token);
        return book.Entries.ToDictionary(pair => pair.Key, pair => new SoundClip(pair.Key, () => Load(pair.Key, pair.Value, book, synthesiser), _workers,
            // A tune takes more memory than all effects together.
            isKept: pair.Value.Recipe.Song is null || _cache is null ? null : () => _cache.Has(pair.Key, book.KeyOf(pair.Value, _orchestra)))
        {
            Tune = pair.Value.Recipe is { Song: { } song } recipe ? new(recipe.Like ?? pair.Key, song.Beats * 60 / song.Tempo) : null,
        });
    }

    SoundSamples Load(string name, RecipeEntry entry, RecipeBook book, Synthesiser synthesiser)
    {
        var key = book.KeyOf(entry, _orchestra);
        if (_cache?.Read(name, key) is { } kept)
            return kept;

        try
        {
            var samples = synthesiser.Make(entry.Recipe, entry.Loudness);
            _cache?.Write(name, key, samples);
            return samples;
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
    }
}
