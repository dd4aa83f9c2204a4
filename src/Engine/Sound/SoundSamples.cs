namespace Toybox;

/// <summary>16-bit samples at <see cref="SoundClip.SampleRate"/>; left and right take turns when there are two channels.</summary>
public sealed record SoundSamples(short[] Data, int Channels)
{
    public int Frames => Data.Length / Channels;

    public double Seconds => (double)Frames / SoundClip.SampleRate;
}
