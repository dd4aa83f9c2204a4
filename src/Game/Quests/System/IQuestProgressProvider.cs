namespace Game.QuestSystem;

/// <summary>Where quests keep what they count, and what they ask of the player's progress.</summary>
public interface IQuestProgressProvider
{
    int GetProgress(int questId);
    void SetProgress(int questId, int value);
    void CompleteQuest(int questId);
    void ResetQuestCompletedTime(int questId);
    bool IsQuestEverCompleted(int questId);
    DateTime GetLatestCompletedTime(int questId);
    bool IsCampaginCleared(int campaignId);
    bool IsDungeonCleared(int dungeonId, int dungeonLevel);
    int GetEquipmentLevel(int levelId);
    /// <summary>-1 before the first talent.</summary>
    int GetTalentProgress(int talentId);
}
