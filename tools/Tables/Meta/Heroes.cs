/*
 * Builds the hero tables from one small list: equipment rows by rank, perks as skills, level
 * costs, purchase prices, rank-ups and special levels. The rows refer to each other by computed
 * ids, so the id methods at the bottom tie the tables together. MetaContent joins the rows, skills
 * and levels with those of other subjects, and calls AddTo for the tables written here.
 */
using Game;
using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>Creatures that carry things about. The first one is every player's first hero.</summary>
internal static class Heroes
{
    /// <summary>
    /// Each level names the skill of the rank at the same position: level 25 gives the Epic perk
    /// again. More levels than perks would name skills that no hero has.
    /// </summary>
    static readonly int[] SpecialLevels = [10, 25, 40];

    static readonly (string Rarity, double Factor)[] Ranks = [("Rare", 1), ("Epic", 1.3), ("Legendary", 1.7), ("Mystic", 2.2)];

    // What each rank below the top needs to rise: keepsakes and gold.
    static readonly (int Keepsakes, int Gold)[] Steps = [(20, 10000), (50, 40000), (120, 150000)];

    /// <summary>
    /// A hero needs a perk for each rank, four in all, because Rows reads them by the rank's
    /// position and would throw on a shorter list.
    /// </summary>
    static readonly Hero[] All =
    [
        new(1, "Tansy", "tansy", [], Perk.Number("Pocket change per wave: +{0}", StatName.GoldGainPerWave, 1, 1, 2, 3)),
        new(2, "Pebble", "pebble", [Currency.Gems, 600], Perk.Percent("+{0}% stronger shields", StatName.ShieldingProficiency, 10, 15, 20, 30)),
        new(3, "Chubb", "chubb", [Currency.Gold, 25000, Currency.Gems, 300], Perk.Percent("+{0}% critical rate", StatName.CritRate, 3, 4, 5, 7)),
        new(4, "Old Kettle", "kettle", [Currency.Gems, 900],
        [
            new("-4% damage taken, -3% speed. He brought the house", new(StatName.Defense, 0.04), new(StatName.AttackSpeed, -0.03)),
            .. Perk.Percent("-{0}% damage taken", StatName.Defense, 5, 6, 8),
        ]),
    ];

    /// <summary>
    /// Ascend holds the row's own id, under which the Ascend table keeps the cost of leaving that
    /// rank. The top rank has no step and gets 0.
    /// </summary>
    public static IEnumerable<ExcelEquipmentData> Rows(ContentFiles files) => All.SelectMany(hero => Ranks.Select((rank, index) => new ExcelEquipmentData
    {
        Id = hero.Id(index + 1),
        GroupId = hero.Id(0),
        NameKey = files.Say($"EQUIPMENT/Name_{hero.Id(0)}", hero.Name),
        Icon = files.Card(hero.Icon),
        Type = "Character",
        Rarity = rank.Rarity,
        MaxLevel = 60,
        Passive = hero.Skill(index + 1),
        Upgrade = Levels(index + 1),
        Ascend = index < Steps.Length ? hero.Id(index + 1) : 0,
        Power = (float)rank.Factor,
        TrackingName = $"hero_{hero.Name}_{index + 1}".Replace(' ', '_').ToLowerInvariant(),
        AscendSkillDescription = files.Say($"EQUIPMENT/Perk_{hero.Id(index + 1)}", hero.Perks[index].Text),
    }));

    public static IEnumerable<ExcelSkillData> Skills => All.SelectMany(hero => hero.Perks.Select((perk, index) => perk.ToSkill(hero.Skill(index + 1))));

    /// <summary>
    /// Costs are the same in each rank; only the stats scale. Level 10 costs 150 + 10 * 240 = 2550
    /// gold and 4 badges. Level 1 adds no stats, and Mystic level 60 adds 0.6 * 59 * 2.2 = 77.88
    /// attack.
    /// </summary>
    public static IEnumerable<ExcelEquipmentUpgradeData> LevelRows => Ranks.SelectMany((rank, index) => Enumerable.Range(1, 60).Select(level => new ExcelEquipmentUpgradeData
    {
        ID = Levels(index + 1),
        Level = level,
        CUR = [Currency.Gold, Economy.ToTens(150 + level * (80 + 16d * level)), Currency.Badge, 1 + level / 3],
        STAT = [(int)StatName.Attack, (float)Math.Round(0.6 * (level - 1) * rank.Factor, 2), (int)StatName.MaxHealth, (float)Math.Round(30 * (level - 1) * rank.Factor, 1)],
    }));

    public static void AddTo(ContentFiles files)
    {
        // The hero without a price is left out before numbering, so Pebble gets ID 1, not 2.
        files.Table("EquipmentPrice", All.Where(hero => hero.Price.Length > 0).Select((hero, index) => new ExcelEquipmentPriceData { ID = index + 1, EQM_ID = hero.Id(1), CUR = hero.Price }));
        files.Table("Ascend", All.SelectMany(hero => Steps.Select((step, index) => new ExcelAscendData
        {
            ID = hero.Id(index + 1),
            Fragment_ID = Currency.Keepsake(hero.Number),
            Fragment_num = step.Keepsakes,
            Cost_ID_1 = Currency.Gold,
            Cost_num_1 = step.Gold,
        })));

        // At these levels a hero does once more what the first ranks taught.
        files.Table("CharacterSpecialUpgrade", All.SelectMany(hero => SpecialLevels.Select((level, index) => new ExcelCharacterSpecialUpgradeData
        {
            ID = 10 * hero.Number + index + 1,
            EQM_ID = hero.Id(1),
            Level_Unlock = level,
            Skill_ID = hero.Skill(index + 1),
        })));
    }

    static int Levels(int rank) => 5500 + rank;

    /// <param name="Price">What brings the hero into the office: currency, amount, and so on. The first hero is there already.</param>
    sealed record Hero(int Number, string Name, string Icon, int[] Price, Perk[] Perks)
    {
        /// <summary>
        /// Rank 0 gives the group id that a hero's ranks share: Pebble's group is 550200, and her
        /// Legendary row 550203.
        /// </summary>
        public int Id(int rank) => 550000 + 100 * Number + rank;

        public int Skill(int rank) => 705000 + 100 * Number + rank;
    }
}
