namespace Game.SevenDayQuest;

/// <summary>A quest of a seven-day event.</summary>
public class SevenDayQuestData
{
    static SevenDayQuestData() => Engine.Changed += static () => GetTranslation = null;

    public static Func<string, string?>? GetTranslation { get; set; }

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

    public string LocalizedDescription => GetTranslation?.Invoke(Description) ?? Description;

    /// <summary>The same for all quests of a chain. A single quest is a chain of its own.</summary>
    public string GetChainId() => (Type == SevenDayQuestType.Chain ? DisplayOrder : QuestId).ToString(CultureInfo.InvariantCulture);

    public bool InTime(int loginInDays) => TimeType == SevenDayQuestTime.Unlimited || (StartDay <= loginInDays && loginInDays < EndDay);
}
