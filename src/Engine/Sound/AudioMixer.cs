namespace Toybox;

/// <summary>
/// Plays clips. The game commands it from its own thread; the audio device pulls <see cref="Fill"/> from another. One
/// lock stands between them, held for a fraction of a millisecond at most.
/// </summary>
public sealed class AudioMixer(SoundBank sounds)
{
    /// <summary>More than these at once only make noise; the quietest makes room.</summary>
    public const int MaxVoices = 48;

    const double DropInterval = 10;
    // Milliseconds.
    const int Patience = 20_000;

    // The extra places let stolen sounds end softly.
    readonly Channel[] _channels = [.. Enumerable.Range(0, MaxVoices + 16).Select(_ => new Channel())];
    readonly float[] _volumes = [1, 1, 1, 1, 1];
    readonly bool[] _muted = new bool[5];
    readonly HashSet<string> _unknown = [];
    readonly Limiter _limiter = new();
    readonly float[] _block = new float[Limiter.BlockFrames * 2];
    int _taken = Limiter.BlockFrames * 2;
    double _skipped;
    double _nextDrop = DropInterval;
    long _started;

    internal Lock Gate { get; } = new();

    public SoundBank Sounds { get; } = sounds;

    /// <summary>Whether a device pulls <see cref="Fill"/>. Without one the engine's frames let time pass, so that sounds still end.</summary>
    public bool HasDevice { get; set; }

    /// <summary>What is playing or paused, in the order in which it was started.</summary>
    public IReadOnlyList<Voice> Playing
    {
        get
        {
            lock (Gate)
                return [.. _channels.Where(channel => channel.IsAlive).OrderBy(channel => channel.Number).Select(channel => new Voice(this, channel))];
        }
    }

    /// <summary>Adds all that play or are paused with this clip, in the order in which they were started.</summary>
    public void Collect(SoundClip clip, List<Voice> into)
    {
        var first = into.Count;
        lock (Gate)
        {
            foreach (var channel in _channels)
            {
                if (!channel.IsAlive || channel.Clip != clip) continue;

                var at = into.Count;
                while (at > first && into[at - 1].Number > channel.Number) at--;
                into.Insert(at, new Voice(this, channel));
            }
        }
    }

    /// <summary>An unknown name is silence, and one line in the log.</summary>
    public Voice Play(string name, PlayOptions? options = null)
    {
        if (Sounds.Clips.TryGetValue(name, out var clip)) return Play(clip, options);

        if (_unknown.Add(name)) Log.Warning($"[Sound] No sound is called \"{name}\".");
        return default;
    }

    public Voice Play(SoundClip clip, PlayOptions? options = null)
    {
        options ??= PlayOptions.Default;
        options.Replaces.Stop();
        clip.Prepare();
        lock (Gate)
        {
            var channel = FreeChannel();
            channel.Start(++_started, clip, options);
            return new Voice(this, channel);
        }
    }

    public float GetVolume(SoundTrack track) => _volumes[(int)track];

    public void SetVolume(SoundTrack track, float volume)
    {
        lock (Gate) _volumes[(int)track] = Math.Clamp(volume, 0, 1);
    }

    public bool IsMuted(SoundTrack track) => _muted[(int)track];

    /// <summary>Muted sounds go on unheard.</summary>
    public void Mute(SoundTrack track, bool muted)
    {
        lock (Gate) _muted[(int)track] = muted;
    }

    /// <summary>Pauses what plays now; a sound that starts later is heard.</summary>
    public void PauseAll() => SetPaused(true);

    public void ResumeAll() => SetPaused(false);

    public void StopAll()
    {
        lock (Gate)
        {
            foreach (var channel in _channels)
            {
                if (channel.IsAlive) channel.End();
            }
        }
    }

    /// <summary>Writes the next frames, left and right in turns, at <see cref="SoundClip.SampleRate"/>.</summary>
    public void Fill(Span<float> stereo)
    {
        while (stereo.Length > 0)
        {
            if (_taken == _block.Length)
            {
                MixBlock();
                _taken = 0;
            }
            var count = Math.Min(stereo.Length, _block.Length - _taken);
            _block.AsSpan(_taken, count).CopyTo(stereo);
            _taken += count;
            stereo = stereo[count..];
        }
    }

    /// <summary>Lets time pass unheard.</summary>
    public void Skip(double seconds)
    {
        _skipped += seconds * SoundClip.SampleRate;
        var frames = (int)_skipped;
        _skipped -= frames;
        lock (Gate)
        {
            foreach (var channel in _channels)
            {
                if (!channel.IsFree) channel.Skip(frames);
            }
        }
    }

    /// <summary>Now and then frees the tunes that are over.</summary>
    internal void DropUnused(double now)
    {
        if (now < _nextDrop) return;

        _nextDrop = now + DropInterval;
        DropUnusedSince(Environment.TickCount64 - Patience);
    }

    internal void DropUnusedSince(long moment)
    {
        lock (Gate)
        {
            // Also what is paused, or waits for a device that stands still.
            foreach (var channel in _channels)
            {
                if (!channel.IsFree) _ = channel.Clip!.Samples;
            }
        }
        if (Sounds.IsRead) Sounds.DropTunes(moment);
    }

    internal static float ValidPitch(float pitch) => float.IsFinite(pitch) ? Math.Clamp(pitch, 0.05f, 16) : 1;

    void MixBlock()
    {
        Array.Clear(_block);
        lock (Gate)
        {
            foreach (var channel in _channels)
            {
                if (!channel.IsFree) channel.MixInto(_block, Gain(channel.Track));
            }
        }
        _limiter.Process(_block);
    }

    float Gain(SoundTrack track)
    {
        var master = Own(SoundTrack.Master);
        return track == SoundTrack.Master ? master : master * Own(track);

        float Own(SoundTrack one) => _muted[(int)one] ? 0 : _volumes[(int)one];
    }

    void SetPaused(bool paused)
    {
        lock (Gate)
        {
            foreach (var channel in _channels)
            {
                if (channel.IsAlive) channel.Paused = paused;
            }
        }
    }

    Channel FreeChannel()
    {
        Channel? free = null, victim = null;
        var alive = 0;
        foreach (var channel in _channels)
        {
            if (channel.IsFree) free ??= channel;
            if (!channel.IsAlive) continue;

            alive++;
            if (victim is null || GoesBefore(channel, victim)) victim = channel;
        }
        if (alive >= MaxVoices) victim!.End();
        return free ?? _channels.First(channel => !channel.IsAlive);
    }

    // Loops (music, a flying boomerang) would be missed; then the quietest goes, and of equals the oldest.
    static bool GoesBefore(Channel a, Channel b)
    {
        if (a.Loop != b.Loop) return b.Loop;
        return a.Volume != b.Volume ? a.Volume < b.Volume : a.Number < b.Number;
    }
}
