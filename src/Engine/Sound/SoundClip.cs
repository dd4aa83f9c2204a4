namespace Toybox;

/// <summary>A named sound. Its samples are made when they are first wanted, by a worker, and never change after that.</summary>
public sealed class SoundClip
{
    public const int SampleRate = 48000;

    readonly Func<SoundSamples> _make;
    readonly Func<bool>? _isKept;
    readonly BackgroundWork _workers;
    readonly Lock _making = new();
    volatile SoundSamples? _samples;
    long _lastUse;
    int _wanted;

    /// <param name="workers">Whoever waits for the samples of many clips gives them the same.</param>
    /// <param name="isKept">Whether the samples lie in a file and may wait there until the clip is played.</param>
    public SoundClip(string name, Func<SoundSamples> make, BackgroundWork? workers = null, Func<bool>? isKept = null) =>
        (Name, _make, _workers, _isKept) = (name, make, workers ?? new(), isKept);

    public string Name { get; }

    /// <summary>Null for everything but music.</summary>
    public Tune? Tune { get; init; }

    /// <summary>Null until they have been made.</summary>
    public SoundSamples? Samples
    {
        get
        {
            _lastUse = Environment.TickCount64;
            return _samples;
        }
    }

    /// <summary>Makes the samples now, on this thread, or waits for the worker that is at it.</summary>
    public SoundSamples Make()
    {
        lock (_making)
        {
            _samples ??= _make();
            return Samples!;
        }
    }

    /// <summary>Sees to it that the samples won't be late when they are wanted.</summary>
    public void MakeAhead()
    {
        bool IsKept() => _isKept?.Invoke() == true;
        lock (_making)
            if (_samples is null && !IsKept() && _make() is var made && (_wanted == 1 || !IsKept())) _samples = made;
    }

    /// <summary>Forgets samples that lie in a file and that nobody has wanted since then.</summary>
    /// <param name="moment">By <see cref="Environment.TickCount64"/>.</param>
    internal bool DropUnusedSince(long moment)
    {
        if (_isKept is null || _samples is null || _lastUse >= moment || !_isKept()) return false;
        lock (_making) (_samples, _wanted) = (null, 0);
        return true;
    }

    /// <summary>Has a worker make the samples, unless that was asked for before.</summary>
    public void Prepare()
    {
        if (_samples is null && Interlocked.Exchange(ref _wanted, 1) == 0) _workers.Run(Make);
    }

    public override string ToString() => Name;
}
