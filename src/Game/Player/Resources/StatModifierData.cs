namespace Game;

/// <summary>What a row of a table adds to a stat.</summary>
public class StatModifierData(int statId, float value)
{
    public int StatId { get; } = statId;
    public float Value { get; } = value;

    public Stat Stat => Database.AllStats[StatId];
}
