namespace Game;

/// <summary>What a row of a table adds to a stat.</summary>
public class StatModifierData(int statId, float value)
{
    public int StatId { get; } = statId;
    public float Value { get; } = value;

    public Stat Stat => Database.AllStats[StatId];

    /// <summary>What the player reads of several for the same stat. Those below 1 are shares.</summary>
    public static string Write(params IReadOnlyCollection<float> values) =>
        values.Sum().ToString(values.All(static value => Math.Abs(value) < 1) ? "+0.#%;-0.#%" : "+0.#;-0.#", Globals.Numbers);
}
