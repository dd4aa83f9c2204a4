namespace Game.EventDungeon;

/// <summary>An event dungeon.</summary>
public class EventDungeonUnlockViewState(ExcelEventDungeonUnlockData item)
{
    public readonly ExcelEventDungeonUnlockData item = item;

    public bool IsUnlocked() => Globals.PlayerInfo.IsCampaignCompleted(item.Unlock_Campaign_ID);

    /// <summary>The easiest first.</summary>
    public IEnumerable<EventDungeonViewState> GetLevels() => Database.GetEventDungeonViewStates(item.Dungeon_ID);
}
