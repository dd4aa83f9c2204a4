namespace Game;

// Event dungeons: how far the player has come, their tickets, and what happens there.
public partial class PlayerInfo
{
    /// <summary>For the quests; a sweep counts as a victory.</summary>
    public void ReportDungeonResult(int dungeonId, int level, bool isWon) => TrackCampaignResult(dungeonId, level, isWon ? 1 : 0, mode: 1);

    /// <summary>The dungeon's record, made when there is none.</summary>
    public EventDungeonProgressData CreateNewEventDungeonProgressData(EventDungeonUnlockViewState config)
    {
        var id = config.item.Dungeon_ID;
        if (EventDungeonSaveData.GetEventDungeonProgress(id) is { } existing) return existing;
        var top = TopLevelOf(id);
        var progress = new EventDungeonProgressData { eventDungeonID = id, maxLevel = top, nextLevel = Math.Min(1, top) };
        EventDungeonSaveData.EventDungeonProgress.Add(progress);
        SaveEventDungeonProgress();
        return progress;
    }

    /// <summary>Records a cleared level. Playing an earlier one again takes nothing away.</summary>
    public void CompleteEventDungeonLevel(int eventDungeonId, int level)
    {
        if (EventDungeonSaveData.GetEventDungeonProgress(eventDungeonId) is not { } progress) return;
        if (level >= progress.unlockedLevel)
        {
            progress.unlockedLevel = level;
            var next = Database.GetEventDungeonViewStates(eventDungeonId).FirstOrDefault(next => next.item.Dungeon_Level > level);
            if (next is not null) progress.nextLevel = next.item.Dungeon_Level;
            progress.isCompleted = level == TopLevelOf(eventDungeonId);
        }
        TrackDungeonCleared(eventDungeonId, level);
        SaveEventDungeonProgress();
    }

    /// <summary>The level cleared last counts only when it is the top one.</summary>
    public bool IsEventDungeonLevelCompleted(int dungeonId, int dungeonLevel) =>
        EventDungeonSaveData.GetEventDungeonProgress(dungeonId) is { } progress
        && (dungeonLevel < progress.unlockedLevel || dungeonLevel == progress.unlockedLevel && progress.isCompleted);

    public bool IsEventDungeonUnlocked(int dungeonId) => Database.GetEventDungeonUnlockViewState(dungeonId)?.IsUnlocked() ?? false;

    public bool ShouldRefreshEventDungeonData() => EventDungeonSaveData.ED_RefreshTime.ShouldRefresh;

    /// <summary>Gives the tickets of a new day, once.</summary>
    public void CheckAndRefreshEventDungeonData()
    {
        if (!ShouldRefreshEventDungeonData()) return;
        RefreshEventTickets();
        EventDungeonSaveData.ED_RefreshTime.SaveLastRefreshTime();
        SaveResources();
        SaveEventDungeonProgress();
    }

    /// <summary>Fills up to the free tickets of a day. Dungeons may share one kind of ticket: first all give back, then all receive.</summary>
    public void RefreshEventTickets()
    {
        ClearAllEventDungeonTickets();
        GiveDailyFreeTicket();
    }

    public void ClearAllEventDungeonTickets()
    {
        foreach (var progress in EventDungeonSaveData.EventDungeonProgress)
            if (TryFindDungeon(progress, out var dungeon))
                GetResource(dungeon.Ticket_ID).Value = Math.Max(0, GetResource(dungeon.Ticket_ID).Value - dungeon.Daily_Free_Ticket);
    }

    public void GiveDailyFreeTicket()
    {
        foreach (var progress in EventDungeonSaveData.EventDungeonProgress)
        {
            if (!TryFindDungeon(progress, out var dungeon)) continue;
            progress.adsBuyTicketTimes = progress.buyTicketTimes = 0;
            GetResource(dungeon.Ticket_ID).Value += dungeon.Daily_Free_Ticket;
        }
    }

    static int TopLevelOf(int dungeonId) => Database.GetEventDungeonViewStates(dungeonId).LastOrDefault()?.item.Dungeon_Level ?? 0;

    static bool TryFindDungeon(EventDungeonProgressData progress, out ExcelEventDungeonUnlockData dungeon)
    {
        var found = Database.GetEventDungeonUnlockViewState(progress.eventDungeonID);
        if (found is null) Log.Error($"Couldn't find any data for event dungeon {progress.eventDungeonID}");
        dungeon = found?.item ?? default;
        return found is not null;
    }
}
