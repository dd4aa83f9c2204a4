/*
 * Turns the raw rows for events, dungeons, quests, daily gifts, mails, patrols and dialogues into
 * records. Each public method reads one table and needs no other to be loaded first, because links
 * such as quest, ticket or level ids stay plain numbers for the reader to look up. Results with a
 * natural key become dictionaries, and the others become lists, in table order unless a sort
 * follows. The two progress tables share ToProgress, which takes their reward cells apart.
 */
using static Game.Data.CellFormats;
using static Game.Tools.TypeConverter;

namespace Game.Data;

public sealed partial class RawDataStorage
{
    /// <summary>The difficulty levels of the event dungeons.</summary>
    public IReadOnlyList<EventDungeonViewState> GetEventDungeonConfig()
    {
        // A missing table is logged but does not stop the loading: the null goes on to
        // OptionalRows.
        if (DungeonRawDatas == null) Log.Error("DungeonRawDatas is null");
        return OptionalRows(DungeonRawDatas).Select(row => new EventDungeonViewState(row)).ToList();
    }

    /// <summary>The event dungeons. Of two with one id the first stays.</summary>
    public IReadOnlyDictionary<int, EventDungeonUnlockViewState> GetEventDungeonUnlockConfig()
    {
        if (DungeonUnlockRawDatas == null) Log.Error("DungeonUnlockRawDatas is null");
        return MapTolerant(OptionalRows(DungeonUnlockRawDatas), row => row.Dungeon_ID, row => new EventDungeonUnlockViewState(row));
    }

    /// <summary>
    /// ToIcon turns an empty cell into null, so whoever shows Banner or RewardIcon tests for null,
    /// not for an empty name.
    /// </summary>
    public IReadOnlyDictionary<int, EventUnlockData> GetEventUnlockDatas() => Map(Rows(EventUnlockRawDatas), row => row.ID, row => new EventUnlockData
    {
        Id = row.ID,
        EventName = row.Event_Name,
        Type = ToEnum(At(row.Event_Type), EventType.Dungeon),
        UnlockChapterId = row.Unlock_Chapter_ID,
        UnlockDescription = row.Unlock_Description,
        Banner = ToIcon(row.Icon),
        RewardDescription = row.Reward_Description,
        RewardIcon = ToIcon(row.Reward_Icon),
        ProgressId = row.Progress_ID,
    });

    /// <summary>
    /// The key is the event, not the ticket, so two events may ask for the same TicketId.
    /// </summary>
    public IReadOnlyDictionary<int, EventTicketData> GetEventTicketDatas() => Map(Rows(EventTicketRawDatas), row => row.Event_ID, row => new EventTicketData
    {
        EventId = row.Event_ID,
        TicketId = row.Ticket_ID,
        RebuyLimit = row.Rebuy_Limit,
        RebuyCosts = ToStrictCosts(At(row.Rebuy_Cost)),
    });

    public IReadOnlyDictionary<int, EventDungeonData> GetEventDungeonDatas()
    {
        var dungeons = new OrderedDictionary<int, EventDungeonData>();
        foreach (var row in Rows(EventDungeonRawDatas))
        {
            // The first row of an id creates the dungeon and later rows find that same object.
            // Rows with ids 1, 1, 2 give two dungeons, the first with two levels, in the order in
            // which the ids first appear.
            if (!dungeons.TryGetValue(row.ID, out var dungeon)) dungeons.Add(row.ID, dungeon = new EventDungeonData { Id = row.ID });
            dungeon.LevelData.Add(At(row.Dungeon_Level), new(row.Level_ID, row.Reward_ID, row.Hero_Buff_ID, row.Monster_Buff_ID));
        }
        return dungeons;
    }

    /// <summary>
    /// The gift's id is passed on as the pack id, so its rewards can be traced back to it; mails
    /// leave the pack id at 0.
    /// </summary>
    public IReadOnlyDictionary<int, DailyGiftData> GetDailyGiftDatas() => MapLast(OptionalRows(DailyGiftRawDatas), row => row.Id, row => new DailyGiftData
    {
        Id = row.Id,
        GroupId = row.GroupId,
        Order = row.Order,
        UnlockAtChapter = row.UnlockAtChapter,
        AdsRequire = row.AdsRequire,
        MaxPerDay = row.MaxPerDay,
        Rewards = ToRewards(At(row.Rewards), row.Id),
    });

    /// <summary>
    /// ToMember casts the number whether or not QuestDefines has such a member. An undefined one is
    /// told during a check but kept, so code that switches on Type needs a default case.
    /// </summary>
    public IReadOnlyDictionary<int, QuestData> GetQuestDatas() => MapLast(OptionalRows(QuestRawDatas), row => row.ID, row => new QuestData
    {
        Id = row.ID,
        Type = ToMember<QuestDefines>(At(row.Condition_Type)),
        Params = row.Quest_Target,
        TargetCount = row.Count,
    });

    /// <summary>
    /// Is_Chained and Is_Limited_Time are numbers that select an enum member, not yes or no. The
    /// sort is stable, so rows with equal quest ids stay in table order.
    /// </summary>
    public IReadOnlyList<SevenDayQuestData> GetDailyQuestDatas() => OptionalRows(Quest7DaysRawDatas).Select(row => new SevenDayQuestData
    {
        EventId = row.Event_ID,
        QuestId = row.Quest_ID,
        Type = ToMember<SevenDayQuestType>(At(row.Is_Chained)),
        Description = row.Description,
        RewardId = row.Reward_Group_ID,
        DisplayOrder = row.Display_Order,
        TimeType = ToMember<SevenDayQuestTime>(At(row.Is_Limited_Time)),
        StartDay = row.Start_Time,
        EndDay = row.End_Time,
        Day = row.Day,
    }).OrderBy(quest => quest.QuestId).ToList();

    /// <summary>
    /// The position in the list follows AppearOrder, so it says nothing about the EventId.
    /// </summary>
    public IReadOnlyList<SevenDayEventConfig> GetSevenDayEventConfigs() => OptionalRows(SevenDayEventRawDatas).Select(row => new SevenDayEventConfig
    {
        EventId = row.Event_ID,
        Name = row.Name,
        HeaderText = row.Header,
        Description = row.Description,
        Icon = row.Icon,
        Duration = row.Duration,
        AppearOrder = row.Appear_Order,
        ChapterUnlock = row.Chapter_Unlock,
        LoginDayUnlock = row.Login_Day_Unlock,
        PopupPath = row.Popup_Path,
        IntroPath = row.Intro_Path,
        LoopIntervalInDay = row.Loop_Interval_In_Day,
        MaxLoopCount = row.Max_Loop_Count,
        DayFromFirstUnlock = row.Day_From_First_Unlock,
        EndMailID = row.End_Mail_ID,
    }).OrderBy(config => config.AppearOrder).ToList();

    /// <summary>
    /// The first four arguments are all int, so the compiler won't notice if two are swapped; keep
    /// this call and the one below alike.
    /// </summary>
    public IReadOnlyList<SevenDaysProgressData> GetSevenDaysProgressDatas() => OptionalRows(SevenDaysProgressRawDatas)
        .Select(row => ToProgress(row.Event_ID, row.Level, row.Currency_ID, row.Quantity, At(row.Rewards), row.IsShown)).ToList();

    public IReadOnlyList<SevenDaysProgressData> GetSevenDaysBundleProgressDatas() => OptionalRows(SevenDaysBundleProgressRawDatas)
        .Select(row => ToProgress(row.Event_ID, row.Level, row.Currency_ID, row.Quantity, At(row.Rewards), row.IsShown)).ToList();

    public IReadOnlyList<SevenDayBundleData> GetSevenDayBundleDatas() => OptionalRows(Bundle7DaysRawDatas).Select(row => new SevenDayBundleData
    {
        EventId = row.Event_ID,
        BundleId = row.Bundle_ID,
        Day = row.Day,
    }).ToList();

    public IReadOnlyDictionary<int, MailConfigData> GetMailConfigDatas() => MapLast(OptionalRows(MailRawDatas), row => row.ID, row => new MailConfigData
    {
        Id = row.ID,
        TitleKey = row.TitleKey,
        ContentKey = row.ContentKey,
        Rewards = ToRewards(At(row.Rewards)),
        FromStart = row.FromStart,
        StartDay = row.StartDay,
        EndDay = row.EndDay,
    });

    public IReadOnlyList<PatrolData> GetPatrolDatas() => Rows(PatrolRawDatas).Select(row => new PatrolData
    {
        CampaignId = row.Campaign_ID,
        GoldPerTick = row.Gold_Per_Tick,
        RewardIds = ToIdsWithZeros(At(row.Reward_ID)),
    }).ToList();

    public IReadOnlyList<DialogueLocationData> GetDialogueLocationDatas() => OptionalRows(DialogueLocationRawDatas).Select(row => new DialogueLocationData
    {
        DialogueScriptName = row.DialogueID,
        LocationData = row.LocationData,
        Delay = row.Delay,
        UIPosition = row.UI_Position,
        Chances = ToFloat(At(row.Chances), 1),
    }).ToList();

    SevenDaysProgressData ToProgress(int eventId, int level, int currencyId, int quantity, string rewards, bool isShown)
    {
        var pieces = ToTexts(rewards).Select(piece => piece.Split('|')).ToList();
        // An entry needs at least an id and a value around the bar, and parts after the second are
        // ignored. Of "106|2", "107" and "109|1|5" the first gives 2 of 106, the second is dropped
        // and the third gives 1 of 109.
        var complete = pieces.Where(parts => parts.Length > 1).Select(parts => new RewardData { Id = ToInt(parts[0], 0), Value = ToInt(parts[1], 0) }).ToList();
        // Compares the pieces before and after the filter; in that example it tells that 1 of 3
        // entries is left out.
        TellLost(pieces.Count, complete.Count);
        return new() { EventId = eventId, Level = level, CurrencyId = currencyId, PointRequired = quantity, Rewards = complete, RewardShown = isShown };
    }
}
