namespace Game.EquipmentSystem;

/// <summary>What it costs to unlock a hero.</summary>
public class EquipmentPriceData
{
    public int Id { get; init; }
    public int EquipmentId { get; init; }
    public List<ResourceRequireData> Price { get; init; } = [];
}
