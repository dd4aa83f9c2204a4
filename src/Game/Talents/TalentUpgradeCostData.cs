namespace Game.Talent;

/// <summary>What a talent costs in one resource.</summary>
public class TalentUpgradeCostData
{
    public int Id { get; init; }
    public int Value { get; init; }
}
