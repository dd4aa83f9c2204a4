/*
 * Fills a bin with recycled value, lets it continue once and compares what is left in it with the
 * list of steps it returns. Both must tell the same story: the level reached equals the number of
 * steps that complete one.
 */
namespace Game.Tests.Combat;

public class RecycleProgressTests
{
    /// <summary>
    /// In the last row 100 pays 10, 20, 30 and 30 again, which leaves 10 and five of nine charges.
    /// </summary>
    [Theory]
    [InlineData(35, 2, false, 2, 5, 0)] // 10 and 20 are full, 5 of 30 remain
    [InlineData(35, 1, false, 1, 25, 0)] // no charge for the second: it waits full
    [InlineData(35, 0, true, 2, 5, 0)]
    [InlineData(9, 2, false, 0, 9, 2)]
    [InlineData(100, 9, false, 4, 10, 5)] // beyond the table the last target stays
    public void What_is_recycled_fills_levels_as_long_as_charges_last(float value, int charges, bool isUnlimited, int level, float rest, int chargesLeft)
    {
        var bin = new RecycleProgress(new([10, 20, 30])) { Value = value, RemainCharges = charges, IsUnlimited = isUnlimited };
        var way = bin.Continue(.5f);
        Assert.Equal((level, rest, chargesLeft), (bin.Level, bin.Value, bin.RemainCharges));
        Assert.Equal(level, way.Count(part => part.CompletesLevel));
        Assert.Equal((.5f, bin.Share), (way[0].Start, way[^1].End));

        if (bin.IsFull)
        {
            // Only the row left with 25 against a target of 20 and no charge comes here.
            bin.RemainCharges = 1;
            Assert.True(bin.Continue(1)[0].CompletesLevel, "a new charge pays for what waited");
        }
    }
}
