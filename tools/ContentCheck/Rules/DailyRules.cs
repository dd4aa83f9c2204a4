/*
 * Checks the tables that hand out something by day: quests, seven-day events with their bars and
 * bundles, daily gifts, letters and patrols. The four steps of Check don't depend on each other's
 * results. Most rules follow a name from one table into another, and the longest such path is that
 * of an event's token: WeekBars gives an event its currency, and the rewards of its quests and
 * bundles must contain it. The rest guard order and uniqueness, because the game lines up events
 * and presents by number and the profile stores progress by id.
 */
namespace Mislaid.ContentCheck.Rules;

/// <summary>What the days bring: quests, the seven-day events, presents, letters and patrols.</summary>
sealed class DailyRules(GameContent game)
{
    public void Check()
    {
        CheckQuests();
        CheckWeeks();
        CheckWeekQuests();
        CheckPresents();
    }

    void CheckQuests()
    {
        var quests = game.Quests;
        quests.Must(quest => quest.Condition_Type, quest => quest.Condition_Type > 0, "must say what counts, from 1 to 15");
        quests.Must(quest => quest.Count, quest => quest.Count > 0, "must be above 0, or the quest is done before it begins");
        MustTarget(QuestDefines.KillMonsterByIdCount, game.Monsters.Ids);
        MustTarget(QuestDefines.KillMonsterByClassCount, game.MonsterClasses.Ids);
        MustTarget(QuestDefines.UseResource, game.Currencies.Ids);
        MustTarget(QuestDefines.ClearCampaign, game.Chapters.Ids);
        MustTarget(QuestDefines.GachaDrawCount, game.Chests.Ids);
        MustTarget(QuestDefines.IAPPurchaseCount, game.ShopPacks.Ids);
        // The target is compared as a whole with "Dungeon_ID;Dungeon_Level" of each row, so a
        // space or a third part makes it fail.
        Of(QuestDefines.ClearDungeon).Must(quest => quest.Quest_Target, quest => game.DungeonLevels.Any(level => $"{level.Dungeon_ID};{level.Dungeon_Level}" == quest.Quest_Target),
            "must be a dungeon and its level, as in \"40101;1\"");
        // "chapter|chapter;level;won;in a dungeon", -1 for any.
        Of(QuestDefines.CampaignResult).Must(quest => quest.Quest_Target, quest => quest.Quest_Target.Split(';') is [var places, _, _, var mode] &&
            places.Split('|').All(id => id == "-1" || (mode == "1" ? game.Dungeons.Has(id) : game.Chapters.Has(id))), "must be \"places;level;result;mode\", as in \"40101|40201;-1;1;1\", with chapters in mode 0 and dungeons in mode 1");

        // Narrows the table to one kind of quest, because the same column Quest_Target holds other
        // things for other kinds.
        Table<ExcelQuestData> Of(QuestDefines kind) => quests.Where(quest => quest.Condition_Type == (int)kind);
        // A target of -1 stands for any and is left out. Otherwise it may list several ids: "3;5"
        // is checked as 3 and as 5.
        void MustTarget(QuestDefines kind, Names names) => Of(kind).Where(quest => quest.Quest_Target != "-1").MayName(quest => quest.Quest_Target.Split(';'), names);
    }

    void CheckWeeks()
    {
        var weeks = game.Weeks;
        weeks.MustHave("the feature opens with it", 1);
        weeks.MustName(week => week.Name, game.Titles);
        weeks.MustName(week => week.Header, game.Titles);
        weeks.MustName(week => week.Description, game.Sentences);
        weeks.MustName(week => week.Icon, game.Sprites);
        weeks.MustName(week => week.Popup_Path, game.Templates);
        weeks.MustName(week => week.Intro_Path, game.Templates);
        weeks.MustName(week => week.End_Mail_ID, game.Mails.Ids);
        weeks.MustName(week => week.Chapter_Unlock, game.Chapters.Ids);
        weeks.MustDiffer(week => week.End_Mail_ID, "the profile remembers a sent letter by its id");
        weeks.MustDiffer(week => week.Appear_Order, "the events are lined up by it");
        weeks.Must(week => week.Popup_Path, week => week.Popup_Path != "", "must be the page that the intro opens");
        // The event is compared with itself too, hence >=. Together with MustDiffer on
        // Appear_Order, this makes it strictly the lowest.
        weeks.Where(week => week.Event_ID == 1).Must(week => week.Appear_Order, week => weeks.All(other => other.Appear_Order >= week.Appear_Order), "must be the lowest of all: this is the first event");

        CheckBar(game.WeekBars, bar => bar.Event_ID, bar => bar.Level, bar => bar.Currency_ID, bar => bar.Quantity, bar => Pairs.Ids(bar.Rewards));
        CheckBar(game.WeekBundleBars, bar => bar.Event_ID, bar => bar.Level, bar => bar.Currency_ID, bar => bar.Quantity, bar => Pairs.Ids(bar.Rewards));
        // What one has collected is taken away when an event begins.
        game.WeekBars.Must(bar => bar.Currency_ID, bar => game.WeekBars.All(other => other.Currency_ID != bar.Currency_ID || other.Event_ID == bar.Event_ID), "must be a currency of its own for each event");

        game.WeekBundles.MustName(bundle => bundle.Event_ID, weeks.Ids);
        game.WeekBundles.Must(bundle => bundle.Bundle_ID, bundle => game.ShopPacks.Any(pack => pack.Id == bundle.Bundle_ID && pack.Category == nameof(ShopCategory.SevenDayChallengeBundle)), "must be a pack of ShopConfig with the Category SevenDayChallengeBundle");
    }

    /// <summary>
    /// Serves both kinds of bar, whose row types differ. Since the columns come in as parameters,
    /// their names are given by hand for the findings.
    /// </summary>
    void CheckBar<T>(Table<T> bars, Func<T, object> week, Func<T, object> level, Func<T, object> currency, Func<T, int> points, Func<T, object> rewards)
    {
        bars.MustName(week, game.Weeks.Ids, "bar.Event_ID");
        bars.MustName(currency, game.Currencies.Ids, "bar.Currency_ID");
        bars.MustName(rewards, game.Resources, "bar.Rewards");
        bars.MustCountUp(level, week, column: "bar.Level");
        // Compares each row with the one before it, but only within one event, as a new bar starts
        // afresh. Quantities of 10, 30, 30 give a finding at the third row. The selector returns
        // object, so Equals is needed to compare values; == would compare references.
        foreach (var (before, bar) in bars.Zip(bars.Skip(1)))
            if (Equals(week(before), week(bar)) && points(bar) <= points(before)) bars.Tell(bar, points(bar), "must be above that of the level before", "bar.Quantity");
    }

    void CheckWeekQuests()
    {
        var quests = game.WeekQuests;
        quests.MustName(quest => quest.Event_ID, game.Weeks.Ids);
        quests.MustName(quest => quest.Quest_ID, game.Quests.Ids);
        quests.MustName(quest => quest.Reward_Group_ID, game.RewardPacks.Ids);
        quests.MustName(quest => quest.Description, game.Sentences);
        quests.MustDiffer(quest => quest.Quest_ID, "the profile keeps one progress for each quest");
        // MustDiffer sees only this table, so the overlap with the season's quests needs a rule of
        // its own.
        quests.Must(quest => quest.Quest_ID, quest => game.SeasonQuests.All(season => season.Quest_ID != quest.Quest_ID), "must be no quest of BattlePassQuestConfig: the profile keeps one progress for each quest");

        const string fillsTheBar = "must be a pack that holds the Currency_ID of the event in SevenDaysProgressConfig, or the bar never fills";
        // Goes from the quest to its event, from there to the token in WeekBars, and looks for
        // that token in the reward pack. One row of the pack that holds it is enough.
        quests.Must(quest => quest.Reward_Group_ID, quest => game.RewardPacks.Any(pack => pack.ID == quest.Reward_Group_ID && Pairs.Ids(pack.Reward).Contains(TokenOf(quest.Event_ID))), fillsTheBar);
        // The same for bundles, whose reward stands in ShopConfig. There the ids are read as text,
        // so the token is turned into text to be found.
        game.WeekBundles.Must(bundle => bundle.Bundle_ID, bundle => game.ShopPacks.Any(pack => pack.Id == bundle.Bundle_ID && Pairs.Ids(pack.Reward).Contains($"{TokenOf(bundle.Event_ID)}")), fillsTheBar);

        const string withinTheEvent = "must be a day of the event, from 1 to its Duration";
        quests.Must(quest => quest.Day, quest => IsDayOf(quest.Event_ID, quest.Day), withinTheEvent);
        game.WeekBundles.Must(bundle => bundle.Day, bundle => IsDayOf(bundle.Event_ID, bundle.Day), withinTheEvent);

        // Both ends count: with a Duration of 7, days 1 to 7 pass, 0 and 8 do not. An event that
        // does not exist has no days, so its rows are reported as well.
        bool IsDayOf(int week, int day) => day > 0 && game.Weeks.Any(other => other.Event_ID == week && day <= other.Duration);
        // All bars of an event are expected to use one currency, so the first row decides. An
        // event without a bar gives 0.
        int TokenOf(int week) => game.WeekBars.Where(bar => bar.Event_ID == week).Select(bar => bar.Currency_ID).FirstOrDefault();
    }

    void CheckPresents()
    {
        var gifts = game.DailyGifts;
        gifts.MustName(gift => Pairs.Ids(gift.Rewards), game.Resources);
        gifts.MayName(gift => gift.UnlockAtChapter, game.Chapters.Ids);
        gifts.Must(gifts.Any(gift => gift.UnlockAtChapter == 0), "needs a row with UnlockAtChapter 0, or a new player is given nothing");
        // Counts groups, not rows: several rows of one GroupId take up one place.
        gifts.Must(gifts.Select(gift => gift.GroupId).Distinct().Count() is >= 3 and <= 5, "must have 3 to 5 groups: so many presents fit on the screen");
        // Works both ways: two rows share the Order exactly when they share the group. Groups 1,
        // 1, 2 with orders 1, 1, 2 pass; orders 1, 2, 3 split the first group, and 1, 1, 1 mix
        // both.
        gifts.Must(gift => gift.Order, gift => gifts.All(other => (other.GroupId == gift.GroupId) == (other.Order == gift.Order)), "must be one number for the whole group, and another for each group: presents are taken in this order");

        var mails = game.Mails;
        mails.MustName(mail => mail.TitleKey, game.Titles);
        mails.MustName(mail => mail.ContentKey, game.Letters);
        mails.MayName(mail => Pairs.Ids(mail.Rewards), game.Resources);
        mails.Must(mail => mail.ID, mail => mail.ID > 0, "must be above 0");
        // One letter has to meet all three conditions at once; a FromStart letter with a StartDay
        // or EndDay does not count.
        mails.Must(mails.Any(mail => mail is { FromStart: true, StartDay: 0, EndDay: 0 }), "needs a letter for new players: FromStart, without days");
        // Looks up the letters from the other side: first those that a week or a season names as
        // its end, then their flag.
        mails.Where(mail => game.Weeks.Any(week => week.End_Mail_ID == mail.ID) || game.Seasons.Any(season => season.End_Mail_ID == mail.ID)).Must(mail => mail.FromStart, mail => !mail.FromStart, "must be false: this letter comes at the end of an event");

        game.Patrols.MustHave("patrols begin there", 1);
        game.Patrols.MustName(patrol => patrol.Campaign_ID, game.Chapters.Ids);
        game.Patrols.MustName(patrol => patrol.Reward_ID.Split(';'), game.RewardPacks.Ids);
    }
}
