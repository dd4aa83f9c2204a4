namespace Game.EquipmentSystem;

public class EquipmentLevelData
{
    public int Level { get; init; }
    /// <summary>The price of the next level.</summary>
    public List<ResourceRequireData> UpgradeRequires { get; init; } = [];
    /// <summary>What holds at this level; the first is the item's main stat.</summary>
    public List<StatModifierData> StatModifiers { get; init; } = [];
}
