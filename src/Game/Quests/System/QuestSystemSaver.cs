/*
 * Passes each question about progress, completion and levels on to the player's profile and keeps
 * nothing itself. QuestSystemManager uses it as its save provider unless another is set.
 */
namespace Game.QuestSystem;

/// <summary>Quests in the player's profile.</summary>
public sealed class QuestSystemSaver : IQuestProgressProvider
{
    /// <summary>
    /// Fetched anew at each call, so that a profile that has been replaced isn't held on to.
    /// </summary>
    static PlayerInfo Player => Globals.PlayerInfo;

    public int GetProgress(int questId) => Player.GetQuestProgress(questId);
    public void SetProgress(int questId, int value) => Player.SetQuestProgress(questId, value);
    public void CompleteQuest(int questId) => Player.CompleteQuest(questId);
    public void ResetQuestCompletedTime(int questId) => Player.ResetQuestCompletedTime(questId);
    public bool IsQuestEverCompleted(int questId) => Player.IsQuestEverCompleted(questId);
    public DateTime GetLatestCompletedTime(int questId) => Player.GetLatestQuestCompletedTime(questId);
    public bool IsCampaginCleared(int campaignId) => Player.IsCampaignCompleted(campaignId);
    public bool IsDungeonCleared(int dungeonId, int dungeonLevel) => Player.IsEventDungeonLevelCompleted(dungeonId, dungeonLevel);
    public int GetEquipmentLevel(int levelId) => Player.GetEquipmentLevel(levelId);
    /// <summary>
    /// There are two talent tracks: 0 reads the first, and any other id, not just 1, reads the
    /// second.
    /// </summary>
    public int GetTalentProgress(int talentId) => talentId == 0 ? Player.GetTalent0Progress() : Player.GetTalent1Progress();
    public int GetCampaignProgress() => Player.GetMainCampaignProgress();
    /// <summary>
    /// A dungeon without save data counts as level 0.
    /// </summary>
    public int GetDungeonProgress(int dungeonId) => Player.EventDungeonSaveData.GetEventDungeonProgress(dungeonId)?.unlockedLevel ?? 0;
}
