namespace Toybox;

/// <summary>
/// A handle to one playing of a clip. It costs nothing to keep: when the sound has ended, was stopped or had to make
/// room, it says so and every command to it does nothing. <c>default</c> is a voice that never played.
/// </summary>
public readonly struct Voice : IEquatable<Voice>
{
    readonly AudioMixer? _mixer;
    readonly Channel? _channel;
    readonly long _number;

    internal Voice(AudioMixer mixer, Channel channel)
    {
        _mixer = mixer;
        _channel = channel;
        _number = channel.Number;
    }

    internal long Number => _number;

    /// <summary>True until the sound has ended or was stopped; also while it is paused.</summary>
    public bool IsAlive => Read(static channel => true);

    /// <summary>True while the sound is heard: alive and not paused.</summary>
    public bool IsPlaying => Read(static channel => !channel.Paused);

    public bool IsPaused => Read(static channel => channel.Paused);

    /// <summary>True while a fade runs that ends the sound.</summary>
    public bool IsFadingOut => Read(static channel => channel.FadingOut);

    /// <summary>Null when the sound is over.</summary>
    public SoundClip? Clip => Read(static channel => channel.Clip);

    /// <summary>The place in the clip, in seconds; 0 when the sound is over.</summary>
    public double Time => Read(static channel => channel.Position / SoundClip.SampleRate);

    public SoundTrack Track => Read(static channel => channel.Track);

    public float Volume
    {
        get => Read(static channel => channel.Volume);
        set => Write(value, static (channel, volume) => channel.SetVolume(volume));
    }

    public float Pitch
    {
        get => Read(static channel => channel.Pitch);
        set => Write(value, static (channel, pitch) => channel.Pitch = AudioMixer.ValidPitch(pitch));
    }

    public void Stop() => Write(0, static (channel, _) => channel.End());

    public void Pause() => Write(true, static (channel, paused) => channel.Paused = paused);

    public void Resume() => Write(false, static (channel, paused) => channel.Paused = paused);

    /// <summary>Moves the volume from where it is now; <paramref name="curve"/> maps 0..1 to 0..1, on the sound's own thread, and is linear when absent.</summary>
    public void FadeTo(float volume, float seconds, Func<float, float>? curve = null) =>
        Write((volume, seconds, curve), static (channel, to) => channel.Fade(to.volume, to.seconds, to.curve, endsSound: false));

    /// <summary>Fades to silence, then ends the sound.</summary>
    public void FadeOut(float seconds, Func<float, float>? curve = null) =>
        Write((seconds, curve), static (channel, to) => channel.Fade(0, to.seconds, to.curve, endsSound: true));

    public bool Equals(Voice other) => _channel == other._channel && _number == other._number;

    public override bool Equals(object? obj) => obj is Voice other && Equals(other);

    public override int GetHashCode() => HashCode.Combine(_channel, _number);

    public static bool operator ==(Voice a, Voice b) => a.Equals(b);

    public static bool operator !=(Voice a, Voice b) => !a.Equals(b);

    T? Read<T>(Func<Channel, T> read)
    {
        if (_mixer is null || _channel is null)
            return default;

        lock (_mixer.Gate)
            return _channel.Number == _number && _channel.IsAlive ? read(_channel) : default;
    }

    void Write<T>(T value, Action<Channel, T> write)
    {
        if (_mixer is null || _channel is null)
            return;

        lock (_mixer.Gate)
        {
            if (_channel.Number == _number && _channel.IsAlive)
                write(_channel, value);
        }
    }
}
