using Game;
using Game.Data;
using Mislaid.Tables.Combat;

namespace Mislaid.Tables.Meta;

/// <summary>
/// The plain lists of daily events, played from the first level to the last: one pile of letters with the tower's waves, and
/// one challenge that takes its levels from the four trials in turn. Both use the tickets of those places.
/// </summary>
internal static class DailyEvents
{
    /// <summary>Currencies that remember the events' levels.</summary>
    public const int PileProgress = 821, KitchenProgress = 822;

    const int Pile = 1, Kitchen = 2;
    const int Tower = 40201;
    const int Breakfast = 600801, NoBreakfast = 600802;

    static readonly int[] Trials = [40301, 40401, 40501, 40601];

    /// <summary>What the challenge gives to the hero, and to those who wait there.</summary>
    public static IEnumerable<ExcelSkillData> Skills => [Boost(Breakfast, "player", isLasting: false), Boost(NoBreakfast, "self", isLasting: true)];

    public static void AddTo(ContentFiles files, RewardPacks packs)
    {
        files.Promise(DescriptionOf(Breakfast), "You have had breakfast: +30% attack.", [.. Skills]);
        files.Promise(DescriptionOf(NoBreakfast), "The Keepers haven't: they hit 30% harder.", [.. Skills]);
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
                Reward_Description = files.Say("DUNGEON/Reward_Pile", "Keepsakes, some gold and a Silver Key."),
                Reward_Icon = files.Icon("love-letter"),
                Progress_ID = PileProgress,
            },
            new ExcelEventUnlockData
            {
                ID = Kitchen,
                Event_Name = files.Say("DUNGEON/Name_Kitchen", "The Whole Kitchen"),
                Event_Type = "Challenge",
                Unlock_Chapter_ID = 6,
                Unlock_Description = files.Say("DUNGEON/Unlock_Kitchen", "Win chapter 5, then everybody is in."),
                Icon = Dungeons.Picture("Oven"),
                Reward_Description = files.Say("DUNGEON/Reward_Kitchen", "Materials and gear cards, another element each time."),
                Reward_Icon = files.Icon("fire"),
                Progress_ID = KitchenProgress,
            },
        });
        files.Table("EventTicket", new[] { Ticket(Pile, Currency.TowerTicket), Ticket(Kitchen, Currency.TrialTicket) });
        files.Table("EventDungeon", [
            // One keepsake more, where the tower has cards to choose: the ticket is worth as much in either place.
            .. Levels(Pile, static _ => Tower, level => packs.Add(PackId.PileLevel(level), Dungeons.Letters(level, 2 + level / 5))),
            .. Levels(Kitchen, TrialOf, static level => PackId.DungeonLevel(TrialOf(level), level), Breakfast, NoBreakfast),
        ]);
    }

    static int TrialOf(int level) => Trials[(level - 1) % Trials.Length];

    static ExcelEventTicketData Ticket(int id, int ticket) => new() { Event_ID = id, Ticket_ID = ticket, Rebuy_Limit = 3, Rebuy_Cost = $"{Currency.Gems}|50" };

    static IEnumerable<ExcelEventDungeonConfig> Levels(int id, Func<int, int> placeOf, Func<int, int> pay, int heroBuff = 0, int monsterBuff = 0) => Enumerable.Range(1, Dungeons.Levels).Select(level => new ExcelEventDungeonConfig
    {
        ID = id,
        Dungeon_Level = level,
        Level_ID = 100 * placeOf(level) + level,
        Reward_ID = pay(level),
        Hero_Buff_ID = heroBuff,
        Monster_Buff_ID = monsterBuff,
    });

    static ExcelSkillData Boost(int id, string target, bool isLasting) => new()
    {
        ID = id,
        Description = DescriptionOf(id),
        ManualCast = true,
        Target_type = target,
        PassiveOptions = "instant",
        EffectDatas = Effect.Buff(StatName.Attack, ModificationType.PercentAdd, 0.3, lasting: isLasting, tag: "buff"),
    };

    static string DescriptionOf(int skill) => $"DUNGEON/Buff_{skill}";
}
