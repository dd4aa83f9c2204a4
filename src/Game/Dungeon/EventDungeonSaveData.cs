/*
 * Keeps the player's progress in opened dungeons and the date of the last check-in, from which a
 * new day is told.
 */
namespace Game.EventDungeon;

public class EventDungeonSaveData
{
    public DateTime? lastEventDungeonCheckingDate;

    public ShopRefreshTime ED_RefreshTime { get; set; } = new(RefreshType.Daily);
    /// <summary>Of the dungeons that the player has opened.</summary>
    public List<EventDungeonProgressData> EventDungeonProgress { get; set; } = [];

    /// <summary>Null for a dungeon that was never opened.</summary>
    public EventDungeonProgressData? GetEventDungeonProgress(int dungeonEventID) => EventDungeonProgress.Find(progress => progress.eventDungeonID == dungeonEventID);
    public bool AnyEventDungeonProgressData() => EventDungeonProgress.Count > 0;
    public void ClearAllProgress() => EventDungeonProgress.Clear();

    public void EventDungeonCheckIn(out bool isNewDay)
    {
        var now = NetworkTime.TimeNow;
        // A first check-in counts as a new day. What is stored is Today, not the current time:
        // after a check-in on Monday at 15:00, a full day has passed by Tuesday 0:00, not 15:00.
        isNewDay = lastEventDungeonCheckingDate is not { } last || now - last >= TimeSpan.FromDays(1);
        lastEventDungeonCheckingDate = NetworkTime.Today;
    }
}
