/*
 * Checks that the list service stores numbers and dates as text, one entry per key. Adding to x
 * again changes its first entry, 3 + 4 = 7, and a day is kept as 86400 seconds since 1970.
 */
namespace Game.Tests.Player;

public class StringKeySaveTests
{
    [Fact]
    public void Values_are_kept_as_text_in_their_place()
    {
        var list = new GenericStringKeySaveList();
        var values = new GenericStringKeySaveListService(list);
        var day = new DateTime(1970, 1, 2);

        values.AddIntValue("x", 3);
        values.SetDateTimeValue("day", day);
        values.AddIntValue("x", 4);

        Assert.Equal(["x=7", "day=86400"], list.Saves.Select(entry => $"{entry.Key}={entry.Value}"));
        Assert.Equal((7, -1, day), (values.GetIntValue("x", -1), values.GetIntValue("y", -1), values.GetDateTimeValue("day", default)));
        Assert.Equal((true, false), (values.Remove("x"), values.Remove("x")));
    }
}
