/*
 * Names the events that quest behaviours can count, one interface for each kind.
 * QuestSystemManager has a public method for each event and calls Track on the active quests whose
 * behaviour implements the matching interface, so a new event needs an interface here and a method
 * there. IOnTrackCheck is no event: it runs once while a quest is being taken up.
 */
namespace Game.QuestSystem;

// What quests hear of. A behaviour implements the one that it counts.

public interface ITrackMonsterKilled
{
    void Track(int monsterId, int monsterClassId);
}

public interface ITrackLogin
{
    /// <summary>
    /// Also called with the remembered day count when a quest is taken up after the login.
    /// </summary>
    void Track(int dayCount);
}

public interface ITrackEquipmentFused
{
    void Track(int rarity, int rarityLevel);
}

public interface ITrackDungeonCleared
{
    void Track(int dungeonId, int level);
}

public interface ITrackCampaignProgress
{
    void Track(int progress);
}

public interface ITrackResourceSpent
{
    void Track(int resourceId, int spentAmount);
}

public interface ITrackEquipmentGacha
{
    void Track(int gachaId, int count);
}

public interface ITrackEquipmentUpgraded
{
    void Track(int levelId);
}

public interface ITrackTalentUpgraded
{
    void Track(int type);
}

public interface ITrackCampaignCleared
{
    void Track(int campaignId);
}

public interface ITrackCampaignResult
{
    void Track(int campaignId, int level, int result, int mode);
}

/// <summary>Looks at the profile when the quest begins to be followed.</summary>
public interface IOnTrackCheck
{
    void StartCheck();
}

public interface ITrackEquipmentLevelReached
{
    void Track(int levelId, int currentLevel);
}

public interface ITrackTalentProgressReached
{
    void Track(int talentId, int currentProgress);
}

public interface ITrackShopIAPReceived
{
    void Track(int currencyId, int amount, string category);
}

public interface ITrackIAPPurchase
{
    void Track(int packId);
}
