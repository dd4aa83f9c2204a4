namespace Game;

/// <summary>A merge line: two equal gears become the next one.</summary>
public class GearMergeData
{
    public int Id { get; init; }
    /// <summary>From merge level 1 up.</summary>
    public IReadOnlyList<GearData> Gears { get; init; } = [];
}
