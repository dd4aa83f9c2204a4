/*
 * Builds the season pass as three tables: the passes, their levels with rewards, and the errands
 * that earn points. AddTo writes them in one go. On the way it adds packs and quests to the two
 * collectors it is given and puts the ids they return into the level and quest rows; the
 * collectors write their own tables later through their own AddTo. Texts, products, luxury track
 * and keepsakes follow from the season's number by remainders, so nothing is carried from one
 * season to the next.
 */
using Game.Data;
using Game.QuestSystem;

namespace Mislaid.Tables.Meta;

/// <summary>
/// Seasons of 28 days, which start one after the other from chapter 5 on, and come back every year. They take turns with two
/// sets of products; every third one has no luxury track.
/// </summary>
internal static class SeasonPass
{
    const int Years = 3;
    const int Levels = 30;
    const int ExtraLevels = 10;
    /// <summary>
    /// Stands in a reward column where a track gives nothing.
    /// </summary>
    const int None = -1;

    /// <summary>
    /// The place of an entry makes its text key, and the length of the list makes the cycle. Twelve
    /// divides by 2, 3 and 4, so seasons 1, 13 and 25 share a title and also the shop products, the
    /// luxury track and the keepsake. Thirteen entries would break that match.
    /// </summary>
    static readonly (string Name, string Description)[] Seasons =
    [
        ("Spring Cleaning", "Everything comes out from under the bed. Some of it waves."),
        ("Wet Umbrellas", "The stand by the door is full. So is the floor."),
        ("Summer Holidays", "Half the luggage went somewhere nice. The other half came here."),
        ("Back to School", "Forty left-hand mittens and one very good pencil."),
        ("Windy Washing Lines", "Pegs are only a suggestion."),
        ("Lost in the Post", "Addressed to you, more or less."),
        ("Candles and Crumbs", "Someone had a birthday. Someone forgot the cake."),
        ("The Great Stocktaking", "We counted everything. We lost count."),
        ("Moving House", "The box says \"kitchen\". It is not kitchen."),
        ("Long Evenings", "Good weather for looking behind things."),
        ("Borrowed Books", "Overdue since before the library."),
        ("One More Drawer", "It only opens if you lift it a little."),
    ];

    // Their numbers stand in saves: new ones come last.
    static readonly Errand[] Errands =
    [
        new(QuestDefines.KillMonsterByIdCount, "", 1000, 100, "Send 1,000 Keepers home"),
        new(QuestDefines.KillMonsterByIdCount, "", 5000, 200, "Send 5,000 Keepers home"),
        new(QuestDefines.KillMonsterByClassCount, "7", 20, 150, "Win an argument with 20 elites"),
        new(QuestDefines.KillMonsterByClassCount, "8", 15, 150, "Send 15 bosses home"),
        new(QuestDefines.UseResource, $"{Currency.Energy}", 200, 100, "Use 200 energy"),
        new(QuestDefines.UseResource, $"{Currency.Energy}", 500, 200, "Use 500 energy"),
        new(QuestDefines.UseResource, $"{Currency.Gold}", 100000, 150, "Spend 100,000 gold"),
        new(QuestDefines.UseResource, $"{Currency.Gems}", 500, 150, "Spend 500 gems"),
        new(QuestDefines.GachaDrawCount, "", 20, 150, "Open 20 chests"),
        // Levels get dearer and dearer.
        new(QuestDefines.UpgradeEquipmentCount, "", 40, 150, "Level up your uniform 40 times") { Last = 2 },
        new(QuestDefines.FuseEquipmentCount, "", 8, 150, "Fuse uniform 8 times"),
        // Later there are hardly five left.
        new(QuestDefines.UpgradeTalent, "", 5, 150, "Learn 5 talents") { Last = 1 },
        new(QuestDefines.CampaignResult, "-1;-1;1;1", 40, 150, "Clear 40 dungeons") { First = 2 },
        new(QuestDefines.UpgradeEquipmentCount, "", 5, 150, "Level up your uniform 5 times") { First = 3 },
    ];

    public static int Count => Years * Seasons.Length;

    /// <summary>
    /// Run it once for a pair of collectors: the ids of packs and quests are fixed, and adding one
    /// of them twice throws.
    /// </summary>
    public static void AddTo(ContentFiles files, RewardPacks packs, Quests quests)
    {
        var seasons = Enumerable.Range(1, Count).ToArray();
        // Odd seasons sell shop rows 1801 and 1802, even ones 1803 and 1804. A season without a
        // luxury track needs the flag off, product 0 and no luxury rewards, so all three places
        // ask HasLuxury.
        files.Table("BattlePass", seasons.Select(season => new BattlePassBundleData
        {
            Is_Luxury = HasLuxury(season),
            Pass_ID = season,
            Unlock_Banner = true,
            Banner = "Page_BattlePassBanner",
            Pass_Name = files.Say($"SEASON/Name_{OfYear(season)}", Seasons[OfYear(season) - 1].Name),
            Description = files.Say($"SEASON/Desc_{OfYear(season)}", Seasons[OfYear(season) - 1].Description),
            Buy_Shop_ID = 1801 + 2 * ((season - 1) % 2),
            Luxury_Buy_Shop_ID = HasLuxury(season) ? 1802 + 2 * ((season - 1) % 2) : 0,
            Extra_Reward_Description = files.Say("SEASON/Extra", "With Premium or better, spare points go into this box. Every 150 it opens."),
            Extra_Reward_Max_Description = files.Say("SEASON/Extra_Maxed", "That was the last box. You may sit on it."),
            Chapter_Unlock = 5,
            Duration = 28,
            TrackingName = $"season_{season}",
            End_Mail_ID = Mails.EndOfSeason(season),
        }));

        var free = Enumerable.Range(1, Levels).Select(level => packs.Add(951000 + level, Gift(level))).ToArray();
        var premium = Enumerable.Range(1, Levels).Select(level => packs.Add(952000 + level, Twice(Gift(level)))).ToArray();
        // One pack for each of four heroes: two gold keys, which is the gift of level 10 doubled,
        // and five keepsakes. It takes the place of the premium pack on levels 10, 20 and 30.
        int[] keepsakes = [.. Enumerable.Range(1, 4).Select(hero => packs.Add(953000 + hero, [.. Twice(Gift(10)), (Currency.Keepsake(hero), 5)]))];
        var luxury = packs.Add(954001, (Currency.Gems, 10));
        var luxuryFifth = packs.Add(954002, (Currency.EpicParcel, 1));
        // A full box gives one of these, each as likely as the others.
        var box = packs.Add(955001, (Currency.Gems, 15), (Currency.Gems, 20), (Currency.Gems, 25), (Currency.GoldKey, 1), (Currency.EpicParcel, 1));

        // A pass has 30 levels of 100 points, then ten boxes of 150. The boxes count from 1 again,
        // so a level number is unique only together with Is_Extra. The keepsake's hero changes
        // with the season, and season 5 is back at the first.
        files.Table("BattlePassLevel", seasons.SelectMany(season =>
            Enumerable.Range(1, Levels).Select(level => new BattlePassLevelData
            {
                Pass_ID = season,
                Pass_Level = level,
                BP_Count = 100,
                Is_Extra = false,
                Level_Price = $"{Currency.Gems}|50",
                Free_Reward_ID = free[level - 1],
                Premium_Reward_ID = level % 10 == 0 ? keepsakes[(season - 1) % keepsakes.Length] : premium[level - 1],
                Luxury_Reward_ID = !HasLuxury(season) ? None : level % 5 == 0 ? luxuryFifth : luxury,
                Extra_Reward_ID = None,
            }).Concat(Enumerable.Range(1, ExtraLevels).Select(level => new BattlePassLevelData
            {
                Pass_ID = season,
                Pass_Level = level,
                BP_Count = 150,
                Is_Extra = true,
                Level_Price = "",
                Free_Reward_ID = None,
                Premium_Reward_ID = None,
                Luxury_Reward_ID = None,
                Extra_Reward_ID = box,
            }))));

        // The array keeps the Add calls to one round. Left as a lazy query, it would run again for
        // the second season and throw on the first id that is already there. Ids and text keys
        // come from the place in Errands.
        var errands = Errands.Select((errand, index) => (
            errand.First,
            errand.Last,
            Quest: quests.Add(30001 + index, errand.Kind, errand.Target, errand.Count),
            Pack: packs.Add(950001 + index, (Currency.PassPoints, errand.Points)),
            Text: files.Say($"QUEST/Season_{index + 1}", errand.Text))).ToArray();
        // First and Last are compared with the running number, not the one within the year, so
        // season 13 does not get the errands of season 1 back. Twelve errands worth 1,800 points
        // remain in each season. The display order is counted after the filter and has no gaps: in
        // season 3 the dungeon errand, thirteenth in the list, shows as number 11.
        files.Table("BattlePassQuest", seasons.SelectMany(season => errands.Where(errand => season >= errand.First && season <= errand.Last).Select((errand, index) => new BattlePassQuestData
        {
            Pass_ID = season,
            Quest_ID = errand.Quest,
            Reward_ID = errand.Pack,
            Description = errand.Text,
            Display_Order = index + 1,
        })));
    }

    /// <summary>
    /// The pattern repeats every five levels, with a gold key on each fifth. Multiplication comes
    /// before the remainder in the card line, so levels 4, 9 and 14 give gears 9, 1 and 2.
    /// </summary>
    static (int Id, int Amount)[] Gift(int level) => (level % 5) switch
    {
        1 => [(Currency.Gems, 20)],
        2 => [(Currency.Gold, 1500)],
        3 => [(Currency.SilverKey, 1)],
        // Cards of another gear each time.
        4 => [(Currency.GearCard(1 + 2 * level % 9), 10)],
        _ => [(Currency.GoldKey, 1)],
    };

    static (int, int)[] Twice((int Id, int Amount)[] gifts) => [.. gifts.Select(gift => (gift.Id, 2 * gift.Amount))];

    /// <summary>
    /// Counts from 1: season 12 gives 12 and season 13 gives 1.
    /// </summary>
    static int OfYear(int season) => (season - 1) % Seasons.Length + 1;

    static bool HasLuxury(int season) => season % 3 != 0;

    /// <summary>What seasons ask for, from the first such season to the last.</summary>
    sealed record Errand(QuestDefines Kind, string Target, int Count, int Points, string Text)
    {
        /// <summary>
        /// Both ends are included. An errand that names neither is there in every season.
        /// </summary>
        public int First { get; init; } = 1;
        public int Last { get; init; } = int.MaxValue;
    }
}
