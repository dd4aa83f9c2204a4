/*
 * Keeps the player's gear progress in plain lists, which PlayerInfo reads, changes and saves.
 */
namespace Game;

public class PlayerDataGears
{
    public List<OwnedItemEntity> EquippedGears = [];
    public List<int> ShowedGearInCombat = [];
    public List<GearUpgradeLevelProgress> GearLevels = [];
    public List<GearMasteryProgress> MasteryProgresses = [];
    public List<int> GearCollectionClaimed = [];
}
