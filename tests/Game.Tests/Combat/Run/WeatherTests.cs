/*
 * Loads a chapter with weather and reads the hero's EnemySlowBonus to see that a new wave's effect
 * replaces the one before instead of adding to it.
 */
using Game.Combat;
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

public class WeatherTests
{
    [Fact]
    public void Each_wave_brings_its_weather_and_takes_back_the_last_one()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
        Globals.SetCampaign(Database.AllCampaigns[4], wave: 0, isContinuing: false);
        AdditiveSceneLoader.LoadScene("Gameplay", LoadingSceneSettings.Default);
        Assert.True(game.WaitUntil(() => RunHands.IsPacking));
        Assert.Equal(.08f, Slowness(), .001f);
        Globals.IncreaseWave();
        game.Step(3);
        // Still .08 and not .16, so the first wave's bonus was taken back.
        Assert.Equal(.08f, Slowness(), .001f);
        Globals.GetPlayerUnit(1)!.Object.Require<EnviromentSkillManager>().Cancel();
        game.Step(3);
        Assert.Equal(0, Slowness(), .001f);

        static float Slowness() => Globals.GetPlayerUnit(1)!.StatHolder.GetValue(StatName.EnemySlowBonus);
    }
}
