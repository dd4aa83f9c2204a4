namespace Game.SevenDayQuest;

/// <summary>A quest of a seven-day event.</summary>
public class SevenDayQuestData
{
    public int EventId { get; init; }
    public int QuestId { get; init; }
    public SevenDayQuestType Type { get; init; }
    public string Description { get; init; } = "";
    public int RewardId { get; init; }
    /// <summary>Also what holds the quests of a chain together.</summary>
    public int DisplayOrder { get; init; }
    public SevenDayQuestTime TimeType { get; init; }
    /// <summary>The login days on which a limited quest can be claimed: from the first, before the last.</summary>
    public int StartDay { get; init; }
    public int EndDay { get; init; }
    /// <summary>The login day that opens it, from 1.</summary>
    public int Day { get; init; }
    /// <summary>The progress of a claimed link goes on in the next.</summary>
    public bool TransferProgressNextOnChain { get; init; } = true;
}
