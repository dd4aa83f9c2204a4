using System.Collections.Concurrent;
using Toybox.Synth;

namespace Toybox;

/// <summary>All clips of the game by name, made from recipes or read from the cache when they were made before.</summary>
public sealed class SoundBank : IDisposable
{
    readonly Lazy<IReadOnlyDictionary<string, SoundClip>> _clips;
    readonly SoundCache? _cache;
    readonly BackgroundWork _workers = new();
    readonly CancellationTokenSource _ending = new();

    /// <param name="files">Groups of recipes, see <see cref="RecipeBook"/>. They are read when the first name is asked for.</param>
    /// <param name="cacheFolder">Null: nothing is kept between two starts.</param>
    public SoundBank(IEnumerable<string> files, string? cacheFolder)
    {
        _clips = new(() => Read(new RecipeBook(files)));
        _cache = cacheFolder is null ? null : new SoundCache(cacheFolder);
    }

    public IReadOnlyDictionary<string, SoundClip> Clips => _clips.Value;

    /// <summary>Has workers make all clips, in the order of their files, so that none is late when it is first played.</summary>
    public Task PrepareAll() => _workers.Run(() =>
    {
        // Half of the machine, since the game starts up beside this.
        var workers = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2), CancellationToken = _ending.Token };
        Parallel.ForEach(Partitioner.Create(Clips.Values, EnumerablePartitionerOptions.NoBuffering), workers, clip => clip.Make());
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

        var synthesiser = new Synthesiser(book.Instruments, _ending.Token);
        return book.Entries.ToDictionary(pair => pair.Key, pair => new SoundClip(pair.Key, () => Load(pair.Key, pair.Value, book, synthesiser), _workers));
    }

    SoundSamples Load(string name, RecipeEntry entry, RecipeBook book, Synthesiser synthesiser)
    {
        var key = book.KeyOf(entry);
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
