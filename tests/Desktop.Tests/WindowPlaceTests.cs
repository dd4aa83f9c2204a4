/*
 * Checks how a window's place is read from text, moved back onto the displays and chosen for a
 * first start. A place is written as x, y, width and height, optionally followed by "maximised",
 * and Parse gives null for a text that it can't use.
 */
namespace Mislaid.Desktop.Tests;

public class WindowPlaceTests
{
    static readonly WindowPlace[] Displays = [new(0, 30, 1920, 1050), new(1920, 0, 1280, 720)];

    /// <summary>
    /// A lost window goes to the far corner of the first display: x is 1920 - 540 = 1380, y is 30 +
    /// 1050 - 960 = 120. The top 40 of a display stay free for the title, hence y 70 on the first,
    /// which begins at 30, and a height of 720 - 40 = 680 on the second.
    /// </summary>
    [Theory]
    [InlineData("100 100 540 960", "100 100 540 960")]      // still fits
    [InlineData("5000 5000 540 960", "1380 120 540 960")]   // its display is gone
    [InlineData("-300 -50 540 900", "0 70 540 900")]        // partly out, title too
    [InlineData("2000 100 540 960", "2000 40 540 680")]     // higher than the display it lies on
    [InlineData("200 200 1 1", "200 200 270 480")]          // too small to use
    [InlineData("5000 5000 540 960 maximised", "1380 120 540 960 maximised")]
    public void A_remembered_window_comes_back_wholly_on_a_display(string remembered, string expected) =>
        Assert.Equal(expected, WindowPlace.Parse(remembered)!.Value.Inside(Displays).ToString());

    /// <summary>
    /// The window keeps 9:16 and is centred below the top 40. On 2560 by 1400 a height of 1190
    /// gives a width of 669, x (2560 - 669) / 2 = 945 and y 40 + (1360 - 1190) / 2 = 125.
    /// </summary>
    [Theory]
    [InlineData("0 0 1920 1040", "690 60 540 960")]
    [InlineData("0 0 2560 1400", "945 125 669 1190")]
    [InlineData("0 0 1366 728", "489 40 387 688")]
    public void The_first_window_follows_the_display(string display, string expected) =>
        Assert.Equal(expected, WindowPlace.Default(WindowPlace.Parse(display)!.Value).ToString());

    /// <summary>
    /// The last row consists of four valid integers and must be refused for its height.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("1 2 3")]
    [InlineData("1 2 3 x")]
    [InlineData("1 2 3 -2147483648")]
    public void A_damaged_memory_is_none(string text) => Assert.Null(WindowPlace.Parse(text));
}
