namespace Game.Talent;

/// <summary>What a talent adds to a stat.</summary>
public class TalentStatData
{
    public int Id { get; init; }
    public float Value { get; init; }
}
