/*
 * Keeps each quest's count and completions in PlayerDataQuest.Quests, a flat list searched by
 * quest id. Reading leaves the list alone and takes a missing quest as 0, while setting or
 * completing adds a record first. Changes end with SaveQuest, except those made through the
 * function that GetQuestProgressSetter returns.
 */
namespace Game;

// What quests have counted.
public partial class PlayerInfo
{
    public event Action<int>? OnQuestCompletedEvent;

    public PlayerDataQuestProgress? FindExisting(int questId) => PlayerDataQuest.Quests.Find(quest => quest.QuestId == questId);
    public int GetQuestProgress(int questId) => FindExisting(questId)?.CurrentProgress ?? 0;

    public void SetQuestProgress(int questId, int value)
    {
        FindOrAddQuest(questId).CurrentProgress = value;
        SaveQuest();
    }

    /// <summary>For counters that change often: nothing is saved by it.</summary>
    public Action<int> GetQuestProgressSetter(int questId)
    {
        // The record is found once and captured, so the returned function assigns without a
        // search. It stays bound to that record: after RemoveQuestProgress has dropped the quest,
        // fetch a new setter.
        var quest = FindOrAddQuest(questId);
        return value => quest.CurrentProgress = value;
    }

    public void RemoveQuestProgress(Predicate<int> questIdMatch)
    {
        PlayerDataQuest.Quests.RemoveAll(quest => questIdMatch(quest.QuestId));
        SaveQuest();
    }

    public void CompleteQuest(int questId)
    {
        var quest = FindOrAddQuest(questId);
        quest.LatestCompletedTime = GetTimeNowInLong();
        quest.CompletedCount++;
        SaveQuest();
        // Raised last, so a listener already finds the new time and count in the record.
        OnQuestCompletedEvent?.Invoke(questId);
    }

    /// <summary>It can be completed anew. How often it was stays.</summary>
    public void ResetQuestCompletedTime(int questId)
    {
        if (FindExisting(questId) is not { } quest) return;
        quest.LatestCompletedTime = quest.CurrentProgress = 0;
        SaveQuest();
    }

    public bool IsQuestEverCompleted(int questId) => FindExisting(questId) is { CompletedCount: > 0 };
    public DateTime GetLatestQuestCompletedTime(int questId) => TypeConverter.ConvertEpochToDateTime(FindExisting(questId)?.LatestCompletedTime ?? 0);
    public bool IsQuestCompletedToday(int questId) => GetLatestQuestCompletedTime(questId).Date == NetworkTime.TimeNow.Date;

    /// <summary>
    /// Compares calendar dates, not a span of 24 hours: a check-in at 23:50 makes 00:10 a new day.
    /// Without any check-in the time is 0, which counts as a new day too.
    /// </summary>
    public bool IsNewDailyQuestDay() => TypeConverter.ConvertEpochToDateTime(PlayerDataQuest.LatestDailyQuestCheckinTime).Date < NetworkTime.TimeNow.Date;

    public void UpdateLatestDailyQuestCheckinTime()
    {
        PlayerDataQuest.LatestDailyQuestCheckinTime = GetTimeNowInLong();
        SaveQuest();
    }

    PlayerDataQuestProgress FindOrAddQuest(int questId)
    {
        if (FindExisting(questId) is { } existing) return existing;
        var quest = new PlayerDataQuestProgress { QuestId = questId };
        PlayerDataQuest.Quests.Add(quest);
        return quest;
    }
}
