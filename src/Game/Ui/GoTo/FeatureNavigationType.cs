namespace Game;

/// <summary>Where a shortcut can lead.</summary>
public enum FeatureNavigationType
{
    None = 0,
    Shop = 1,
    EventDungeon = 2,
    BattleScreen = 3,
    Inventory = 4,
    EquipmentFuse = 5,
    Talent = 6,
    EquipmentGachaChest = 7,
}
