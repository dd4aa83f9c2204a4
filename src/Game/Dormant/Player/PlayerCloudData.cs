/*
 * Gathers the parts of a profile in public fields, so that one object carries them all. Each part
 * starts as a new object, not null, until something replaces it.
 */
namespace Game;

/// <summary>A profile as one parcel, for a server.</summary>
public class PlayerCloudData
{
    public PlayerData PlayerData = new();
    public PlayerDataInventory PlayerDataInventory = new();
    public PlayerDataResources PlayerDataResources = new();
    public PlayerDataShop PlayerDataShop = new();
    public PlayerDataAFK PlayerDataAFK = new();
    public PlayerDataGears PlayerDataGears = new();
    public CombatSaveData CombatSaveData = new();
    public EventDungeonSaveData EventDungeonSaveData = new();
    public PlayerDataQuest PlayerDataQuest = new();
}
