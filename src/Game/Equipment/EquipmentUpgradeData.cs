namespace Game.EquipmentSystem;

/// <summary>The levels of an item in the order of the table: a level counter is a position in this list.</summary>
public class EquipmentUpgradeData(int id)
{
    readonly List<EquipmentLevelData> _levels = [];

    public int Id { get; } = id;

    public void Add(EquipmentLevelData level) => _levels.Add(level);

    /// <summary>Null past the end; a negative index counts as 0.</summary>
    public EquipmentLevelData? Get(int index) => index >= _levels.Count ? null : _levels[Math.Max(index, 0)];
    public EquipmentLevelData Last() => _levels[^1];
    public List<EquipmentLevelData> All() => _levels;
}
