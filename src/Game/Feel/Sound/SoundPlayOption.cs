namespace Game;

/// <summary>Play options with a pitch that varies a little, so that a repeated sound doesn't tire.</summary>
public sealed class SoundPlayOption
{
    /// <summary>From and to.</summary>
    public float[] RandomPitch { get; init; } = [1, 1];
    public SoundOptions PlayOptions { get; init; } = SoundOptions.Default;

    public SoundOptions GetOption() => RandomPitch is [1, 1] ? PlayOptions : PlayOptions with { Pitch = ViewRng.Range(RandomPitch[0], RandomPitch[1]) };
}
