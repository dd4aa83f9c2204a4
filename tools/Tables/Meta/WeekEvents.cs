/*
 * Builds five content tables from one list of events: the events themselves, their quests, the
 * progress bar, and the bundle bar and bundles that belong to the first event alone. AddTo turns
 * each entry of All into rows, and Quests expands an entry into its days, registering every quest
 * and naming the reward pack it pays. That pack holds the event's own token, and the bar counts
 * the same token, which ties quests to gifts. Positions in All feed ids and mails, so order
 * matters as much as content.
 */
using Game.Data;
using Game.QuestSystem;
using static Mislaid.Tables.Meta.MetaFiles;

namespace Mislaid.Tables.Meta;

/// <summary>
/// Events of seven days with four quests a day: the first week at the office, and two that come round every 28 days
/// and double what dungeons (event 102) or patrols (event 104) bring.
/// </summary>
internal static class WeekEvents
{
    /// <summary>
    /// Each event has a token of its own, so what one event pays cannot move the bar of another.
    /// </summary>
    public const int FirstWeekToken = 811;
    public const int SofaWeekToken = 812;
    public const int LongWalksToken = 813;

    const int Days = 7;
    /// <summary>
    /// Four quests on each of seven days make 28, and 28 * 5 = 140 tokens, exactly the last step of
    /// Bar. A change here, to Days or to the number of daily quests moves that total, and Bar has
    /// to follow.
    /// </summary>
    const int TokensPerQuest = 5;

    /// <summary>
    /// Tokens needed for each step, rising. Every event needs one gift per step, as the gifts are
    /// read by the same index; the last step takes all 28 quests.
    /// </summary>
    static readonly int[] Bar = [20, 50, 80, 110, 140];

    /// <summary>
    /// The first entry must stay the first week, since the bundle tables read All[0]. Add new
    /// events at the end: one put in between shifts the pack ids, mails and order of those after
    /// it. Event 102 starts on day 14 and 104 on day 28, each returning after 7 + 21 days, so they
    /// stay 14 days apart. Gift ids follow Uniform's Part.Id: 540304 is 500000 + 10000 * 4 + 100 *
    /// 3 + 4, an Epic charm, while 539904 and 549904 are the spare patches for Tool and Charm. An
    /// errand's count and its text are written separately and must be changed together.
    /// </summary>
    static readonly Event[] All =
    [
        new(1, "First Week at the Office", "Four small errands a day. Someone will show you where the kettle is.", "scroll", FirstWeekToken, 5, 0, 0, 1,
            [Pairs((Currency.Gems, 50)), Pairs((Currency.GoldKey, 2)), Pairs((Bundles.GearCard, 20)), Pairs((Currency.EpicParcel, 1)), Pairs((540304, 1))],
            [
                (QuestDefines.FuseEquipmentCount, "", 1, "Fuse a piece of uniform"),
                (QuestDefines.GachaDrawCount, "", 5, "Open 5 chests"),
                (QuestDefines.UpgradeTalent, "", 3, "Learn 3 talents"),
                (QuestDefines.ClearDungeon, "40301;1", 1, "Clear level 1 of The Oven, Still On"),
                (QuestDefines.EquipmentLevelReach, "3", 20, "Bring your Tool to level 20"),
                (QuestDefines.ClearCampaign, "5", 1, "Win chapter 5"),
                (QuestDefines.UseResource, $"{Currency.Energy}", 60, "Use 60 energy"),
            ]),
        new(102, "Sofa Week", "Dungeons pay double this week. Everybody is reaching behind something.", "couch-and-lamp", SofaWeekToken, 8, 14, 21, SeasonPass.Count,
            [Pairs((Currency.Gems, 25)), Pairs((Currency.GoldKey, 1)), Pairs((Bundles.GearCard, 10)), Pairs((Currency.Gems, 100)), Pairs((539904, 1), (Currency.EpicParcel, 1))],
            [
                (QuestDefines.CampaignResult, "-1;-1;1;1", 2, "Clear 2 dungeons"),
                (QuestDefines.CampaignResult, "40101;-1;1;1", 2, "Clear The Back of the Sofa twice"),
                (QuestDefines.CampaignResult, "40201;-1;1;1", 1, "Clear The Tower of Unread Post"),
                (QuestDefines.CampaignResult, "40301|40401|40501|40601;-1;1;1", 3, "Clear 3 elemental trials"),
                (QuestDefines.UpgradeEquipmentCount, "", 3, "Level up your uniform 3 times"),
                (QuestDefines.CampaignResult, "40101;-1;1;1", 6, "Clear The Back of the Sofa 6 times"),
                (QuestDefines.CampaignResult, "-1;-1;1;1", 15, "Clear 15 dungeons"),
            ]),
        new(104, "Long Walks", "Twice as many quick patrols this week. Take a scarf.", "hiking-boot", LongWalksToken, 9, 28, 21, SeasonPass.Count,
            [Pairs((Currency.Gems, 25)), Pairs((Currency.GoldKey, 1)), Pairs((Bundles.GearCard, 10)), Pairs((Currency.Gems, 100)), Pairs((549904, 1), (Currency.EpicParcel, 1))],
            [
                (QuestDefines.UseResource, $"{Currency.Energy}", 20, "Use 20 energy"),
                (QuestDefines.KillMonsterByClassCount, "8", 4, "Send 4 bosses home"),
                (QuestDefines.UseResource, $"{Currency.Energy}", 90, "Use 90 energy"),
                (QuestDefines.GachaDrawCount, "", 10, "Open 10 chests"),
                (QuestDefines.UpgradeEquipmentCount, "", 3, "Level up your uniform 3 times"),
                (QuestDefines.KillMonsterByClassCount, "8", 12, "Send 12 bosses home"),
                (QuestDefines.UseResource, $"{Currency.Energy}", 250, "Use 250 energy"),
            ]),
    ];

    public static int Count => All.Length;

    public static void AddTo(ContentFiles files, RewardPacks packs, Quests quests)
    {
        files.Table("SevenDayEvent", All.Select((item, index) => new ExcelSevenDayEventConfig
        {
            Event_ID = item.Id,
            Name = files.Say($"WEEK/Name_{item.Id}", item.Name),
            Header = $"WEEK/Name_{item.Id}",
            Description = files.Say($"WEEK/Desc_{item.Id}", item.Description),
            Icon = files.Card(item.Icon),
            Duration = Days,
            Appear_Order = index + 1,
            Chapter_Unlock = item.FromProgress,
            Popup_Path = "Page_SevenDayQuest",
            Intro_Path = "Page_SevenDayIntro",
            Loop_Interval_In_Day = item.Pause,
            Max_Loop_Count = item.Rounds,
            Day_From_First_Unlock = item.FirstDay,
            End_Mail_ID = Mails.EndOfWeek(index),
        }));

        // One pack per event, shared by its 28 quests. Packs and quests are registered only while
        // this sequence is read, and reading it twice would register them twice.
        files.Table("Quest7Days", All.SelectMany((item, index) => Quests(files, quests, item, packs.Add(940001 + index, (item.Token, TokensPerQuest)))));
        // Levels count from 1 but gifts from 0. Only the steps at 110 and 140 are marked as shown.
        files.Table("SevenDaysProgress", All.SelectMany(item => Bar.Select((points, level) => new ExcelSevenDaysProgressData
        {
            Event_ID = item.Id, Level = level + 1, Currency_ID = item.Token, Quantity = points, Rewards = item.Gifts[level], IsShown = level >= 3,
        })));

        // The bundles pay into the same purse: who takes them, too, goes on beyond the quests' 140.
        string[] extras = [Pairs((Currency.Gems, 30)), Pairs((Currency.GoldKey, 1)), Pairs((Currency.EpicParcel, 1))];
        // Beyond the 140 from quests, these steps take 15, 60 and 105 further tokens. There must
        // be as many as there are extras.
        int[] points = [155, 200, 245];
        files.Table("SevenDaysBundleProgress", points.Select((point, level) => new ExcelSevenDaysBundleProgressData
        {
            Event_ID = All[0].Id, Level = level + 1, Currency_ID = All[0].Token, Quantity = point, Rewards = extras[level], IsShown = level == points.Length - 1,
        }));
        files.Table("Bundle7Days", Enumerable.Range(1, Days).Select(day => new ExcelSevenDayBundleData { Event_ID = All[0].Id, Bundle_ID = Shop.WeekBundle + day, Day = day }));
    }

    /// <summary>
    /// Needs an errand for each of the seven days; a shorter list fails with an index out of range.
    /// </summary>
    static IEnumerable<ExcelSevenDayQuestData> Quests(ContentFiles files, Quests quests, Event item, int pack) => Enumerable.Range(1, Days).SelectMany(day =>
    {
        // Grows evenly, from 60 on day 1 to 240 on day 7.
        var keepers = 30 * (day + 1);
        // Grows with the square of the day: 500 on day 1, 8,000 on day 4, 24,500 on day 7.
        var gold = 500 * day * day;
        var (kind, target, count, text) = item.Errands[day - 1];
        (QuestDefines Kind, string Target, int Count, string Text)[] errands =
        [
            (QuestDefines.Login, "", 1, "Come to work"),
            (QuestDefines.KillMonsterByIdCount, "", keepers, $"Send {keepers} Keepers home"),
            (QuestDefines.UseResource, $"{Currency.Gold}", gold, $"Spend {gold:N0} gold"),
            (kind, target, count, text),
        ];
        // The id leaves 100 places per event, of which day and number use 10 to 73: event 102, day
        // 3, number 2 gives 20232. More than ten quests a day would run into the next day's ids.
        // The login text is the same everywhere and shares one key; the others need their own, as
        // their numbers differ.
        return errands.Select((errand, number) => new ExcelSevenDayQuestData
        {
            Event_ID = item.Id,
            Quest_ID = quests.Add(10000 + 100 * item.Id + 10 * day + number, errand.Kind, errand.Target, errand.Count),
            Description = files.Say(number == 0 ? "QUEST/Login" : $"QUEST/Week_{item.Id}_{day}_{number}", errand.Text),
            Reward_Group_ID = pack,
            Display_Order = 10 * day + number,
            Day = day,
        });
    });

    /// <param name="FromProgress">The chapter one must have reached; the one before it is won then.</param>
    /// <param name="FirstDay">Days after the first event of all.</param>
    /// <param name="Pause">Days between two rounds.</param>
    /// <param name="Errands">The fourth quest of each day.</param>
    sealed record Event(int Id, string Name, string Description, string Icon, int Token, int FromProgress, int FirstDay, int Pause, int Rounds,
        string[] Gifts, (QuestDefines Kind, string Target, int Count, string Text)[] Errands);
}
