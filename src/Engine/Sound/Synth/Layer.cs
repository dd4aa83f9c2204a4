namespace Toybox.Synth;

/// <summary>One sound generator with its envelope and filters. A recipe or an instrument is a stack of these.</summary>
public sealed record Layer
{
    /// <summary>sine, triangle, saw, square, noise, crackle (random ticks) or pluck (a string).</summary>
    public string Wave { get; init; } = "sine";

    /// <summary>The strengths of the overtones 1, 2, 3...: a wave of one's own.</summary>
    public float[]? Harmonics { get; init; }

    /// <summary>Struck things: each row is [multiple of the pitch, strength, seconds until it is gone].</summary>
    public float[][]? Modes { get; init; }

    /// <summary>Fixed pitch, a note or a frequency. Without it the layer follows the note that is played.</summary>
    public string? Pitch { get; init; }

    /// <summary>Multiple of the pitch.</summary>
    public float Ratio { get; init; } = 1;

    /// <summary>Half tones over time.</summary>
    public Curve? Glide { get; init; }

    /// <summary>[times a second, half tones, seconds until it sets in]</summary>
    public float[]? Vibrato { get; init; }

    /// <summary>A second sine that bends this one: [multiple of the pitch, depth, seconds until it is gone].</summary>
    public float[]? Fm { get; init; }

    /// <summary>Copies of the wave, spread by <see cref="Detune"/> half tones and over the stereo field.</summary>
    public int Voices { get; init; } = 1;
    public float Detune { get; init; } = 0.1f;

    /// <summary>Ticks a second of "crackle".</summary>
    public float Density { get; init; } = 100;

    /// <summary>How bright a "pluck" is, 0 to 1.</summary>
    public float Tone { get; init; } = 0.5f;

    public float At { get; init; }
    public float Gain { get; init; } = 1;
    public float Pan { get; init; }

    public float Attack { get; init; } = 0.002f;
    public float Hold { get; init; }

    /// <summary>Seconds from full level to <see cref="Sustain"/>, fast at first.</summary>
    public float Decay { get; init; } = 0.2f;
    public float Sustain { get; init; }

    /// <summary>Seconds to silence after the note's end. 0: the layer rings out, however short the note.</summary>
    public float Release { get; init; }

    /// <summary>A further volume over time.</summary>
    public Curve? Swell { get; init; }

    /// <summary>[times a second, depth 0 to 1]</summary>
    public float[]? Tremolo { get; init; }

    /// <summary>Filters, in Hz over time: keep what is below, above, around.</summary>
    public Curve? Low { get; init; }
    public Curve? High { get; init; }
    public Curve? Band { get; init; }

    /// <summary>How sharp the filters are.</summary>
    public float Q { get; init; } = 0.7f;

    /// <summary>How far the filters follow the pitch: 0 not at all, 1 fully (set for the middle C).</summary>
    public float Follow { get; init; }

    /// <summary>Warm overload, from 0.</summary>
    public float Drive { get; init; }

    internal void Check()
    {
        Lists.Check("vibrato", Vibrato, 3);
        Lists.Check("fm", Fm, 3);
        Lists.Check("tremolo", Tremolo, 2);
        foreach (var mode in Modes ?? [])
            Lists.Check("modes", mode, 3);
    }
}
