namespace Game;

/// <summary>One upgrade level of a gear: what holds at it, and the price of the next one.</summary>
public class GearUpgradeData
{
    /// <summary>For a gear that has no upgrades: it costs nothing and gives nothing.</summary>
    public static GearUpgradeData Default => new()
    {
        Level = 1,
        UpgradeRequires = [new(ResourceId.Gold, 0)],
        StatModifiers = [new((int)StatName.None, 0)],
    };

    public int Id { get; init; }
    /// <summary>From 1, without gaps.</summary>
    public int Level { get; init; }
    public ResourceRequireData CardRequired { get; init; } = new(0, 0);
    public List<ResourceRequireData> UpgradeRequires { get; init; } = [];
    /// <summary>As shares of the stat: 0.1 is 10 %.</summary>
    public List<StatModifierData> StatModifiers { get; init; } = [];

    /// <summary>The player can pay the next level.</summary>
    public bool IsUpgradable() => CardRequired.IsEnough && UpgradeRequires.IsEnough();
}
