using Game.Data;
using static Mislaid.Tables.Meta.MetaFiles;

namespace Mislaid.Tables.Meta;

/// <summary>The six places behind, under and inside other things. Twenty levels each; what a level's waves are like stands with the waves.</summary>
internal static class Dungeons
{
    public const int Levels = 20;

    static readonly Dungeon[] All =
    [
        new(40101, "The Back of the Sofa", 3, Currency.SofaTicket, 2, "Sofa", "Sofa",
            "Only coins count here. Every hit shakes them loose.", "Gold, and plenty of it."),
        new(40201, "The Tower of Unread Post", 3, Currency.TowerTicket, 1, "Tower", "Tower",
            "The bag is two towers, each one cell wide, with a pocket. One more trait every wave.", "Gear cards of your choice, keepsakes and a Silver Key."),
        // The trials share their tickets: all together bring two a day.
        new(40301, "The Oven, Still On", 4, Currency.TrialTicket, 1, "Drawer", "Oven",
            "Fire Keepers only. Ice gears hit 30% harder.", "Fire materials, and cards of fire gears.", Element.Fire),
        new(40401, "The Freezer That Won't Shut", 4, Currency.TrialTicket, 1, "Drawer", "Freezer",
            "Ice Keepers only, and a slow start. Electric gears hit 30% harder.", "Ice materials, and cards of ice gears.", Element.Ice),
        new(40501, "The Salad Nobody Finished", 5, Currency.TrialTicket, 0, "Drawer", "Salad",
            "Plant Keepers only, and they grow back. Fire gears hit 30% harder.", "Plant materials, and cards of plant gears.", Element.Plant),
        new(40601, "The Drawer of Old Cables", 5, Currency.TrialTicket, 0, "Drawer", "Cables",
            "Electric Keepers only, each with a shield. Plant gears hit 30% harder.", "Electric materials, and cards of electric gears.", Element.Electric),
    ];

    public static void AddTo(ContentFiles files, RewardPacks packs)
    {
        files.Table("DungeonUnlock", All.Select((dungeon, index) => new ExcelEventDungeonUnlockData
        {
            Dungeon_ID = dungeon.Id,
            Dungeon_Type = dungeon.Id == 40101 ? 1 : 2,
            Display_Name = files.Say($"DUNGEON/Name_{dungeon.Id}", dungeon.Name),
            Unlock_Campaign_ID = dungeon.After,
            Banner = Picture(dungeon.Place),
            FrameInfo = $"{Picture(dungeon.Place)}-inside",
            Ticket_ID = dungeon.Ticket,
            Daily_Free_Ticket = dungeon.DailyTickets,
            Rebuy_Ads = 1,
            Rebuy_Currency = 3,
            Rebuy_value = Pairs((Currency.Gems, 50), (Currency.Gems, 100), (Currency.Gems, 150)),
            Reward_Description = files.Say($"DUNGEON/Reward_{dungeon.Id}", dungeon.Pays),
            Display_Order = index + 1,
            Can_Sweep = true,
            List_Item_Prefab = dungeon.Element == null ? "DungeonItem_Challenge" : "DungeonItem_Trial",
            Category = dungeon.Element == null ? "Dungeon Challenge" : "Elemental Trial",
            Category_Name = dungeon.Element == null ? files.Say("DUNGEON/Category_Challenge", "Odd Places") : files.Say("DUNGEON/Category_Trial", "Elemental Trials"),
        }));

        files.Table("Dungeon", All.SelectMany(dungeon => Enumerable.Range(1, Levels).Select(level => new ExcelEventDungeonData
        {
            Dungeon_ID = dungeon.Id,
            Dungeon_Type = dungeon.Id == 40101 ? 1 : 2,
            // A level opens when the chapter before its equal in strength is won.
            Unlock_Chapter_ID = Math.Max(dungeon.After, 2 + level / 2),
            Display_Name = $"DUNGEON/Name_{dungeon.Id}",
            Dungeon_Level = level,
            Dungeon_Level_ID = 100 * dungeon.Id + level,
            Reward_ID = packs.Add(PackId.DungeonLevel(dungeon.Id, level), Pay(dungeon, level)),
            Buff_Description = files.Say($"DUNGEON/Twist_{dungeon.Id}", dungeon.Twist),
            Bag_ID = dungeon.Bag,
            InGameBackground = dungeon.Place.ToLowerInvariant(),
            First_Loot_Reward = $"{packs.Add(PackId.DungeonFirstClear(dungeon.Id, level), FirstClear(dungeon, level))}",
        })));
    }

    /// <summary>The chapter that must be won.</summary>
    public static int OpensAfter(int dungeon) => All.First(one => one.Id == dungeon).After;

    public static string Picture(string place) => $"dungeon-{place.ToLowerInvariant()}";

    /// <summary>The chapter that a level is as hard as.</summary>
    static int Equal(int level) => 3 + level / 2;

    static (int, int)[] Pay(Dungeon dungeon, int level) => dungeon switch
    {
        { Id: 40101 } => [(Currency.Gold, Economy.Gold(Equal(level), 70))],
        // The cards of the player's choice come with the last wave.
        { Id: 40201 } => Letters(level, 1 + level / 5),
        _ => [.. Materials(dungeon.Element!.Value, level), .. Cards(dungeon.Element!.Value, level)],
    };

    /// <summary>The level decides whose keepsakes lie among them.</summary>
    public static (int, int)[] Letters(int level, int keepsakes) =>
        [(Currency.SilverKey, 1), (Currency.Gold, Economy.Gold(Equal(level), 20)), (Currency.Keepsake(1 + (level - 1) % 4), keepsakes)];

    static (int, int)[] FirstClear(Dungeon dungeon, int level) => dungeon switch
    {
        { Id: 40101 } => [(Currency.Gold, Economy.Gold(Equal(level), 50))],
        { Id: 40201 } => level % 2 == 0 ? [(Currency.Gems, 20), (Currency.GoldKey, 1)] : [(Currency.Gems, 20)],
        _ => [(Currency.Gems, 10)],
    };

    /// <summary>Higher levels give better ones, and some of the plainer ones besides: there is always a gear that still wants those.</summary>
    static (int, int)[] Materials(Element element, int level) => level switch
    {
        <= 6 => [(Currency.Material(element, 1), 4 + level)],
        <= 13 => [(Currency.Material(element, 2), level - 3), (Currency.Material(element, 1), 6)],
        _ => [(Currency.Material(element, 3), level - 12), (Currency.Material(element, 2), 6), (Currency.Material(element, 1), 6)],
    };

    /// <summary>Shared out among the element's families that the player has met, the odd ones to the first.</summary>
    static IEnumerable<(int, int)> Cards(Element element, int level)
    {
        var total = 8 + level;
        var families = GearCards.OpenIn(Equal(level)).Where(family => family.Element == element).ToArray();
        return families.Select((family, index) => (Currency.GearCard(family.Number), total / families.Length + (index < total % families.Length ? 1 : 0)));
    }

    /// <param name="After">The chapter that must be won.</param>
    /// <param name="Element">Of the four trials.</param>
    sealed record Dungeon(int Id, string Name, int After, int Ticket, int DailyTickets, string Bag, string Place, string Twist, string Pays, Element? Element = null);
}
