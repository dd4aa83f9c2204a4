namespace Game;

/// <summary>How a clip is played, and how often.</summary>
public sealed record SoundOptions : PlayOptions
{
    public static new readonly SoundOptions Default = new();

    /// <summary>A sound that is meant to come thick and fast: <see cref="SoundManager"/> doesn't thin it out.</summary>
    public bool FrequentSound { get; init; }

    /// <summary>Seconds of game time from one play of the clip to the next.</summary>
    public float MinimalCooldown { get; init; }
}
