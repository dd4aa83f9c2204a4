/*
 * Starts a first run, goes to battle with nothing packed and expects the Prepare phase again
 * within 45, though the hero's health can't fall below 1.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

public class BarePawsTests
{
    [Fact]
    public void Beginners_can_not_fall_and_yet_a_fight_without_weapons_ends()
    {
        using var game = new HeadlessGame();
        var hands = new RunHands(game);
        new Script(game).Play("wait 2; run 1; wait 3");
        Assert.True(Globals.GetPlayerUnit(1)!.Unit.health.CanNotBellow1);
        hands.GoToBattle();
        Assert.True(game.WaitUntil(static () => Globals.GamePhase == GamePhase.Prepare, 45));
        Assert.Empty(game.Errors);
    }
}
