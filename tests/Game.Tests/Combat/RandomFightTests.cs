/*
 * Lets RandomFights play twenty fights, starting at number 2000, in one headless game, which must
 * report no errors.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat;

public class RandomFightTests
{
    /// <summary>For a thousand: tools/Shots "wait 5; fights 1000".</summary>
    [Fact]
    public void Whoever_meets_whom_every_fight_comes_to_an_end()
    {
        using var game = new HeadlessGame();
        game.Wait(2);
        new RandomFights(game).Play(20, first: 2000);
        Assert.Empty(game.Errors);
    }
}
