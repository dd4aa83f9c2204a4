/*
 * Drives the seven-day quest events through a simulated game whose clock the tests move at will.
 * Start fills storage with two events, their quests, milestones and letters, and Begin brings the
 * quest managers up. A test then unlocks the events by raising the campaign progress, earns with
 * Kill, moves time with Pass, Travel or Restart, and reads the outcome from the manager or from
 * the letter in the profile. The game has to step after a change of clock before the managers show
 * it, and Begin has to follow each Restart.
 */
using Game.ProgressPointSystem;
using Game.SevenDayQuest;

namespace Game.Tests.Quests;

public class SevenDayEventTests
{
    const int First = 1, Again = 104, Token = 811, OtherToken = 812, Letter = 11, OtherLetter = 12;
    const int Gold = ResourceId.Gold, Gems = ResourceId.Gems;

    /// <summary>
    /// Null until the event has begun, whatever the exclamation mark says, and the first test
    /// relies on that. Fetch it again after a restart instead of keeping the old reference.
    /// </summary>
    static SevenDayQuestManager Week(int id) => SevenDayQuestManager.GetInstance(id)!;
    static SevenDayQuestData Quest(int id) => Database.AllSevenDayQuestDatas.First(quest => quest.QuestId == id);

    /// <summary>An event of 7 days from chapter 2 on, and one of 7 days that comes three times, with 2 days between, from the eighth day on.</summary>
    static TestGame Start()
    {
        var game = new TestGame(storage =>
        {
            storage.CurrencyRawDatas = [.. storage.CurrencyRawDatas!, new() { Id = Token, Limit = -1 }, new() { Id = OtherToken, Limit = -1 }];
            storage.StatRawDatas = [.. storage.StatRawDatas!, new() { ID = (int)StatName.QuickPatrolLimit, Default_value = 2 }];
            storage.SevenDayEventRawDatas =
            [
                new() { Event_ID = First, Duration = 7, Appear_Order = 1, Chapter_Unlock = 2, End_Mail_ID = Letter, Max_Loop_Count = 1 },
                new() { Event_ID = Again, Duration = 7, Appear_Order = 2, Chapter_Unlock = 2, End_Mail_ID = OtherLetter, Max_Loop_Count = 3, Loop_Interval_In_Day = 2, Day_From_First_Unlock = 7 },
            ];
            // The five quests share one condition, so a single kill moves them all. Quest 5 needs
            // 4 kills and the others 2, which lets three kills finish quest 3 while its successor
            // stands at 3 of 4.
            storage.QuestRawDatas = [.. new[] { 3, 5, 6, 7, 21 }.Select(id => new ExcelQuestData { ID = id, Condition_Type = (int)QuestSystem.QuestDefines.KillMonsterByIdCount, Count = id == 5 ? 4 : 2 })];
            storage.RewardRawDatas = [new() { ID = 1, Chances = "1", ReceivedNumber = "-1", Reward = [Token, 10, Gold, 5] }, new() { ID = 2, Chances = "1", ReceivedNumber = "-1", Reward = [OtherToken, 10, Gold, 5] }];
            // Quest 5 stands before quest 3 with the same display order, yet 3 is expected to lead
            // the chain, so the order of these rows must not decide it.
            storage.Quest7DaysRawDatas =
            [
                new() { Event_ID = First, Quest_ID = 5, Is_Chained = 1, Display_Order = 9, Day = 1, Reward_Group_ID = 1 },
                new() { Event_ID = First, Quest_ID = 3, Is_Chained = 1, Display_Order = 9, Day = 1, Reward_Group_ID = 1 },
                new() { Event_ID = First, Quest_ID = 6, Display_Order = 10, Day = 2, Reward_Group_ID = 1 },
                new() { Event_ID = First, Quest_ID = 7, Display_Order = 11, Day = 5, Reward_Group_ID = 1 },
                new() { Event_ID = Again, Quest_ID = 21, Day = 1, Reward_Group_ID = 2 },
            ];
            // The third milestone is meant to stay out of reach: four quests at 10 tokens and a
            // gift of 10 make 50 at most, short of 90. Its 900 gems in a letter would show that
            // too much was paid.
            storage.SevenDaysProgressRawDatas =
            [
                new() { Event_ID = First, Level = 1, Currency_ID = Token, Quantity = 10, Rewards = $"{Gold}|100" },
                new() { Event_ID = First, Level = 2, Currency_ID = Token, Quantity = 20, Rewards = $"{Gems}|7" },
                new() { Event_ID = First, Level = 3, Currency_ID = Token, Quantity = 90, Rewards = $"{Gems}|900" },
                new() { Event_ID = Again, Level = 1, Currency_ID = OtherToken, Quantity = 10, Rewards = $"{Gems}|3" },
            ];
            storage.MailRawDatas = [new() { ID = Letter }, new() { ID = OtherLetter }];
        });
        Begin(game);
        return game;
    }

    /// <summary>
    /// Kept apart from Start because a restarted game needs the same set-up again, while its
    /// storage and profile carry on. The five steps give the managers time to appear.
    /// </summary>
    static void Begin(TestGame game)
    {
        SevenDayQuestBridge.Initialize();
        Scenes.Persistent.Add(new SceneObject("Events") { new SevenDayManagerInitializer() });
        LoadingScreen.AlreadLoadSaveFile = true;
        game.Step(5);
    }

    static void Kill(int count)
    {
        for (var i = 0; i < count; i++) QuestSystem.QuestSystemManager.Instance.TrackMonsterKilled(1, 1);
    }

    /// <summary>As if the machine had slept.</summary>
    static void Pass(TestGame game, double days)
    {
        var clock = game.Running.Engine.Clock;
        // Real time is tied to the unscaled game clock plus a fixed lead, so it jumps once and
        // then runs on with the steps. The lead keeps what earlier jumps gained, and the extra 61
        // seconds carry it clear of an exact day boundary.
        var ahead = clock.RealNow - clock.UnscaledNow + TimeSpan.FromDays(days).TotalSeconds + 61;
        clock.RealSource = () => clock.UnscaledNow + ahead;
        game.Step(2);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// A missing letter gives an empty array, so "no letter" and "letter without rewards" look
    /// alike here.
    /// </summary>
    static (int, int)[] Mail(TestGame game, int id) => [.. game.Profile.GetMail(id)?.Rewards.Select(reward => (reward.Id, reward.Value)) ?? []];

    [Fact]
    public void Quests_open_with_their_days_and_chains_go_on_from_where_they_were()
    {
        using var game = Start();
        Assert.Null(Week(First));
        game.Profile.IncreaseMainCampaignProgress();
        Pass(game, 0);
        var week = Week(First);
        Kill(3);

        // Quest 5 is hidden behind 3, while 6 and 7 are listed although their days haven't come.
        // They are finished too, but the only claimable day is 1.
        Assert.Equal([3, 6, 7], week.GetAllDatas().Select(quest => quest.QuestId));
        Assert.Equal([1], week.GetClaimableDaysOfQuest());
        week.InvokeOnClaimed(Quest(3));
        Assert.False(week.AnyClaimable());
        week.GetProgress(Quest(5), out var progress, out var target, out _);
        Assert.Equal((3, 4), (progress, target));
        // Twelve hours from noon, with the seconds added by Pass, lead just past midnight and so
        // into day 2. One more kill then brings quest 5 to 4 of 4.
        game.Restart(TimeSpan.FromHours(12));
        Begin(game);
        Kill(1);

        Assert.Equal([1, 2], Week(First).GetClaimableDaysOfQuest());
        Assert.True(Week(First).IsClaimed(Quest(3)));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_end_sends_once_what_was_earned_and_not_taken(bool isClosedMeanwhile)
    {
        using var game = Start();
        game.Profile.IncreaseMainCampaignProgress();
        Pass(game, 0);
        Kill(2);
        // Marks quest 6 as taken, so its 5 gold must be missing from the letter. Left waiting are
        // quest 3 and, if day 5 is lived through, quest 7: 100 + 5 + 5 = 110 gold, or 105 when the
        // game was closed.
        Week(First).InvokeOnClaimed(Quest(6));
        game.Profile.ReceiveResource(Token, 10, "");

        Assert.Empty(Mail(game, Letter));
        if (isClosedMeanwhile)
        {
            game.Restart(TimeSpan.FromDays(30));
            Begin(game);
        }
        else
        {
            // It began at noon and ends at midnight.
            Pass(game, 6.4);
            // Counted from the first midnight, noon plus 6.4 days is hour 165.6 of 168. The next
            // .2 days lead to hour 170.4, past the end.
            Assert.False(Week(First).IsExpired);
            Pass(game, .2);
        }

        // 10 tokens of its own and the 10 of the quest that waited reach two milestones.
        // What was done for a day that nobody lived to see doesn't count.
        Assert.Equal([(Gold, isClosedMeanwhile ? 105 : 110), (Gems, 7)], Mail(game, Letter).Order());
        Assert.False(Week(First).AnyClaimable() || Week(First).AnyQuestProgressClaimable());
        game.Profile.RemoveMailById(Letter);
        game.Restart(TimeSpan.FromDays(1));
        Begin(game);
        Assert.Null(game.Profile.GetMail(Letter));
    }

    [Fact]
    public void What_comes_again_rests_between_and_ends_after_its_last_time()
    {
        using var game = Start();
        game.Profile.IncreaseMainCampaignProgress();
        Pass(game, 0);
        var patrols = game.Profile.GetStat(StatName.QuickPatrolLimit)!;
        Pass(game, 7);
        var (week, provider) = (Week(Again), Week(Again).DataProvider);
        // The event lifts the quick patrol limit from its default of 2 to 4 while it runs, and the
        // limit has to fall back during the rest.
        Assert.Equal((1, 4f), (provider.GetLoginDays(), patrols.Value));
        Kill(2);
        Assert.True(week.AnyClaimable());

        Pass(game, 7);
        Assert.Equal((true, false, 2f), (week.IsInLoopInterval, week.AnyClaimable(), patrols.Value));
        Assert.Equal([(Gold, 5), (Gems, 3)], Mail(game, OtherLetter).Order());

        // The second loop is over before the player comes back: it brought nothing. The third begins with empty hands.
        game.Restart(TimeSpan.FromDays(11));
        Begin(game);
        (week, provider) = (Week(Again), Week(Again).DataProvider);
        // A round takes 7 days and 2 of rest, so the rounds begin on days 0, 9 and 18. Seven days
        // plus the 11 spent away make 18: the first day of the third round, whose index is 2.
        Assert.Equal((2, 1, false), (game.Profile.GetSevenDaysCurrentLoopIndex(Again), provider.GetLoginDays(), week.IsClosed));
        Assert.Equal([(Gold, 5), (Gems, 3)], Mail(game, OtherLetter).Order());
        Kill(2);
        Assert.True(week.AnyClaimable());

        Pass(game, 7);
        // The letter may hold the same resource in several entries, so they are summed first. Two
        // rounds played bring twice 5 gold and twice 3 gems.
        Assert.Equal([(Gold, 10), (Gems, 6)], Mail(game, OtherLetter).GroupBy(reward => reward.Item1, reward => reward.Item2).Select(same => (same.Key, same.Sum())).Order());
        Pass(game, 2);
        Assert.Equal((true, false), (week.IsExpired, provider.ShouldStartNewLoop()));
    }

    [Theory]
    [InlineData(First, Letter, 0)]
    [InlineData(Again, OtherLetter, 7)]
    public void What_a_letter_has_brought_cannot_be_taken_again_when_the_clock_goes_back(int id, int letter, int begins)
    {
        using var game = Start();
        game.Profile.IncreaseMainCampaignProgress();
        Pass(game, 0);
        Pass(game, begins);
        Kill(2);
        Assert.True(Week(id).AnyClaimable());
        game.Travel(TimeSpan.FromDays(7.5));
        Pass(game, 0);
        Assert.NotEmpty(Mail(game, letter));

        game.Restart(TimeSpan.FromDays(-7.5));
        Begin(game);
        // With the clock set back the event may be absent or running again. Both are fine as long
        // as nothing can be claimed a second time.
        Assert.False(SevenDayQuestManager.GetInstance(id) is { } week && (week.AnyClaimable() || week.AnyQuestProgressClaimable()));
    }

    [Fact]
    public void What_began_while_the_clock_was_ahead_begins_today()
    {
        using var game = Start();
        game.Travel(TimeSpan.FromDays(400));
        game.Profile.IncreaseMainCampaignProgress();
        Pass(game, 0);
        game.Travel(TimeSpan.FromDays(-400));

        // One day after the return counts as day 2, so the start has moved to the day of the
        // return instead of staying 400 days ahead.
        Pass(game, 1);
        Assert.Equal(2, Week(First).DataProvider.GetLoginDays());
    }
}
