namespace Toybox;

/// <summary>A named sound. Its samples are made when they are first wanted, by a worker, and never change after that.</summary>
public sealed class SoundClip
{
    public const int SampleRate = 48000;

    readonly Lazy<SoundSamples> _samples;
    readonly BackgroundWork _workers;
    int _wanted;

    /// <param name="workers">Whoever waits for the samples of many clips gives them the same.</param>
    public SoundClip(string name, Func<SoundSamples> make, BackgroundWork? workers = null)
    {
        Name = name;
        _workers = workers ?? new();
        _samples = new(make);
    }

    public string Name { get; }

    /// <summary>Null until they have been made.</summary>
    public SoundSamples? Samples => _samples.IsValueCreated ? _samples.Value : null;

    /// <summary>Makes the samples now, on this thread, or waits for the worker that is at it.</summary>
    public SoundSamples Make() => _samples.Value;

    /// <summary>Has a worker make the samples, unless that was asked for before.</summary>
    public void Prepare()
    {
        if (!_samples.IsValueCreated && Interlocked.Exchange(ref _wanted, 1) == 0)
            _workers.Run(Make);
    }

    public override string ToString() => Name;
}
