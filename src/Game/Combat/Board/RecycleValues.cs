namespace Game;

/// <summary>How much must be recycled for a free reroll, by the number of free rerolls already earned.</summary>
public class RecycleValues(IReadOnlyList<float> values)
{
    readonly IReadOnlyList<float> _values = values;

    /// <summary>Every level past the end of the table has the last value.</summary>
    public float GetValue(int level) => _values[Math.Clamp(level, 0, _values.Count - 1)];
}
