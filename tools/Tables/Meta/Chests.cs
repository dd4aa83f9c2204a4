/*
 * Turns the list All into two tables: Gacha, with the prices, texts and times of each chest, and
 * GachaChest, with the items in it and their weights. The two are joined by the chest's ID and by
 * the numbers of the pity groups, 1 and 2, which come from the order of a chest's pities. Shelf
 * builds the four chests that hold a single part of the uniform and take weekly turns.
 */
using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>The chests of the shop. A rarity's weight is spread evenly over its items, so that the odds shown are true.</summary>
internal static class Chests
{
    public const int JumbleBox = 301;
    public const int CurioCabinet = 302;

    /// <summary>
    /// The highest rank in a chest, and so the number of weights that are read from each.
    /// </summary>
    const int EpicRank = 4;
    const int SpecialFamily = 3;

    // Monday, 6 January 2025, midnight: the first week of the hats.
    const long FirstWeek = 1736121600;
    /// <summary>
    /// In seconds, 604,800. Four shelves of a week each fill the 28 days of Loop_Days, so a fifth
    /// shelf would need 35.
    /// </summary>
    const long Week = 7 * 24 * 3600;

    /// <summary>
    /// Each set of weights adds up to 100, so they read as percentages. The last price is nine
    /// times the one before it, as in 80 and 720.
    /// </summary>
    static readonly Chest[] All =
    [
        new(JumbleBox, "Jumble Box", "Mostly Common uniform, and now and then a surprise.", [68, 26, 5.5, 0.5], Currency.SilverKey, 80, 720,
            new Pity("A Rare piece or better for sure, draws left: {[0]}", 30, (rank, _) => rank >= 3)) { FreeHours = 24, Adverts = 2 },
        new(CurioCabinet, "Curio Cabinet", "No Common pieces. Somebody has dusted them.", [0, 60, 34, 6], Currency.GoldKey, 240, 2160,
            new Pity("An Epic piece for sure, draws left: {[0]}", 10, (rank, family) => rank == EpicRank && family != SpecialFamily),
            new Pity("An Epic special piece for sure, draws left: {[0]}", 50, (rank, family) => rank == EpicRank && family == SpecialFamily)) { FreeHours = 72 },
        Shelf(1, "Hat Stand", "Only hats, and all of them have been somewhere."),
        Shelf(2, "Coat Rail", "Only coats. Please check the pockets for previous owners."),
        Shelf(3, "Tool Wall", "Only tools, each on its own painted outline."),
        Shelf(4, "Charm Dish", "Only charms. It is the dish by the door where keys go missing."),
    ];

    public static void AddTo(ContentFiles files)
    {
        // The first pity is read without a check, so a chest needs at least one, and there are
        // columns for two. Zeros and empty texts are left out of the file, which is why an
        // ordinary chest has no banner, start, end or loop there.
        files.Table("Gacha", All.Select(chest => new ExcelGachaData
        {
            Chest_ID = chest.Id,
            Chest_Type = chest.Part > 0 ? 1 : 0,
            Chest_Name = files.Say($"CHEST/Name_{chest.Id}", chest.Name),
            Chest_Description = files.Say($"CHEST/Desc_{chest.Id}", chest.Description),
            Pity_Description_1 = files.Say($"CHEST/Pity_{chest.Id}_1", chest.Pities[0].Text),
            Pity_Attempt_1 = chest.Pities[0].Draws,
            Pity_Eqm_GroupID_1 = 1,
            Pity_Description_2 = chest.Pities.Length < 2 ? "" : files.Say($"CHEST/Pity_{chest.Id}_2", chest.Pities[1].Text),
            Pity_Attempt_2 = chest.Pities.Length < 2 ? 0 : chest.Pities[1].Draws,
            Pity_Eqm_GroupID_2 = chest.Pities.Length < 2 ? 0 : 2,
            Free_Purchase_Cooldown = chest.FreeHours,
            Ads_Purchase_Per_Day = chest.Adverts,
            Key_Cost = $"{chest.Key}|1",
            Currency_Cost = $"{Currency.Gems}|{chest.One}",
            Currency_Cost_2 = $"{Currency.Gems}|{chest.Ten}",
            Banner = chest.Part > 0 ? $"Banner_{chest.Name.Replace(" ", "")}" : "",
            // The shelves take turns, a week each.
            StartTime = chest.Part > 0 ? FirstWeek + Week * (chest.Part - 1) : 0,
            EndTime = chest.Part > 0 ? FirstWeek + Week * chest.Part : 0,
            Loop_Days = chest.Part > 0 ? 28 : 0,
        }));

        // Ranks count from 1 and weights from 0, hence rank - 1. A rank of weight 0 gets no rows
        // at all, such as Common in the Curio Cabinet.
        files.Table("GachaChest", All.SelectMany(chest => Enumerable.Range(1, EpicRank).Where(rank => chest.Weights[rank - 1] > 0).SelectMany(rank =>
        {
            var parts = Uniform.Parts.Where(part => chest.Part == 0 || part.Number == chest.Part).ToArray();
            // All items of one rank in this chest, gathered before any row is made because their
            // number divides the rank's weight. With 20 items, a weight of 68 would give 3.4 to
            // each.
            var items = parts.SelectMany(part => part.Families.Select((_, index) => (Id: part.Id(index + 1, rank), Family: index + 1))).ToArray();
            // Group_ID is the first pity that covers the item, counted from 1. FindIndex returns
            // -1 when none does, which makes 0. An Epic piece of family 3 in the Curio Cabinet
            // fails the first test and passes the second, so it gets 2.
            return items.Select(item => new ExcelGachaChestData
            {
                Chest_ID = chest.Id,
                Item_ID = item.Id,
                Quantity = 1,
                Weight = (float)chest.Weights[rank - 1] / items.Length,
                Group_ID = 1 + Array.FindIndex(chest.Pities, pity => pity.Covers(rank, item.Family)),
            });
        })));
    }

    /// <summary>
    /// Parts 1 to 4 become IDs 303 to 306, right after the Curio Cabinet's 302.
    /// </summary>
    static Chest Shelf(int part, string name, string description) =>
        new(302 + part, name, description, [0, 50, 40, 10], Currency.GoldKey, 270, 2430,
            new Pity("An Epic piece for sure, draws left: {[0]}", 10, (rank, family) => rank == EpicRank && family != SpecialFamily),
            new Pity("An Epic special piece for sure, draws left: {[0]}", 40, (rank, family) => rank == EpicRank && family == SpecialFamily))
        { Part = part };

    /// <param name="Weights">For Common, Uncommon, Rare and Epic.</param>
    sealed record Chest(int Id, string Name, string Description, double[] Weights, int Key, int One, int Ten, params Pity[] Pities)
    {
        /// <summary>
        /// The number of the one part that the chest holds, or 0 for all parts. Anything above 0
        /// also makes it a shelf with a banner and a week of its own.
        /// </summary>
        public int Part { get; init; }
        public int FreeHours { get; init; }
        public int Adverts { get; init; }
    }

    /// <summary>
    /// Covers takes the rank and the family, both counted from 1. The {[0]} in Text is written out
    /// as it stands, since these strings are not interpolated.
    /// </summary>
    sealed record Pity(string Text, int Draws, Func<int, int, bool> Covers);
}
