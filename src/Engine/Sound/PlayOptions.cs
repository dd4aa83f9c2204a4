namespace Toybox;

/// <summary>How a clip is played; the defaults play it once, as it is, on the effects track.</summary>
public record PlayOptions
{
    public static readonly PlayOptions Default = new();

    public SoundTrack Track { get; init; } = SoundTrack.Sfx;

    /// <summary>1 is the clip's own level.</summary>
    public float Volume { get; init; } = 1;

    /// <summary>Speed and pitch together: 2 is an octave up and half as long.</summary>
    public float Pitch { get; init; } = 1;

    /// <summary>-1 left, 1 right.</summary>
    public float Pan { get; init; }

    public bool Loop { get; init; }

    /// <summary>Where in the clip to begin, in seconds.</summary>
    public float Start { get; init; }

    public float FadeIn { get; init; }

    /// <summary>A voice that stops in favour of this one, as with a source that plays one sound at a time.</summary>
    public Voice Replaces { get; init; }
}
