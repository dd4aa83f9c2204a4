namespace Game;

/// <summary>One upgrade level of a gear: what holds at it, and the price of the next one.</summary>
public class GearUpgradeData
{
    public int Id { get; init; }
    /// <summary>From 1, without gaps.</summary>
    public int Level { get; init; }
    public ResourceRequireData CardRequired { get; init; } = new(0, 0);
    public List<ResourceRequireData> UpgradeRequires { get; init; } = [];
    /// <summary>As shares of the stat: 0.1 is 10 %.</summary>
    public List<StatModifierData> StatModifiers { get; init; } = [];
}
