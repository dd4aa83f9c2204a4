/*
 * Checks the opening cutscene: where a tap leads, how it plays for a new player, and how it
 * catches up with a player who reaches home without it. Two flags matter: the profile's says that
 * the opening needn't be played again, FTUECutscene.IsCompleted that it has really ended.
 */
using Game.Intro;
using Mislaid.Shots;

namespace Game.Tests.Narrative;

public class IntroTests
{
    [Theory]
    [InlineData(4.5f, 12f)] // 5 comes by itself
    [InlineData(19.5f, 20f)] // the last one always counts
    [InlineData(20.5f, null)]
    public void A_tap_leads_to_the_next_moment_that_is_not_reached_at_once_anyway(float time, float? point) => Assert.Equal(point, FTUECutscene.FindSkip([5, 12, 20], time));

    [Fact]
    public void The_opening_plays_once_to_its_end_and_leads_into_the_run()
    {
        using var game = new HeadlessGame(isNew: true, halfArt: true);
        // The save file must be loaded before the profile is asked. The profile's flag is set
        // while the opening still runs, as the next lines show, so it won't be played a second
        // time.
        Assert.True(game.WaitUntil(() => LoadingScreen.AlreadLoadSaveFile && Globals.PlayerInfo.IsFTUECutsceneCompleted()));
        Assert.False(FTUECutscene.ShouldPlay());
        Assert.False(FTUECutscene.IsCompleted);
        var begun = Time.UnscaledNow;
        Assert.True(game.WaitUntil(() => FTUECutscene.IsCompleted, seconds: 30));
        // Measured in unscaled time, so a changed Time.Scale can't bend the result.
        Assert.InRange(Time.UnscaledNow - begun, 20, 30);
        Assert.True(game.WaitUntil(() => !LoadingScreen.Visible));
        Assert.Equal(("Gameplay", 1), (Scenes.Active.Name, Time.Scale));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Who_comes_home_without_it_sees_it_there_and_begins_the_first_run()
    {
        using var game = new HeadlessGame(halfArt: true);
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
        // Switched back only after the first arrival at home; loading Home once more then shows
        // the opening there.
        BootLoader.SkipsFirstFight = FTUECanvasManager.IsSilent = false;
        Assert.True(AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default));
        // This flag tells that the opening has begun, so Escape has something to skip.
        Assert.True(game.WaitUntil(() => Globals.PlayerInfo.IsFTUECutsceneCompleted()));
        game.Wait(.1);
        game.Key("Escape");
        Assert.True(game.WaitUntil(() => Globals.IsGameplayNow() && !LoadingScreen.Visible, seconds: 20));
        Assert.Equal(Database.AllCampaigns[0], Globals.Campaign);
        Assert.Empty(game.Errors);
    }
}
