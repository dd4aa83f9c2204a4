/*
 * Builds the Currency table from one list, Rows, which mixes rows written out here with rows made
 * from the gear families and from the trials' materials. AddTo sorts the list, registers each
 * row's texts and icon with the files, and writes the columns. IconOf looks up the same list for
 * code that needs only the picture. Materials makes the three rows of one element. Rows is filled
 * once, when the class is first used, and only read after that.
 */
using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>All that is counted rather than worn.</summary>
internal static class Currencies
{
    /// <summary>
    /// The order here is free, since AddTo sorts by ID, but an ID may appear only once: text keys
    /// are built from it and IconOf expects a single match. The plain numbers 222 to 225 must agree
    /// with Currency.Keepsake, which gives 221 + hero for heroes 1 to 4. Gear cards take 600 +
    /// family, so family 16 is 616. Rows may share an icon, as Gold and Pocket Change do, but then
    /// need the same recipe, because ContentFiles throws when one sprite key gets two. The two
    /// progress currencies start at 1 because the levels of their events do.
    /// </summary>
    static readonly Row[] Rows =
    [
        new(Currency.Gold, "coin", "", "Common", "Gold", "Keepers drop it in a huff. Pays for nearly everything that has levels."),
        new(Currency.PocketChange, "coin", "", "Common", "Pocket Change", "Good for rerolls and cells during one run. It never survives the way home."),
        new(Currency.Gems, "gem-stone", "", "Epic", "Gems", "Nobody has ever asked for these back. Spend them on chests and comforts."),
        new(Currency.ToolPattern, "tool-pattern", "scroll", "Uncommon", "Tool Pattern", "Levels up your Tool. The measurements are in somebody else's feet."),
        new(Currency.CoatPattern, "coat-pattern", "scroll~60", "Uncommon", "Coat Pattern", "Levels up your Coat. Pockets are marked with a hopeful question mark."),
        new(Currency.HatPattern, "hat-pattern", "scroll~180", "Uncommon", "Hat Pattern", "Levels up your Hat. It assumes a head, and no more than one."),
        new(Currency.CharmPattern, "charm-pattern", "scroll~280", "Uncommon", "Charm Pattern", "Levels up your Charm. The small print is very small and quite charming."),
        new(Currency.SilverKey, "silver-key", "key~200", "Rare", "Silver Key", "Opens a Jumble Box. It fits most things if you believe in it."),
        new(Currency.GoldKey, "key", "", "Epic", "Gold Key", "Opens a Curio Cabinet or this week's special shelf."),
        new(Currency.Badge, "name-badge", "", "Uncommon", "Finder's Badge", "Levels up your heroes. The name has worn off, so it fits everybody."),
        new(222, "feather", "", "Rare", "Tansy's Feather", "Tansy ascends with these. She says it is for luck. It is for tickling."),
        new(223, "rock", "", "Rare", "Pebble's Second-Best Stone", "Pebble ascends with these. The best one stays in his armpit."),
        new(224, "chestnut", "", "Rare", "Chubb's Chestnut", "Chubb ascends with these. Please do not ask where he keeps them."),
        new(225, "teapot", "", "Rare", "Kettle's Spare Teapot", "Old Kettle ascends with these. The house has room for one more. Always."),
        new(Currency.Experience, "glowing-star", "", "Common", "Experience", "Raises your finder's level. It buys nothing, and you may be proud of it.", DisplayOwned: false),
        new(Currency.Energy, "sandwich", "", "Common", "Energy", "A run takes five. A new sandwich turns up every five minutes.", Limit: 30, Default: 30, AutoRefillTime: 5, RefillValue: 1),
        new(Currency.AdvertTicket, "admission-tickets", "", "Rare", "Advert Ticket", "Skips one advert and keeps its reward. The advert will get over it."),
        new(Currency.SofaTicket, "sofa-ticket", "coin+couch-and-lamp", "Rare", "Sofa Coin", "Lets you reach once behind the cushions. Two more turn up every day.", Default: 2),
        new(Currency.TowerTicket, "love-letter", "", "Rare", "Unread Letter", "Admits one to the Tower of Unread Post. A new one arrives every day.", Default: 1),
        new(Currency.TrialTicket, "ticket", "", "Rare", "Kitchen Pass", "Good for one elemental trial of your choice. Two more turn up every day.", Default: 2),
        .. Materials(Element.Fire, "the Oven", ("Ember", "fire"), ("Coal", "rock+fire"), ("Hearth", "fire~300")),
        .. Materials(Element.Ice, "the Freezer", ("Frost", "snowflake"), ("Icicle", "ice"), ("Glacier", "snow-capped-mountain")),
        .. Materials(Element.Plant, "the Salad", ("Sprout", "seedling"), ("Herb", "herb"), ("Grove", "deciduous-tree")),
        .. Materials(Element.Electric, "the Drawer", ("Spark", "sparkles"), ("Bolt", "high-voltage"), ("Storm", "cloud-with-lightning")),
        .. GearCards.Families.Select(family => new Row(Currency.GearCard(family.Number), $"card-{family.Icon}", $"{family.Icon}+label", "Rare", family.Card, $"Levels up {family.Covers}.")),
        new(Currency.EpicParcel, "package", "", "Epic", "Epic Parcel", "Tap it four times. It holds gear cards, and more of them if it likes you."),
        new(Currency.LegendParcel, "legend-parcel", "package~200", "Legendary", "Legend Parcel", "A larger parcel of gear cards. Something inside is humming."),
        new(Currency.MythicParcel, "mythic-parcel", "package~300", "Mystic", "Mythic Parcel", "The largest parcel of gear cards. The post office would rather not discuss it."),
        new(Currency.PassPoints, "postbox", "", "Uncommon", "Pass Points", "Fill the season's pass. You get some for every run that you win."),
        new(WeekEvents.FirstWeekToken, "ticket-office", "ticket~60", "Rare", "Office Stamp", "Fills the bar of your first week at the office."),
        new(WeekEvents.SofaWeekToken, "ticket-sofa-week", "ticket~180", "Rare", "Sofa Week Stamp", "Fills the bar of Sofa Week."),
        new(WeekEvents.LongWalksToken, "ticket-long-walks", "ticket~280", "Rare", "Walker's Stamp", "Fills the bar of Long Walks."),
        new(DailyEvents.PileProgress, "bookmark", "", "Common", "Place in the Pile", "Remembers how far you have read.", Default: 1, DisplayOwned: false),
        new(DailyEvents.KitchenProgress, "bookmark", "", "Common", "Place in the Kitchen", "Remembers how far you have tidied.", Default: 1, DisplayOwned: false),
    ];

    /// <summary>
    /// Sorting keeps the written table in order of ID wherever a row stands in the list.
    /// ContentFiles.Table runs through the rows at once, so the texts and icons are registered
    /// during this call. Json.Row drops zeros and false but not -1, so a currency without a limit
    /// still has Limit in its row, while one that starts at 0 has no Default.
    /// </summary>
    public static void AddTo(ContentFiles files) =>
        files.Table("Currency", Rows.OrderBy(row => row.Id).Select(row => new ExcelCurrencyData
        {
            Id = row.Id,
            NameKey = files.Say($"CURRENCY/Name_{row.Id}", row.Name),
            DescKey = files.Say($"CURRENCY/Desc_{row.Id}", row.Description),
            Icon = files.Icon(row.Icon, row.Recipe),
            Limit = row.Limit,
            Default = row.Default,
            AutoRefillTime = row.AutoRefillTime,
            RefillValue = row.RefillValue,
            Rarity = row.Rarity,
            DisplayOwned = row.DisplayOwned,
        }));

    /// <summary>The picture of a currency, for whatever hands it out.</summary>
    public static string IconOf(int currency)
    {
        // Single throws when the ID has no row or more than one, so a wrong number stops the run
        // here instead of leaving a reward without a picture.
        var row = Rows.Single(row => row.Id == currency);
        // Uses the same icon and recipe that AddTo passes to files.Icon. IconOf gets no
        // ContentFiles, so it registers nothing itself and relies on AddTo for that.
        return MetaFiles.PictureOf(row.Icon, row.Recipe);
    }

    /// <summary>
    /// Tiers must come from lowest to highest, because their order decides rarity, level and ID.
    /// Currency.Material gives 500 + 3 * element + tier, which leaves room for exactly three: a
    /// fourth tier would land on the first of the next element. An element numbered 1 would get
    /// 504, 505 and 506.
    /// </summary>
    static IEnumerable<Row> Materials(Element element, string trial, params (string Name, string Recipe)[] tiers)
    {
        (string Rarity, int Level)[] steps = [("Uncommon", 5), ("Rare", 9), ("Epic", 13)];
        return tiers.Zip(steps, (tier, step) => new Row(0, $"material-{tier.Name.ToLowerInvariant()}", tier.Recipe, step.Rarity, tier.Name,
                $"{element} gears need it from level {step.Level} on. You will find plenty in {trial}."))
            .Select((row, index) => row with { Id = Currency.Material(element, index + 1) });
    }

    /// <param name="Limit">Where the refill stops; -1 for no limit.</param>
    sealed record Row(int Id, string Icon, string Recipe, string Rarity, string Name, string Description,
        int Limit = -1, int Default = 0, int AutoRefillTime = 0, int RefillValue = 0, bool DisplayOwned = true);
}
