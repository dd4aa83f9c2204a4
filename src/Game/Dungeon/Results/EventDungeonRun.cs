namespace Game.EventDungeon;

/// <summary>The dungeon and the level that are being played. A daily event has neither.</summary>
static class EventDungeonRun
{
    public static EventDungeonUnlockViewState? Dungeon => Globals.IsEventDungeonCampaign ? Database.GetEventDungeonUnlockViewState(Globals.GetCurrentCampaign()!.Id) : null;
    public static EventDungeonViewState? Level => Dungeon?.GetLevel(Globals.EventDungeonLevel);

    /// <summary>Given up, it costs as much as lost.</summary>
    public static void Leave()
    {
        DailyEvent.Played?.End(isWon: false);
        if (Dungeon is not { } dungeon) return;
        PostHomeOpenScreens.SetReopenEventDungeon(dungeon.item.Dungeon_ID);
        dungeon.ReduceTicket();
    }
}
