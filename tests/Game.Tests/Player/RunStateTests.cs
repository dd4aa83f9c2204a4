/*
 * Checks the state of a run that Globals keeps in static members: what starting a chapter or a
 * dungeon sets, how the rewards of a wave are claimed and summed up, and how the run is named for
 * tracking. The formatting of stats and the formulas for damage and healing are checked here too
 * and need no run. Because the state outlives a test, each one sets what it depends on, and the
 * dungeon test finally goes back to a normal campaign.
 */
namespace Game.Tests.Player;

public class RunStateTests
{
    [Theory, InlineData(1, false), InlineData(2, true), InlineData(3, true)]
    public void Only_a_chapter_that_is_new_to_the_player_is_tracked(int chapter, bool tracked)
    {
        // Only id 102 gets levels, two of them, so chapter 2 is the one that isn't at its last
        // level when it starts at wave 0.
        using var game = new TestGame(storage => storage.LevelRawDatas = [new() { ID = 102, Wave_ID = 1 }, new() { ID = 102, Wave_ID = 2 }]);
        // Puts the first chapter behind the player, which leaves 2 and 3 as new.
        game.Profile.IncreaseMainCampaignProgress();
        // Added only to see that starting a campaign empties it.
        Globals.NewGearThisWave.Add(5);

        Globals.SetCampaign(Database.AllCampaigns[chapter - 1], 0, isContinuing: false);

        Assert.Equal((tracked, "campaign", 1f, 0), (Globals.ShouldTrackLevel, Globals.RewardPlacement, Globals.GameplayRewardMultiplier, Globals.NewGearThisWave.Count));
        Assert.Equal(chapter != 2, Globals.IsLastLevel);
        Assert.Equal($$"""{"m":"m","l":{{chapter}},"ch":1}""", Globals.GetModeContext(Globals.GetChunk1Number()));
    }

    /// <summary>
    /// A dungeon id that matches no known kind falls back to the plain name.
    /// </summary>
    [Theory, InlineData(40301, "dungeon_fire"), InlineData(40999, "dungeon")]
    public void A_dungeon_run_names_itself_and_may_give_double(int dungeon, string placement)
    {
        using var game = new TestGame();
        Globals.DungeonRewardBoost = true;
        Globals.SetEventDungeonCampaign(new() { Id = dungeon }, 4, 0, isContinuing: false);
        // Switched off before anything is claimed: the doubling was fixed when the run began, so
        // 50 still becomes 100.
        Globals.DungeonRewardBoost = false;
        Globals.TotalWaveRewardeds.Clear();
        Globals.WinWaveRewards = [new(ResourceId.Gold, 50), new(ResourceId.CombatGold, 9)];

        Globals.ClaimWinWaveRewardPack();
        // The second claim must add nothing, or the gold would be 200.
        Globals.ClaimWinWaveRewardPack();

        Assert.Equal((placement, 100), (Globals.RewardPlacement, game.Profile.GetResource(ResourceId.Gold).Value));
        Assert.Equal($$"""{"m":"d_{{dungeon}}","l":4,"ch":2}""", Globals.GetModeContext(Globals.GetChunk2Number()));
        Globals.TotalWaveRewardeds.Add(new(ResourceId.Gold, 30));
        Globals.TotalWaveRewardeds.Add(new(4711, 1)); // from tables that have changed since
        // 100 claimed and 30 added are merged to 130. The combat gold from the wave doesn't
        // appear, and the unknown id is kept without an error.
        Assert.Equal([(ResourceId.Gold, 130), (4711, 1)], Globals.GenerateLootRewards().Rewards.Select(reward => (reward.Id, reward.Value)));
        Globals.SetCampaign(Database.AllCampaigns[0], 0, isContinuing: false);
        Assert.False(Globals.IsEventDungeonCampaign);
    }

    /// <summary>
    /// A percentage is multiplied by 100 but gets no sign of its own, and even 0 gets a plus or
    /// minus if a prefix is wanted. The two methods part at -12.5: the first rounds it to a whole
    /// number, the second keeps the decimal.
    /// </summary>
    [Theory]
    [InlineData(.25f, true, true, "+25", "+25")]
    [InlineData(.5f, false, false, "0.5", "0.5")]
    [InlineData(.95f, false, false, "1", "1")]
    [InlineData(0, false, true, "-0", "-0")]
    [InlineData(-12.5f, false, true, "-13", "-12.5")]
    public void Stats_are_written_with_few_decimals(float value, bool percent, bool prefix, string expected, string withDecimal)
    {
        using var game = new TestEngine();
        Assert.Equal((expected, withDecimal), (Globals.FormatStatValue(value, percent, prefix), Globals.FormatStatValue1(value, percent, prefix)));
    }

    [Fact]
    public void Elements_strengthen_a_hit_or_stop_it()
    {
        var hit = DamageCalculationVariables.Default with { Attack = 10 };
        Assert.Equal(new() { Damage = 10 }, Globals.CalculateDamage(hit));
        // 45 is 10 * (1 + .5) * (1 + 2).
        Assert.Equal(new() { Damage = 45, IsEffective = true }, Globals.CalculateDamage(hit with { ElementalCounter = .5f, ElementalDamageMultiplier = 2 }));
        Assert.Equal(new() { IsImmue = true }, Globals.CalculateDamage(hit with { ElementalReduction = 1 }));
        // 12 from the skill and a tenth of 200; the attack of 99 adds nothing as long as no share
        // of it is set.
        Assert.Equal(32, Globals.CalculateHeal(HealCalculationVariables.Default with { Skill = 12, MaxHp = 200, MaxHpPercent = .1f, Attack = 99 }).Amount);
    }
}
