namespace Game.EventDungeon;

/// <summary>An event dungeon.</summary>
public class EventDungeonUnlockViewState(ExcelEventDungeonUnlockData item)
{
    public readonly ExcelEventDungeonUnlockData item = item;
}
