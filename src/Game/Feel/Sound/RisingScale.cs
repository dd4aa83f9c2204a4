namespace Game;

/// <summary>What follows each other quickly, merges or rewards that arrive, climbs a scale in the key of all music. The two highest levels of merges always sound as they are written.</summary>
public sealed class RisingScale
{
    const double Patience = 1.5;

    // In half tones above each level's own note.
    static readonly int[][] Steps = [[0, 2, 4, 5, 7, 9, 12], [0, 2, 3, 5, 7, 10, 12], [0, 1, 3, 5, 8, 10, 12]];

    double _last = double.NegativeInfinity;
    int _step;

    /// <param name="level">Of the gear that came out; 1 for all else.</param>
    /// <param name="now">Real seconds.</param>
    /// <returns>The pitch at which to play its sound.</returns>
    public float Next(int level, double now)
    {
        _step = now - _last <= Patience ? _step + 1 : 0;
        _last = now;
        if (level > Steps.Length) return 1;
        var steps = Steps[Math.Max(0, level - 1)];
        return MathF.Pow(2, steps[Math.Min(_step, steps.Length - 1)] / 12f);
    }
}
