/*
 * Feeds one scale a series of merges and compares the factors: 12 half tones double it and are the
 * top, and 1.6 s of rest bring back 1.
 */
using Game.Combat;

namespace Game.Tests.Combat.Gears;

public sealed class RisingScaleTests
{
    [Fact]
    public void Quick_merges_climb_and_a_pause_begins_anew()
    {
        var scale = new RisingScale();
        foreach (var (level, seconds, halfTones) in ((int, double, int)[])[(1, 0, 0), (1, 1, 2), (2, 2.4, 3), (3, 3, 5), (5, 3.2, 0), (1, 3.3, 9), (1, 3.4, 12), (1, 3.5, 12), (1, 5.1, 0)])
            Assert.Equal(MathF.Pow(2, halfTones / 12f), scale.Next(level, seconds), .0001f);
    }
}
