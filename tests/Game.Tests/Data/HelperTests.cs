/*
 * Checks the helpers that write numbers and times, the geometry tests for shapes, rays and cells,
 * and the movement of one object towards another. Most tests are tables in which a row gives the
 * input and the exact result. The tests that format text or move objects run inside a TestEngine,
 * which is disposed when the test ends; the geometry tests call static functions and need no
 * engine. The movement test drives time itself by stepping the engine.
 */
namespace Game.Tests.Data;

public class HelperTests
{
    /// <summary>
    /// Below ten thousand the fraction is cut, so 9999.9 gives 9,999. Above that the shortened
    /// number is rounded, and it may climb to the next letter: 999499 stays 999K but 999999 becomes
    /// 1M. A minus sign uses up one of the five characters, which is why 12345 keeps a decimal as
    /// 12.3K and -12345 has to drop it as -12K.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(9999.9, "9,999")]
    [InlineData(-3.7, "-3")]
    [InlineData(10000, "10K")]
    [InlineData(12345, "12.3K")]
    [InlineData(-12345, "-12K")]
    [InlineData(99999, "100K")]
    [InlineData(999499, "999K")]
    [InlineData(999999, "1M")]
    [InlineData(-999999, "-1M")]
    [InlineData(1234567, "1.23M")]
    [InlineData(-1234567, "-1.2M")]
    [InlineData(123456789, "123M")]
    [InlineData(2.5e12, "2.5T")]
    [InlineData(float.MaxValue, "340D")]
    [InlineData(float.NegativeInfinity, "-∞")]
    public void A_number_fits_into_five_characters(double value, string expected)
    {
        using var game = new TestEngine();
        Assert.Equal(expected, LargeNumberFormatterFloat.Format((float)value));
    }

    [Theory]
    [InlineData("de", "1.234 12,3K 1,5 +2,5\u00a0%")]
    [InlineData("fr", "1\u00a0234 12,3K 1,5 +2,5\u00a0%")]
    [InlineData("pt-BR", "1.234 12,3K 1,5 +2,5%")]
    [InlineData("ja", "1,234 12.3K 1.5 +2.5%")]
    public void Numbers_are_written_as_the_language_does(string language, string expected)
    {
        // Unlike the other tests, this one loads the real content, and the language is chosen
        // after the engine has started.
        using var game = new TestEngine(realContent: true);
        Texts.Language = language;
        Assert.Equal(expected, $"{LargeNumberFormatterFloat.Format(1234)} {LargeNumberFormatterFloat.Format(12345)} {Globals.FormatStatValue1(1.5f, percent: false, hasPrefix: false)} {StatModifierData.Write(.025f)}");
    }

    /// <summary>
    /// 93784 seconds are 1 day, 2 hours, 3 minutes and 4 seconds. FormatTimeSpan treats a negative
    /// time as zero. FormatTimeDH keeps a leading zero unit, so 59 gives 0m 59s, while
    /// FormatTimeDHMS leaves such units out and turns 0 into 0s.
    /// </summary>
    [Theory]
    [InlineData("FormatTime", 93784, "POPUPGENERIC/Timer_Full")]
    [InlineData("FormatTime", 45, "POPUPGENERIC/Timer_Default")]
    [InlineData("FormatTimeHM", 45, "POPUPGENERIC/Timer_Full_NoSecond")]
    [InlineData("FormatTimeHM", 125, "POPUPGENERIC/Timer_Full_NoHour")]
    [InlineData("FormatTimeSpan", 86399, "23H:59M:59S")]
    [InlineData("FormatTimeSpan", -5, "00H:00M:00S")]
    [InlineData("FormatTimeDH", 90000, "1d 1h")]
    [InlineData("FormatTimeDH", 59, "0m 59s")]
    [InlineData("FormatTimeDHMS", 61, "1m 1s")]
    [InlineData("FormatTimeDHMS", 0, "0s")]
    public void A_time_left_is_told_in_the_screens_own_way(string way, int seconds, string expected)
    {
        // Without any texts a key stands for itself.
        using var game = new TestEngine();
        var time = TimeSpan.FromSeconds(seconds);

        // The last arm takes any other name, so a new way needs its own arm or its rows would test
        // FormatTimeDHMS.
        Assert.Equal(expected, way switch
        {
            "FormatTime" => Helper.FormatTime(time),
            "FormatTimeHM" => Helper.FormatTimeHM(time),
            "FormatTimeSpan" => Helper.FormatTimeSpan(seconds),
            "FormatTimeDH" => Helper.FormatTimeDH(time),
            _ => Helper.FormatTimeDHMS(time),
        });
    }

    /// <summary>
    /// The rectangle is 4 wide and 2 high around (10, 0). Unturned it covers x from 8 to 12 and y
    /// from -1 to 1; turned by 90 degrees, x from 9 to 11 and y from -2 to 2. So (10, 1.5) is
    /// inside only when turned and (11.5, 0) only when not. The point (12, 0) lies exactly on the
    /// edge and counts as outside.
    /// </summary>
    [Theory]
    [InlineData(90, 10, 1.5f, true)]
    [InlineData(90, 11.5f, 0, false)]
    [InlineData(0, 10, 1.5f, false)]
    [InlineData(0, 11.5f, 0, true)]
    [InlineData(0, 12, 0, false)]
    public void A_rectangle_turns_about_its_centre(float degrees, float x, float y, bool inside) =>
        Assert.Equal(inside, DrovikMath.PointInRectangle(new(10, 0), new(4, 2), degrees, new(x, y)));

    /// <summary>
    /// The cone starts at (3, 3), reaches 5 far and opens 90 degrees around the direction 30. The
    /// point is built from that direction, so the degrees in a row are the distance from the axis:
    /// 44 is within the half opening of 45 and 46 is not. The tip itself, at distance 0, is inside.
    /// </summary>
    [Theory]
    [InlineData(44, 1, true)]
    [InlineData(-44, 1, true)]
    [InlineData(46, 1, false)]
    [InlineData(10, 5.1f, false)]
    [InlineData(0, 0, true)]
    public void A_cone_has_an_opening_and_a_reach(float degrees, float distance, bool inside) =>
        Assert.Equal(inside, DrovikMath.PointInCone(new(3, 3), 5, 90, 30, new Vector2(3, 3) + DrovikMath.Rotate(new(distance, 0), degrees + 30)));

    [Fact]
    public void A_ray_ends_at_the_border()
    {
        Vector2 min = Vector2.Zero, max = new(10, 10), centre = new(5, 5);

        Assert.True(Vector2Extensions.RayRectFirstHit(centre, new(1, 1), min, max, out var corner, .001f));
        Assert.Equal(max, corner);
        Assert.True(Vector2Extensions.RayRectFirstHit(centre, new(-1, 0), min, max, out var left, .001f));
        Assert.Equal(new(0, 5), left);
        // Without a direction nothing is hit, and the out value is the starting point.
        Assert.False(Vector2Extensions.RayRectFirstHit(centre, Vector2.Zero, min, max, out var still, .001f));
        Assert.Equal(centre, still);
        // This ray starts above the rectangle and runs parallel to its upper edge, so it never
        // meets it.
        Assert.False(Vector2Extensions.RayRectFirstHit(new(5, 20), new(1, 0), min, max, out _, .001f));
    }

    [Fact]
    public void Cells_know_what_lies_around_them()
    {
        Vector2Int[] pair = [new(0, 0), new(1, 0)];

        // Two cells side by side have six direct neighbours. With diagonals they lie in a block of
        // 4 by 3, which leaves 12 - 2 = 10. A neighbour that both cells share is counted once.
        Assert.Equal(6, pair.GetArounds(includeDiagonal: false, includeSelf: false).Count);
        Assert.Equal(10, pair.GetArounds(includeDiagonal: true, includeSelf: false).Count);
        Assert.Superset(pair.ToHashSet(), pair.GetArounds(includeDiagonal: false, includeSelf: true));
        // The flag includeSelf keeps given cells that are neighbours of another given cell. A lone
        // cell has no such neighbour and is therefore missing even with the flag set.
        Assert.DoesNotContain(pair[0], new[] { pair[0] }.GetArounds(includeDiagonal: true, includeSelf: true));
    }

    [Fact]
    public void A_thrown_thing_follows_its_target_until_that_is_gone()
    {
        using var game = new TestEngine();
        SceneObject thrown = new("Thrown"), target = new("Target");
        thrown.SetParent(game.Root);
        target.SetParent(game.Root);
        target.Position = new(10, 0);
        Helper.DOMoveToTargetPosition(thrown, target, new(0, 1), .5f, includeRotate: true);

        game.Step(5);
        target.Position = new(0, 10);
        // This one step lets the movement see the new place before the target is destroyed. The
        // end is that last seen place plus the offset: (0, 10) + (0, 1) = (0, 11).
        game.Step();
        target.Destroy();
        game.Step(40);

        Assert.Equal(new(0, 11), thrown.Position);
    }
}
