using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>The plain list of daily events: one pile of letters, read from the top, with the tower's tickets and waves.</summary>
internal static class DailyEvents
{
    /// <summary>A currency that remembers the event's level.</summary>
    public const int Progress = 821;

    const int Pile = 1;
    const int Tower = 40201;

    public static void AddTo(ContentFiles files)
    {
        files.Table("EventUnlock", new[]
        {
            new ExcelEventUnlockData
            {
                ID = Pile,
                Event_Name = files.Say("DUNGEON/Name_Pile", "The Pile on the Doormat"),
                Event_Type = "Dungeon",
                Unlock_Chapter_ID = 4,
                Unlock_Description = files.Say("DUNGEON/Unlock_Pile", "Win chapter 3 to open the door."),
                Icon = Dungeons.Picture("Tower"),
                Reward_Description = "DUNGEON/Reward_40201",
                Reward_Icon = files.Icon("love-letter"),
                Progress_ID = Progress,
            },
        });
        files.Table("EventTicket", new[] { new ExcelEventTicketData { Event_ID = Pile, Ticket_ID = Currency.TowerTicket, Rebuy_Limit = 3, Rebuy_Cost = $"{Currency.Gems}|50" } });
        files.Table("EventDungeon", Enumerable.Range(1, Dungeons.Levels).Select(level => new ExcelEventDungeonConfig
        {
            ID = Pile,
            Dungeon_Level = level,
            Level_ID = 100 * Tower + level,
            Reward_ID = PackId.DungeonLevel(Tower, level),
        }));
    }
}
