namespace Game.EventDungeon;

/// <summary>The dungeon and the level that are being played. A daily event has neither.</summary>
static class EventDungeonRun
{
    public static EventDungeonUnlockViewState? Dungeon => Globals.IsEventDungeonCampaign ? Database.GetEventDungeonUnlockViewState(Globals.GetCurrentCampaign()!.Id) : null;
    public static EventDungeonViewState? Level => Dungeon?.GetLevel(Globals.EventDungeonLevel);
}
