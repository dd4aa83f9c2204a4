/*
 * Keeps the badge on the home's button in step with the dungeons. It counts again when enabled,
 * when tickets change and when a time update brings a refresh that is due.
 */
namespace Game.EventDungeon;

/// <summary>On the home's button: says what can be played or bought, and brings the tickets of a new day.</summary>
public sealed class EventDungeonHandler : Component
{
    public required Badge notification { get; init; }

    public void RefreshData()
    {
        // Comes before the count, so that the badge shows the renewed tickets.
        Globals.PlayerInfo.CheckAndRefreshEventDungeonData();
        DungeonCall.Show(notification, [.. Database.GetEventDungeonUnlockViewStates()]);
    }

    protected override void OnCreate()
    {
        NetworkTime.onTimeUpdated += OnTimeUpdated;
        EventDungeonUnlockViewState.onTicketsChanged += OnTicketChanged;
    }

    protected override void OnEnable() => RefreshData();

    protected override void OnDestroy()
    {
        // Both events are static and would keep calling a destroyed handler.
        NetworkTime.onTimeUpdated -= OnTimeUpdated;
        EventDungeonUnlockViewState.onTicketsChanged -= OnTicketChanged;
    }

    void OnTicketChanged(EventDungeonUnlockViewState dungeon) => RefreshData();

    void OnTimeUpdated()
    {
        if (!Globals.PlayerInfo.ShouldRefreshEventDungeonData()) return;
        // Renews the data first; the list and the info that are told next then read the new
        // values.
        RefreshData();
        PageEventDungeonListItem.TriggerRefreshAllItems();
        ModalEventDungeonInfo.TriggerRefresh();
    }
}
