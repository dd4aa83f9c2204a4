namespace Game.EventDungeon;

/// <summary>One difficulty level of an event dungeon.</summary>
public class EventDungeonViewState(ExcelEventDungeonData item)
{
    public readonly ExcelEventDungeonData item = item;
}
