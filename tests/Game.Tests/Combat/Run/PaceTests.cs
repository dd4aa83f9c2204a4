/*
 * Plays a run headlessly and measures in unscaled time that the first gear is in place within 2
 * seconds of tapping Play, and the traits within 3 seconds of the last removal from Team.TeamB.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

public class PaceTests
{
    [Fact]
    public void Nobody_waits_long_for_a_gear_or_for_traits()
    {
        using var game = new HeadlessGame();
        Assert.True(game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible));
        game.Wait(1);
        var asked = Time.UnscaledNow;
        game.Tap("Play");
        Assert.True(game.WaitUntil(static () => RunHands.IsPacking && CounterDropArea.Instance!.GetAllGears().Exists(static gear => gear.Object.Scale.X > .9f)));
        Assert.InRange(Time.UnscaledNow - asked, 0, 2);

        double lastKill = 0;
        // Every removal overwrites the time, so the last one counts.
        ListUnits.GetByTeam(Team.TeamB).OnRemove += _ => lastKill = Time.UnscaledNow;
        new RunPlayer(game).PlayToTraits();
        Assert.InRange(Time.UnscaledNow - lastKill, 0, 3);
    }
}
