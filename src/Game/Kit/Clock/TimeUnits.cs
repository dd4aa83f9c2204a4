namespace Game;

/// <summary>Numbers of days, hours, minutes and seconds, as short as each language has them.</summary>
static class TimeUnits
{
    public static string Days(int count) => Tell(count, "TIME/Days", "d");
    public static string Hours(int count) => Tell(count, "TIME/Hours", "h");
    public static string Minutes(int count) => Tell(count, "TIME/Minutes", "m");
    public static string Seconds(int count) => Tell(count, "TIME/Seconds", "s");

    static string Tell(int count, string key, string plain) => Texts.Has(key) ? Texts.Get(key, count) : count.ToString(CultureInfo.InvariantCulture) + plain;
}
