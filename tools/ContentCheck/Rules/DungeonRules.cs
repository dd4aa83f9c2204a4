/*
 * Tests the event dungeons, their levels and the daily events against each other and against the
 * currencies, waves, reward packs and chapters that they name. Check runs three passes that share
 * only the loaded GameContent; none hands a result to the next. CheckLevels ends with the gold
 * cave, whose waves and reward packs have rules of their own, and IsRising reads the lists of
 * numbers there.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>The event dungeons, and the old menu of daily events beside them.</summary>
sealed class DungeonRules(GameContent game)
{
    const int GoldCave = 40101;
    /// <summary>
    /// MustHave reports each of these ids that has no row. An id that the game's code newly asks
    /// for has to be added here by hand.
    /// </summary>
    static readonly int[] AskedForByCode = [GoldCave, 40201, 40301, 40401, 40501, 40601];

    public void Check()
    {
        CheckDungeons();
        CheckLevels();
        CheckDailyEvents();
    }

    void CheckDungeons()
    {
        var dungeons = game.Dungeons;
        dungeons.MustHave("the game itself asks for it", AskedForByCode);
        dungeons.MustName(dungeon => dungeon.Display_Name, game.Titles);
        dungeons.MustName(dungeon => dungeon.Category_Name, game.Titles);
        dungeons.MustName(dungeon => dungeon.Reward_Description, game.Sentences);
        dungeons.MustName(dungeon => dungeon.Banner, game.Sprites);
        dungeons.MustName(dungeon => dungeon.FrameInfo, game.Sprites);
        dungeons.MustName(dungeon => dungeon.List_Item_Prefab, game.Templates);
        dungeons.MustName(dungeon => dungeon.Unlock_Campaign_ID, game.Chapters.Ids);
        dungeons.MustName(dungeon => dungeon.Ticket_ID, game.Currencies.Ids);
        dungeons.MustName(dungeon => Pairs.Ids(dungeon.Rebuy_value), game.Currencies.Ids);
        dungeons.Must(dungeon => dungeon.Dungeon_Type, dungeon => dungeon.Dungeon_Type == (dungeon.Dungeon_ID == GoldCave ? 1 : 2), $"must be 1 for {GoldCave}, where only gold counts, and 2 for all others");
        dungeons.Must(dungeon => dungeon.Rebuy_value, dungeon => dungeon.Rebuy_value != "", "must hold a price, as in \"103|50;103|100\": the last one holds for all further tickets");
        // Dungeons may share a ticket, so the sum runs over all rows with the same Ticket_ID. Two
        // dungeons with 1 and 2 free tickets need a currency whose Default is 3, and changing only
        // one of the three numbers breaks the rule for both dungeons.
        dungeons.Must(dungeon => dungeon.Daily_Free_Ticket, dungeon => game.Currencies.Any(ticket => ticket.Id == dungeon.Ticket_ID && ticket.Default == dungeons.Where(other => other.Ticket_ID == ticket.Id).Sum(other => other.Daily_Free_Ticket)),
            "must equal the Default of its ticket in CurrencyConfig, together with those that share it: a dungeon that opens today gets its first free tickets from there");
        dungeons.Must(dungeon => dungeon.Category, dungeon => dungeon.Category is "Elemental Trial" or "Dungeon Challenge", "must be \"Elemental Trial\" or \"Dungeon Challenge\": the screen has these two tabs");
    }

    void CheckLevels()
    {
        var levels = game.DungeonLevels;
        levels.MustCountUp(level => level.Dungeon_Level, level => level.Dungeon_ID);
        levels.MustName(level => level.Dungeon_ID, game.Dungeons.Ids);
        // The type is written in both tables, so a change in one must be repeated in the other. A
        // level with an unknown Dungeon_ID fails here as well as in the rule above.
        levels.Must(level => level.Dungeon_Type, level => game.Dungeons.Any(dungeon => dungeon.Dungeon_ID == level.Dungeon_ID && dungeon.Dungeon_Type == level.Dungeon_Type), "must be that of the dungeon in DungeonUnlockConfig");
        levels.MustName(level => level.Unlock_Chapter_ID, game.Chapters.Ids);
        levels.MustName(level => level.Dungeon_Level_ID, game.Waves.Ids);
        levels.MustName(level => level.Reward_ID, game.RewardPacks.Ids);
        levels.MustName(level => level.First_Loot_Reward.Split(';'), game.RewardPacks.Ids);
        levels.MustName(level => level.Display_Name, game.Titles);
        levels.MustName(level => level.Buff_Description, game.Sentences);
        levels.MustName(level => level.Bag_ID, game.Templates);
        // One cell stands for two pictures: "cave" needs both "field-cave" and "strip-cave".
        levels.MustName(level => new[] { "field-", "strip-" }.Select(view => view + level.InGameBackground), game.Lands);
        levels.MustDiffer(level => level.Dungeon_Level_ID, "each level has waves of its own");
        // Chapters find their waves by Level_ID in the same table, so an id used by both would
        // give the dungeon the waves of a chapter.
        levels.Must(level => level.Dungeon_Level_ID, level => !game.Chapters.Any(chapter => chapter.Level_ID == level.Dungeon_Level_ID), "must be no Level_ID of a chapter");
        // Rows of other packs pass at the first comparison, so only rows with this Reward_ID
        // count, and every one of them must be unconditional. An id without any row passes here
        // and is left to the MustName rule for Reward_ID.
        levels.Must(level => level.Reward_ID, level => game.RewardPacks.All(pack => pack.ID != level.Reward_ID || pack is { Chances: "" or "1", ReceivedNumber: "" or "-1" }),
            "must be a pack that is given whole and always (no Chances, no ReceivedNumber): a victory gives all of it, and a sweep would not");

        // Gold caves pay by the HP that is taken from a monster, from few per cent up to nearly all.
        var cave = levels.Where(level => level.Dungeon_ID == GoldCave);
        // Leads from the cave's levels to their waves by Dungeon_Level_ID. Waves of other dungeons
        // and of chapters are not held to the next two rules.
        var waves = game.Waves.Where(wave => cave.Any(level => level.Dungeon_Level_ID == wave.ID));
        waves.Must(wave => wave.Hp_Reward_Milestone, wave => IsRising(wave.Hp_Reward_Milestone, below: 100), "must hold rising percentages below 100, as in \"10,25,40,60,80,98\"");
        // IsRising accepts a single number, so the comma is asked for separately. No real upper
        // limit is meant here: float.MaxValue only fills the parameter and leaves the order as the
        // test.
        waves.Must(wave => wave.Random_GoldDrop, wave => wave.Random_GoldDrop.Contains(',') && IsRising(wave.Random_GoldDrop, below: float.MaxValue), "must hold the least amount of gold and the one that is just too much, as in \"4,7\"");
        // The pack must have exactly one entry. Gold beside a second currency fails, and so does
        // gold listed twice.
        cave.Must(level => level.Reward_ID, level => game.RewardPacks.Any(pack => pack.ID == level.Reward_ID && Pairs.Ids(pack.Reward).SequenceEqual([ResourceId.Gold])), "must be a pack that holds only gold (101)");
    }

    void CheckDailyEvents()
    {
        game.DailyEvents.MustName(item => item.Event_Name, game.Titles);
        game.DailyEvents.MustName(item => item.Unlock_Description, game.Sentences);
        game.DailyEvents.MustName(item => item.Reward_Description, game.Sentences);
        game.DailyEvents.MustName(item => item.Icon, game.Sprites);
        game.DailyEvents.MustName(item => item.Reward_Icon, game.Sprites);
        game.DailyEvents.MustName(item => item.Unlock_Chapter_ID, game.Chapters.Ids);
        game.DailyEvents.Must(item => item.Progress_ID, item => game.Currencies.Any(currency => currency.Id == item.Progress_ID && currency.Default == 1), "must be a currency with Default 1: it counts the open levels");
        game.DailyEventTickets.MustName(ticket => ticket.Event_ID, game.DailyEvents.Ids);
        game.DailyEventTickets.MustName(ticket => ticket.Ticket_ID, game.Currencies.Ids);
        game.DailyEventTickets.MustName(ticket => Pairs.Ids(ticket.Rebuy_Cost), game.Currencies.Ids);
        game.DailyEventLevels.MustName(level => level.ID, game.DailyEvents.Ids);
        game.DailyEventLevels.MustCountUp(level => level.Dungeon_Level, level => level.ID);
        game.DailyEventLevels.MustName(level => level.Level_ID, game.Waves.Ids);
        game.DailyEventLevels.MustName(level => level.Reward_ID, game.RewardPacks.Ids);
        // Buffs are optional for heroes and monsters alike, but one that is named must be a skill.
        game.DailyEventLevels.MayName(level => level.Hero_Buff_ID, game.Skills.Ids);
        game.DailyEventLevels.MayName(level => level.Monster_Buff_ID, game.Skills.Ids);
    }

    /// <summary>
    /// The numbers must rise strictly, so the last is the largest and the only one held against the
    /// bound. "10,25,40" below 100 passes: 10 &lt; 25, 25 &lt; 40 and 40 &lt; 100. "10,10" fails by
    /// the order and "10,100" by the bound, which is itself excluded. The length comes first
    /// because values[^1] would throw on an empty list.
    /// </summary>
    static bool IsRising(string numbers, float below)
    {
        var values = CellFormats.ToCommaFloats(numbers);
        return values.Length > 0 && values[^1] < below && values.Zip(values.Skip(1)).All(pair => pair.First < pair.Second);
    }
}
