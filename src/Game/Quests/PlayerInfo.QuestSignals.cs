/*
 * Passes what happens in the profile on to the quest system. Each partial method here is the body
 * of a hook, and hands its arguments unchanged to the method of the same name in
 * QuestSystemManager. Because the hooks are partial and return nothing, code that raises them
 * needs no reference to the quests.
 */
namespace Game;

// What quests hear of the profile.
public partial class PlayerInfo
{
    /// <summary>
    /// Asked for at each call and not stored, so a signal reaches whatever instance is current.
    /// </summary>
    static QuestSystemManager Quests => QuestSystemManager.Instance;

    partial void TrackResourceSpent(int resourceId, int change) => Quests.TrackResourceSpent(resourceId, change);
    partial void TrackPlayerLogin(int dayCount) => Quests.TrackPlayerLogin(dayCount);
    partial void TrackCampaignCleared(int campaignId) => Quests.TrackCampaignCleared(campaignId);
    partial void TrackCampaignProgress(int progress) => Quests.TrackCampaignProgress(progress);
    partial void TrackCampaignResult(int campaignId, int level, int result, int mode) => Quests.TrackCampaignResult(campaignId, level, result, mode);
    partial void TrackDungeonCleared(int dungeonId, int level) => Quests.TrackDungeonCleared(dungeonId, level);
    partial void TrackEquipmentUpgraded(int levelId) => Quests.TrackEquipmentUpgraded(levelId);
    partial void TrackEquipmentLevelReached(int levelId, int currentLevel) => Quests.TrackEquipmentLevelReached(levelId, currentLevel);
    partial void TrackEquipmentFused(int rarity, int rarityLevel) => Quests.TrackEquipmentFused(rarity, rarityLevel);
    partial void TrackTalentUpgraded(int track) => Quests.TrackTalentUpgraded(track);
    partial void TrackTalentProgressReached(int track, int progress) => Quests.TrackTalentProgressReached(track, progress);
}
