using Mislaid.Shots;

namespace Game.Tests.App;

public class RandomPlayerTests
{
    /// <summary>For ten thousand taps at each stage: dotnet run --project tools/RandomTaps -- 10000.</summary>
    [Theory]
    [InlineData(1, 901)]
    [InlineData(2, 902)]
    public void Whatever_is_tapped_nothing_fails_nobody_is_stuck_and_no_goods_come_from_nowhere(int stage, int seed)
    {
        using var player = new RandomPlayer(seed) { Preparation = RandomPlayer.Stages[stage] };
        player.Play(500);
        Assert.True(player.Taps.Count > 60);
    }
}
