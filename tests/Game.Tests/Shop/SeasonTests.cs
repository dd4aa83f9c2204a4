/*
 * Plays the battle pass through its two seasons of 28 days: points, quests, claims, purchases, the
 * mail with what was left unclaimed, and what survives kills, damaged saves and wrong clocks.
 * Begin makes a game with small tables, and the season opens only at a Visit after the first
 * chapter is won. Visit refreshes the events, which is also where an old season gives way to the
 * next, so the tests move the clock by Travel, Restart or Kill and then visit. Season reads the
 * current payload anew, since one held from before still belongs to its old season.
 */
using Game.BattlePass;
using Game.Tests.Services;

namespace Game.Tests.Shop;

public class SeasonTests
{
    const int Spring = 1, Autumn = 2, Errand = 7, Dungeons = 8, Premium = 1801, Luxury = 1802, Gold = 901, Gems = 902, Box = 903;

    [Fact]
    public void A_season_counts_pays_and_ends_once()
    {
        using var game = Begin();
        using var publisher = new TestPublisher();
        // These points come before any season is open and must not count: Points is still 0 when
        // Spring begins.
        game.Profile.ReceiveResource(ResourceId.BattlePassPoint, 500, "");
        Visit();
        Assert.False(BattlePassService.TryGetPayload(out _));

        // Five of the ten gems that the errand asks for, so it can't be claimed in either case.
        Play(gems: 5); // before the season
        game.Profile.IncreaseMainCampaignProgress();
        Visit();
        var spring = Season();
        Assert.Equal((Spring, 0, 1, true), (spring.EventId, BattlePassService.Points, BattlePassService.CurrentStage(spring), spring.shouldOpenBanner));
        Assert.False(BattlePassService.CanClaimAnyStage() || BattlePassService.CanClaimAnyQuest());

        Play(gems: 10);
        Assert.True(BattlePassService.CanClaimAnyQuest());
        Earn(250);
        // 250 points fill two levels of 100 and leave 50 of 100 in the third.
        Assert.Equal((3, (50, 100)), (BattlePassService.CurrentStage(spring), BattlePassService.GetPoint(spring, 3)));
        spring.ClaimFree(2);
        // The second claim of the same level must change nothing; the mail at the end would show a
        // difference.
        spring.ClaimFree(2);
        // Drops what was told so far, so that only the events of the purchase are compared below.
        publisher.Events.Clear();
        Database.AllShopPacks[Premium].Claim();
        Assert.Equal(["season_pass_purchased", "season_pass_level_up", "season_pass_level_up", "season_pass_level_up"], Told());
        Assert.True(spring.HasPremiumPurchased);

        // Day 27 of 28 is still Spring, and the claim and the purchase have to come back from the
        // save.
        game.Restart(TimeSpan.FromDays(27));
        Visit();
        Assert.Equal((Spring, true, true), (Season().EventId, Season().HasFreeClaimed(2), Season().HasPremiumPurchased));
        using var nextPublisher = new TestPublisher();
        game.Travel(TimeSpan.FromDays(2));
        Visit();
        // The second visit must not end Spring again: Single below fails if the finish is told
        // twice.
        Visit();
        Assert.Contains(@"'param2':3,'param3':0,'extra1':'{\'track_type\':[\'free\',\'premium\']}'", nextPublisher.Events.Single(told => told.StartsWith("season_pass_finished")));
        // The errand, both rewards of the first level, and what was left of the second.
        Assert.Equal([(ResourceId.BattlePassPoint, 100), (ResourceId.Gold, 10), (ResourceId.Gems, 3), (ResourceId.Gems, 3)], game.Profile.GetMail(101)!.Rewards.Select(reward => (reward.Id, reward.Value)));
        // The errand that was finished in Spring must not be claimable in Autumn.
        Assert.Equal((Autumn, 0, false), (Season().EventId, BattlePassService.Points, BattlePassService.CanClaimAnyQuest()));

        // There is no third season, and none comes again. What is left of the last one came by mail.
        Play(gems: 10);
        Assert.True(BattlePassService.CanClaimAnyQuest());
        game.Travel(TimeSpan.FromDays(40));
        Visit();
        // With no season to follow, the ended Autumn stays the current payload, and its mail holds
        // only the 100 points of the errand because no level was reached.
        Assert.Equal((Autumn, true), (Season().EventId, Season().IsSessionEnded));
        Assert.Equal((100, false), (Assert.Single(game.Profile.GetMail(102)!.Rewards).Value, BattlePassService.CanClaimAnyQuest()));
        Assert.Empty(game.Errors);

        // Gives the gems and takes them back, so the balance stays as it was and only the spending
        // is left for the quest to count.
        void Play(int gems)
        {
            game.Profile.ReceiveResource(ResourceId.Gems, gems, "");
            game.Profile.ReceiveResource(ResourceId.Gems, -gems, "");
        }

        // An event's name is its text up to the first space; events that don't concern the season
        // are left out.
        IEnumerable<string> Told() => publisher.Events.Select(told => told.Split(' ')[0]).Where(name => name.StartsWith("season"));
    }

    [Fact]
    public void Dungeons_that_were_won_for_one_season_leave_the_next_its_quest()
    {
        using var game = Begin();
        game.Profile.IncreaseMainCampaignProgress();
        for (var season = Spring; season <= Autumn; season++)
        {
            Visit();
            var quest = Season().GetQuestTracking(Dungeons)!;
            // Three dungeons were won in Spring, so a count over the player's whole life would
            // show 3 here when Autumn begins.
            Assert.Equal((season, 0), (Season().EventId, BattlePassService.GetQuestProgress(quest)));
            for (var i = 0; i < 3; i++) game.Profile.ReportDungeonResult(1, 1, isWon: true);
            Assert.True(BattlePassService.IsQuestClaimable(Season(), quest));
            // One day more than a season lasts, so the next Visit opens the following one.
            game.Restart(TimeSpan.FromDays(29));
        }
    }

    /// <summary>
    /// The three levels take 300 points. With premium from the start, 250 + 100 leaves 50, which
    /// fills the first box, and 300 + 20 + 10 leaves 30. Without it, the 50 that spill over as the
    /// last level fills are lost, and only the later 40 count.
    /// </summary>
    [Theory]
    // What was earned, with the premium track from the beginning or bought at last; then the box and how full it is.
    [InlineData(true, new[] { 250, 100 }, 1, 50, true)]
    [InlineData(true, new[] { 300, 20, 10 }, 1, 30, false)]
    // Who pays later gets what came after the last level was complete.
    [InlineData(false, new[] { 250, 100, 40 }, 1, 40, false)]
    public void Points_beyond_the_last_level_fill_boxes(bool paysFirst, int[] gains, int box, int filled, bool isFull)
    {
        using var game = Begin();
        game.Profile.IncreaseMainCampaignProgress();
        Visit();
        if (paysFirst) Season().PurchasePremium();
        foreach (var gain in gains) Earn(gain);
        // Until premium is bought nothing counts as extra, so there is no box to claim however
        // many points came.
        if (!paysFirst) Assert.Equal((0, false), (Season().ExtraPoint, BattlePassService.CanClaimChest()));
        if (!paysFirst) Season().PurchasePremium();
        Assert.Equal((box, (filled, 50), isFull), (BattlePassService.CurrentExtraStage(Season()), BattlePassService.GetExtraPoint(Season()), BattlePassService.CanClaimChest()));
        if (!isFull) return;
        // 50 + 70 makes 120 extra points. Claiming the first box uses 50 of them, and 70 of the 80
        // for the second remain.
        Earn(70);
        Season().ClaimExtra(1);
        Assert.Equal((2, (70, 80), false), (BattlePassService.CurrentExtraStage(Season()), BattlePassService.GetExtraPoint(Season()), BattlePassService.CanClaimChest()));
    }

    /// <summary>
    /// The mark of a claim and its gold have to reach the disk together. After a kill before the
    /// save both are gone and the claim can be repeated; after a kill behind the save both are
    /// there.
    /// </summary>
    [Fact]
    public void A_kill_neither_takes_a_reward_nor_gives_it_twice()
    {
        using var game = Begin();
        game.Profile.IncreaseMainCampaignProgress();
        Visit();
        Earn(150);
        game.Wait(SaveManager.Instance.Finish());
        Claim();
        game.Kill();
        Visit();
        Assert.Equal((false, 0), (Season().HasFreeClaimed(1), game.Profile.GetOwnedResourceValue(ResourceId.Gold)));
        Claim();
        game.Wait(SaveManager.Instance.Finish());
        game.Kill();
        Visit();
        Assert.Equal((true, 10), (Season().HasFreeClaimed(1), game.Profile.GetOwnedResourceValue(ResourceId.Gold)));

        // Does both halves of a claim, since ClaimFree only sets the mark and the reward pack
        // gives the 10 gold.
        void Claim()
        {
            Season().ClaimFree(1);
            Database.AllRewardPacks[Gold].Reward("");
        }
    }

    /// <summary>
    /// The restart lets the purchase be read from disk, and the next save puts that good state into
    /// the copy. Only then is the text broken and saved. With the copy premium comes back; without
    /// it Spring starts again unpaid.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_season_that_cant_be_read_comes_back_from_its_copy_or_begins_anew(bool hasCopy)
    {
        using var game = Begin();
        game.Profile.IncreaseMainCampaignProgress();
        Visit();
        Season().PurchasePremium();
        game.Restart();
        game.Profile.SaveSeason();
        game.Wait(SaveManager.Instance.Finish()); // and copies what the start has read
        game.Profile.PlayerDataSeason.Texts["event_payload_battle_pass"] = "{\"cycleEndUtc\":17?";
        game.Profile.SaveSeason();
        game.Wait(SaveManager.Instance.Finish());
        if (!hasCopy) File.Delete(Path.Combine(game.SaveFolder, "Copies", "PlayerDataSeason.dat"));
        game.Kill();
        Visit();
        // A second visit must not report the damage again. Errors belongs to the running engine,
        // so only what came after the kill is counted.
        Visit();
        Assert.Equal((Spring, hasCopy), (Season().EventId, Season().HasPremiumPurchased));
        Assert.Contains("is damaged", Assert.Single(game.Errors));
    }

    /// <summary>
    /// The kill comes either right after the visit that changes the season or five frames later. In
    /// both cases Autumn must start at 0, and the one completed level of Spring, 10 gold, must lie
    /// in the mail exactly once.
    /// </summary>
    [Theory, InlineData(0), InlineData(5)]
    public void A_kill_as_a_new_season_begins_neither_loses_the_last_ones_rewards_nor_keeps_its_points(int framesLater)
    {
        using var game = Begin();
        game.Profile.IncreaseMainCampaignProgress();
        Visit();
        Earn(150);
        game.Restart(TimeSpan.FromDays(29));
        Visit();
        game.Step(framesLater);
        game.Kill();
        Visit();
        Assert.Equal((Autumn, 0), (Season().EventId, BattlePassService.Points));
        Assert.Equal(10, Assert.Single(game.Profile.GetMail(101)!.Rewards).Value);
    }

    [Fact]
    public void A_track_that_was_paid_for_after_the_end_belongs_to_the_next_season()
    {
        using var game = Begin();
        game.Profile.IncreaseMainCampaignProgress();
        Visit();
        var spring = Season();
        game.Travel(TimeSpan.FromDays(28));
        // Ends Spring without a Visit, so that the pack is claimed between the two seasons. The
        // purchase must not go to the ended payload but wait for Autumn.
        EventEntry.Instance!.ValidateEndBattlePass();
        Database.AllShopPacks[Premium].Claim();
        Assert.Equal((true, false), (spring.IsSessionEnded, spring.HasPremiumPurchased));
        game.Restart(TimeSpan.FromDays(1));
        Visit();
        Assert.Equal((Autumn, true), (Season().EventId, Season().HasPremiumPurchased));
    }

    [Fact]
    public void A_season_of_an_earlier_version_goes_on()
    {
        using var game = Begin();
        game.Profile.IncreaseMainCampaignProgress();
        Visit();
        Earn(150);
        Season().ClaimFree(1);
        // It lay in the preferences then, and as new as the last claim only in the profile.
        foreach (var (key, text) in game.Profile.PlayerDataSeason.Texts) Preferences.Set(key, text);
        // ClaimFree doesn't compare points: 150 fill only the first level, yet the second is
        // marked. That mark is missing from the preferences, so finding it later shows that the
        // profile's newer state was taken.
        Season().ClaimFree(2);
        game.Profile.PlayerDataSeason.BattlePass = Season();
        game.Profile.PlayerDataSeason.Texts.Clear();
        game.Profile.SaveSeason();
        Preferences.Flush();

        game.Restart(TimeSpan.FromDays(1));
        Visit();
        Assert.Equal((Spring, 150, true), (Season().EventId, BattlePassService.Points, Season().HasFreeClaimed(2)));
        // 1 + 28 days are past the end, so the season that was carried over must still close on
        // time.
        game.Restart(TimeSpan.FromDays(28));
        Visit();
        Assert.Equal(Autumn, Season().EventId);
    }

    [Fact]
    public void A_season_keeps_its_quests_when_newer_tables_ask_for_them_in_others()
    {
        var isUpdated = false;
        using var game = Begin(storage =>
        {
            // The tables are built again at each start of the engine and this lambda reads
            // isUpdated then, so the errand's row is missing from the restart on and not before.
            if (isUpdated) storage.BattlePassQuestRawDatas = [.. storage.BattlePassQuestRawDatas!.Where(row => row is not { Pass_ID: Spring, Quest_ID: Errand })];
        });
        game.Profile.IncreaseMainCampaignProgress();
        Visit();
        game.Profile.ReceiveResource(ResourceId.Gems, -10, "");
        isUpdated = true;
        game.Restart();
        Visit();
        Assert.Equal([Errand, Dungeons], BattlePassService.QuestsOf(Season()).Select(row => row.Quest_ID));
        game.Travel(TimeSpan.FromDays(29));
        Visit();
        // The errand was finished by spending ten gems, so its 100 points are still owed though
        // the row is gone from Spring.
        Assert.Equal(100, Assert.Single(game.Profile.GetMail(101)!.Rewards).Value);
    }

    [Fact]
    public void A_clock_that_was_ahead_for_a_visit_makes_no_season_longer()
    {
        using var game = Begin();
        game.Profile.IncreaseMainCampaignProgress();
        Visit();
        // 1100 days ahead lets Autumn begin with an end that lies years away once the clock is
        // right again. The time that remains must then be cut to at most 28 days, or the season
        // would not be over 29 days later.
        game.Restart(TimeSpan.FromDays(1100));
        Visit();
        Assert.Equal(Autumn, Season().EventId);
        game.Restart(TimeSpan.FromDays(-1100));
        game.Step(3);
        Visit();
        Assert.InRange(Season().RemainingSeconds, 1, 28 * 86400);
        game.Travel(TimeSpan.FromDays(29));
        Visit();
        Assert.True(Season().IsSessionEnded);
    }

    [Fact]
    public void A_wrong_clock_that_the_network_puts_right_ends_no_season()
    {
        using var game = Begin();
        game.Profile.IncreaseMainCampaignProgress();
        Visit();
        Season().PurchasePremium();
        game.Restart(TimeSpan.FromDays(40));
        // Visit isn't used here, because it would refresh the events at once by the wrong clock.
        // The scene is opened, and the clock is put right before a frame runs; Spring and its
        // premium must survive that.
        BattlePassFeature.Begin();
        Scenes.Register("Home", static () => new SceneObject("Home"));
        Scenes.Open("Home");
        game.Travel(TimeSpan.FromDays(-40)); // its first answer
        game.Step(5);
        Assert.Equal((Spring, false, true), (Season().EventId, Season().IsSessionEnded, Season().HasPremiumPurchased));
    }

    /// <summary>
    /// Update runs last and so can change the rows set here. The whole lambda runs again at each
    /// restart, so the tables don't keep anything from the run before.
    /// </summary>
    static TestGame Begin(Action<RawDataStorage>? update = null) => new(storage =>
    {
        storage.CurrencyRawDatas = [.. storage.CurrencyRawDatas!, new() { Id = ResourceId.BattlePassPoint, Limit = -1 }];
        storage.RewardRawDatas =
        [
            new() { ID = Gold, Reward = [ResourceId.Gold, 10] }, new() { ID = Gems, Reward = [ResourceId.Gems, 3] }, new() { ID = Box, Reward = [ResourceId.Gold, 1, ResourceId.Gems, 1] },
            new() { ID = 904, Reward = [ResourceId.BattlePassPoint, 100] },
        ];
        storage.QuestRawDatas = [new() { ID = Errand, Condition_Type = (int)QuestDefines.UseResource, Quest_Target = $"{ResourceId.Gems}", Count = 10 }, new() { ID = Dungeons, Condition_Type = (int)QuestDefines.CampaignResult, Quest_Target = "-1;-1;1;1", Count = 3 }];
        storage.MailRawDatas = [new() { ID = 101 }, new() { ID = 102 }];
        storage.ShopRawDatas = [new() { Active = true, Id = Premium, GroupId = Premium, IsIap = true, IapProductId = "premium" }, new() { Active = true, Id = Luxury, GroupId = Luxury, IsIap = true, IapProductId = "luxury" }];
        storage.BattlePassRawDatas =
        [
            new() { Pass_ID = Spring, Is_Luxury = true, Chapter_Unlock = 11, Duration = 28, TrackingName = "spring", End_Mail_ID = 101, Buy_Shop_ID = Premium, Luxury_Buy_Shop_ID = Luxury },
            new() { Pass_ID = Autumn, Chapter_Unlock = 11, Duration = 28, TrackingName = "autumn", End_Mail_ID = 102, Buy_Shop_ID = Premium },
        ];
        // Each season gets three levels of 100 points and two boxes of 50 and 80. The boxes count
        // their Pass_Level from 1 again and differ from the levels only by Is_Extra.
        storage.BattlePassLevelRawDatas = [.. new[] { Spring, Autumn }.SelectMany(season => Enumerable.Range(1, 3)
            .Select(level => new BattlePassLevelData { Pass_ID = season, Pass_Level = level, BP_Count = 100, Free_Reward_ID = Gold, Premium_Reward_ID = Gems, Luxury_Reward_ID = Gems })
            .Append(new() { Pass_ID = season, Pass_Level = 1, BP_Count = 50, Is_Extra = true, Extra_Reward_ID = Box })
            .Append(new() { Pass_ID = season, Pass_Level = 2, BP_Count = 80, Is_Extra = true, Extra_Reward_ID = Box }))];
        storage.BattlePassQuestRawDatas = [.. from season in new[] { Spring, Autumn } from quest in new[] { Errand, Dungeons } select new BattlePassQuestData { Pass_ID = season, Quest_ID = quest, Reward_ID = 904 }];
        update?.Invoke(storage);
    });

    /// <summary>What happens when the player comes home.</summary>
    static void Visit()
    {
        if (EventEntry.Instance is null) BattlePassFeature.Begin();
        EventEntry.Instance!.ForceRefreshAllEvent();
    }

    static void Earn(int points) => Globals.PlayerInfo.ReceiveResource(ResourceId.BattlePassPoint, points, "");

    /// <summary>
    /// Fails the test where no season is open, so callers can use the result without a check.
    /// </summary>
    static BattlePassPayload Season()
    {
        Assert.True(BattlePassService.TryGetPayload(out var payload));
        return payload!;
    }
}
