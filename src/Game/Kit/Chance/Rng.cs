namespace Game;

/// <summary>
/// The chance of the rules: the engine's, unless a test puts in its own. The same seed and the same steps give the same
/// run, so whatever is only seen or heard draws from <see cref="ViewRng"/>.
/// </summary>
public static class Rng
{
    // As many steps as a float can tell apart between 0 and 1.
    const int Steps = 1 << 24;

    static Random? _source;

    static Rng() => Engine.Changed += static () => _source = null;

    [AllowNull]
    public static Random Source
    {
        get => _source ?? (Engine.IsRunning ? Engine.Current.Random : Random.Shared);
        set => _source = value;
    }

    /// <summary>From min to the number before max; min when both are equal.</summary>
    public static int Range(int min, int max) => Source.Next(min, max);

    /// <summary>From min to max, both included.</summary>
    public static float Range(float min, float max) => min + (max - min) * (Source.Next(Steps + 1) / (float)Steps);
}
