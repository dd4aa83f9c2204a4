/*
 * Uses the testers' instant win, once while packing and once in the middle of a fight, and checks
 * that the run ends on the victory page with the gold of all its waves. The long wait at the end
 * would reveal a run that still goes on.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

public class InstantWinTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Testers_win_at_once_with_all_that_the_waves_give(bool inFight)
    {
        const int chapter = 2;
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible));
        new RunHands(game).Begin(chapter);
        var gold = Globals.PlayerInfo.GetOwnedResourceValue(ResourceId.Gold);
        if (inFight)
        {
            // The fight needs packed weapons and some time, so that the cheat meets monsters and
            // not an empty field.
            new RunPlayer(game).Pack();
            new RunHands(game).GoToBattle();
            game.Wait(4);
        }
        Frame.Run(Globals.CheatInstantWin);
        game.Wait(6);
        Assert.NotNull(Scenes.Find<VictoryPhase>());
        // Summed from the chapter's own data; chapters count from 1, the list from 0.
        var waves = Database.AllCampaigns[chapter - 1].LevelDatas.Sum(static wave => wave.Rewards.Rewards.Where(static reward => reward.Id == ResourceId.Gold).Sum(static reward => reward.Value));
        Assert.Equal(waves, Globals.TotalWaveRewardeds.Where(static reward => reward.Id == ResourceId.Gold).Sum(static reward => reward.Value));
        // At least, because the victory itself may pay more than the waves.
        Assert.True(Globals.PlayerInfo.GetOwnedResourceValue(ResourceId.Gold) >= gold + waves);
        // The first season would take them away.
        Assert.DoesNotContain(Globals.TotalWaveRewardeds, static reward => reward.Id == ResourceId.BattlePassPoint);
        // Nothing of the run goes on behind the page.
        game.Wait(10);
        Assert.Equal(chapter, Globals.GetCurrentCampaign()!.Index);
        Assert.NotNull(Scenes.Find<VictoryPhase>());
        Assert.Empty(game.Errors);
    }
}
