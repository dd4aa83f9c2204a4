/*
 * Checks how a profile keeps the player's progress: features, check-in days, levels, chapters,
 * dungeons, tickets, mails and quests. The tests act on game.Profile and often do the same thing
 * twice, since most of these rules say what a repeated call must not do. Those that restart the
 * game check what is saved or worked out again on loading. StartWithDungeon adds the one dungeon
 * that the tests about levels and tickets share.
 */
namespace Game.Tests.Player;

public class ProfileProgressTests
{
    const int Dungeon = 40301, Ticket = 601;

    /// <summary>
    /// The levels are listed as 3, 1, 2 on purpose of the check: the highest must be found by its
    /// number and not by its place. A player owns one ticket by default, and a day gives three.
    /// </summary>
    static TestGame StartWithDungeon() => new(storage =>
    {
        storage.CurrencyRawDatas = [.. storage.CurrencyRawDatas!, new() { Id = Ticket, Limit = -1, Default = 1 }];
        storage.DungeonUnlockRawDatas = [new() { Dungeon_ID = Dungeon, Ticket_ID = Ticket, Daily_Free_Ticket = 3, Unlock_Campaign_ID = 12 }];
        storage.DungeonRawDatas = [new() { Dungeon_ID = Dungeon, Dungeon_Level = 3 }, new() { Dungeon_ID = Dungeon, Dungeon_Level = 1 }, new() { Dungeon_ID = Dungeon, Dungeon_Level = 2 }];
    });

    /// <summary>
    /// The numbers are fixed because they outlive the process. string.GetHashCode wouldn't serve,
    /// as .NET gives other values in each run.
    /// </summary>
    [Theory, InlineData("abc", 1099313834), InlineData("Shop", 1844382282), InlineData("", 371857150)]
    public void Features_keep_the_numbers_that_saves_know(string name, int hash) => Assert.Equal(hash, PlayerInfo.HashOf(name));

    [Fact]
    public void A_feature_unlocks_once_and_the_mine_sends_its_patrol_out()
    {
        using var game = new TestGame();
        var heard = new List<string>();
        game.Profile.OnFeatureUnlockedEvent += heard.Add;

        game.Profile.SetUnlockFeature("Mine");
        game.Profile.SetUnlockFeature("Mine");

        Assert.Equal(["Mine"], heard);
        Assert.True(game.Profile.PlayerDataAFK.HadAFKReward);
        // The unlocking of the mine also starts the time from which its patrol is counted.
        Assert.Equal(PlayerInfo.GetTimeNowInLong(), game.Profile.PlayerDataAFK.AFKStartTime);
    }

    [Fact]
    public void Days_are_counted_by_the_calendar_whenever_the_home_opens()
    {
        using var game = new TestGame();
        Scenes.Register("home", () => new SceneObject("Home"));
        void Visit(double hours, int day, bool isNew)
        {
            game.Travel(TimeSpan.FromHours(hours));
            Scenes.Open("home");
            Assert.Equal((day, isNew), (game.Profile.GetCheckInDay(), game.Profile.IsNewDaySession));
        }

        Visit(11.9, 1, true); // 23:54
        Visit(0, 1, false);
        Visit(.2, 2, true); // 00:06
        Visit(72, 3, true); // days without a visit don't count
        Visit(-48, 3, false); // a clock that went back
        // This date is still earlier than the latest visit, yet it counts: the visit with the
        // clock set back has become the one to compare with.
        Visit(24, 4, true);
    }

    [Fact]
    public void Experience_raises_the_level_and_says_so_once()
    {
        using var game = new TestGame();
        var levels = new List<int>();
        game.Profile.OnPlayerLevelUp += levels.Add;

        game.Profile.ReceiveResource(ResourceId.Exp, 99, "campaign");
        // 99 is too little and 599 is enough; the event carries the level reached.
        game.Profile.ReceiveResource(ResourceId.Exp, 500, "campaign");
        Assert.Equal([2], levels);

        game.Restart();
        Assert.Equal(2, game.Profile.PlayerLevel);
    }

    [Fact]
    public void A_new_player_is_of_level_1_by_the_games_own_table()
    {
        // Loads the real tables in place of the test's own, so LoadPlayerInfo has to be called
        // here. The network is declared unreachable before that.
        using var game = new TestEngine(realContent: true);
        NetworkTime.IsNetworkReachable = static () => false;
        Globals.LoadPlayerInfo();
        Assert.Equal(1, Globals.PlayerInfo.PlayerLevel);
    }

    [Fact]
    public void Chapters_below_the_reached_one_count_as_won()
    {
        using var game = new TestGame();
        game.Profile.PlayerData.MainCampaginProgress.Value = 4;
        game.Profile.CompleteCampaign(12);

        game.Restart();

        // Progress 4 means that chapters 1 to 3 are won. Campaign 12 was saved already and keeps
        // its place, and loading adds only the missing 11 and 13 behind it.
        Assert.Equal([12, 11, 13], game.Profile.PlayerData.CompletedCampaignIds);
        Assert.Equal([101, 102, 103], game.Profile.PlayerData.CompletedLevelIds);
    }

    [Fact]
    public void The_next_milestone_is_the_first_unclaimed_one()
    {
        using var game = new TestGame(storage =>
        {
            storage.RewardRawDatas = [new() { ID = 1 }, new() { ID = 2 }];
            storage.LevelRawDatas = [new() { ID = 101, Wave_ID = 1 }, new() { ID = 101, Wave_ID = 2, Milestone_reward = 1 }, new() { ID = 102, Milestone_reward = 2 }];
        });
        var claimed = new List<int>();
        // Claiming is what moves the loop on: an unrecorded claim would bring the same level
        // forever. The wave without a milestone reward is passed over.
        while (game.Profile.GetNextMainCampaginRewardLevelData(out var campaign) is { } level)
        {
            claimed.Add(campaign!.Index);
            game.Profile.SetClaimedMainCampaignReward(level.GetMilestoneRewardId());
        }

        Assert.Equal([1, 2], claimed);
    }

    [Fact]
    public void A_dungeon_remembers_the_best_and_replays_take_nothing_away()
    {
        using var game = StartWithDungeon();
        var progress = game.Profile.CreateNewEventDungeonProgressData(Database.GetEventDungeonUnlockViewState(Dungeon)!);
        // Clears a level, then compares the next level and the completed ones, written together as
        // a string such as "123".
        void Clear(int level, int next, string completed)
        {
            game.Profile.CompleteEventDungeonLevel(Dungeon, level);
            Assert.Equal(next, progress.nextLevel);
            Assert.Equal(completed, string.Concat(Enumerable.Range(1, 3).Where(level => game.Profile.IsEventDungeonLevelCompleted(Dungeon, level))));
        }

        Assert.Equal((3, 1, 0), (progress.maxLevel, progress.nextLevel, progress.unlockedLevel));
        // The completed levels follow one behind: clearing 2 reports only 1, and clearing the last
        // reports all three. The next level stops at 3, the highest, and a replay of a lower one
        // doesn't move it back.
        Clear(1, 2, "");
        Clear(2, 3, "1");
        Clear(1, 3, "1");
        Clear(3, 3, "123");
        Clear(2, 3, "123");
    }

    [Theory, InlineData(5, 5), InlineData(1, 3), InlineData(3, 3)]
    public void A_new_day_fills_the_tickets_up(int owned, int expected)
    {
        using var game = StartWithDungeon();
        var dungeon = Database.GetEventDungeonUnlockViewState(Dungeon)!;
        game.Profile.CreateNewEventDungeonProgressData(dungeon).buyTicketTimes = 2;
        // The first call does today's refresh. The amount is set only afterwards, so the second
        // call shows that the same day gives nothing more.
        game.Profile.CheckAndRefreshEventDungeonData();
        game.Profile.GetResource(Ticket).Value = owned;
        game.Profile.CheckAndRefreshEventDungeonData();
        Assert.Equal(owned, game.Profile.GetResource(Ticket).Value);

        game.Travel(TimeSpan.FromHours(13));
        game.Profile.CheckAndRefreshEventDungeonData();

        // Tickets are filled up to 3 and not added: 1 becomes 3, while 3 and 5 stay. The count of
        // bought tickets starts at 0 again.
        Assert.Equal((expected, 0), (game.Profile.GetResource(Ticket).Value, game.Profile.EventDungeonSaveData.EventDungeonProgress[0].buyTicketTimes));
    }

    [Fact]
    public void A_mail_comes_once_even_if_it_was_deleted()
    {
        using var game = new TestGame();
        var profile = game.Profile;
        profile.AddMail(5, [new(ResourceId.Gold, 7)]);
        profile.AddMail(6, []);
        // Mails with id 0 are not checked for repetition, so both are kept.
        profile.AddMail(0, []);
        profile.AddMail(0, []);
        profile.SetAllMailRead();
        profile.DeleteAllReadMail(); // keeps what holds rewards
        Assert.Equal([5], profile.GetAllMails().Select(mail => mail.Id));

        profile.DeleteMail(5);
        profile.SetMailClaimed(5);
        profile.AddMail(5, []);

        // Deleted mails stay in Mails, hidden from GetAllMails, and that is how the second mail 5
        // is recognised and refused. The four are 5, 6 and twice 0, and a deleted mail can't be
        // claimed.
        Assert.Equal((4, false), (profile.PlayerDataMail.Mails.Count, profile.GetMail(5)!.Claimed));
    }

    [Fact]
    public void A_quest_is_done_today_until_midnight()
    {
        using var game = new TestGame();
        Assert.False(game.Profile.IsQuestCompletedToday(3));
        game.Profile.CompleteQuest(3);
        Assert.True(game.Profile.IsQuestCompletedToday(3));

        game.Travel(TimeSpan.FromHours(12));
        Assert.False(game.Profile.IsQuestCompletedToday(3));
        // Resetting the time doesn't erase that the quest was once completed.
        game.Profile.ResetQuestCompletedTime(3);
        Assert.True(game.Profile.IsQuestEverCompleted(3));
    }
}
