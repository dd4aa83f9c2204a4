/*
 * Tests the weighted pick and the percentage rolls with a generator whose draws are known. Each
 * test puts a Draws into the shared Rng.Source, and Dispose clears it afterwards so that the fixed
 * draws don't leak into other tests.
 */
namespace Game.Tests.Data;

public sealed class RandomTests : IDisposable
{
    public void Dispose() => Rng.Source = null;

    /// <summary>
    /// The weights 1 and 3 add up to 4, so the first entry owns the draws below .25 and the second
    /// owns .25 and above. Entries with a weight of zero or less are not picked, even at the ends
    /// of the range. If no weight is left, the fallback '-' is returned.
    /// </summary>
    [Theory]
    [InlineData(0, 1f, 3f, 0f, 'a')]
    [InlineData(.24f, 1f, 3f, 0f, 'a')]
    [InlineData(.25f, 1f, 3f, 0f, 'b')]
    [InlineData(1, 1f, 3f, 0f, 'b')]
    [InlineData(0, 0f, 0f, 5f, 'c')]
    [InlineData(1, 0f, -1f, 5f, 'c')]
    [InlineData(.5f, 0f, 0f, 0f, '-')]
    public void A_weighted_pick_takes_its_share(float draw, float a, float b, float c, char expected)
    {
        Rng.Source = new Draws(draw);

        Assert.Equal(expected, Helper.RandomWithWeight([new Entry('a', a), new Entry('b', b), new Entry('c', c)], '-'));
    }

    [Fact]
    public void A_certain_roll_fails_only_on_the_very_end()
    {
        // A draw of 1 is the highest the generator can give. There Roll01(1) fails while
        // Roll100(100) still succeeds.
        Rng.Source = new Draws(1);
        Assert.False(Helper.Roll01(1));
        Assert.True(Helper.Roll100(100));
        Rng.Source = new Draws(0);
        Assert.False(Helper.Roll100(0));
        Assert.False(Helper.Roll01(0));
    }

    sealed record Entry(char Value, float Weight) : IHasWeight<char>;

    /// <summary>Always draws the same part of the range.</summary>
    sealed class Draws(float part) : Random
    {
        /// <summary>
        /// Random.Next excludes its upper bound, so a part of 1 is held at maxValue - 1.
        /// </summary>
        public override int Next(int maxValue) => Math.Min((int)(part * maxValue), maxValue - 1);
        public override int Next(int minValue, int maxValue) => minValue + Next(maxValue - minValue);
    }
}
