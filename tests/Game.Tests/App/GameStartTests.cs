using Mislaid.Shots;

namespace Game.Tests.App;

public class GameStartTests
{
    [Fact]
    public void TheGameStartsAndDrawsItsFirstScene()
    {
        using var game = new HeadlessGame();
        game.Wait(1);
        using var picture = SKBitmap.FromImage(game.Draw());

        Assert.Empty(game.Errors);
        Assert.InRange(picture.Pixels.Distinct().Count(), 100, int.MaxValue);
    }
}
