namespace _KIT.Utils;

/// <summary>Readings and countdown texts of the device's clock. The game's own timers follow the network clock instead.</summary>
public static class TimeUtils
{
    public static DateTime RealNow => Time.DeviceNow;
    public static DateTime Now => Time.DeviceNow;
    public static long NowUnixTime => GetUnixTime(Now);

    /// <summary>Takes the calendar value as it is, whatever its zone.</summary>
    public static long GetUnixTime(DateTime dateTime) => (int)Math.Clamp((dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond, int.MinValue, int.MaxValue);

    public static DateTime GetDateTime(long unixTime) => new DateTime(1970, 1, 1).AddSeconds(unixTime);

    public static int GetSecondsUntilNextDay()
    {
        var now = Now;
        return (int)(now.Date.AddDays(1) - now).TotalSeconds;
    }

    /// <summary>Whether that time lies on an earlier day; a later one doesn't count.</summary>
    public static bool IsNewDay(long unixTime) => GetDateTime(unixTime).Date < Now.Date;

    /// <summary>Whole days are left out.</summary>
    public static string FormatSecondAsTime_HHMMSS(int seconds) => TimeSpan.FromSeconds(seconds).ToString(@"hh\:mm\:ss");
    public static string FormatSecondAsTime_MMSS(int seconds) => FormatSecondAsTime_MMSS((long)seconds);
    public static string FormatSecondAsTime_MMSS(long seconds) => TimeSpan.FromSeconds(seconds).ToString(@"mm\:ss");

    public static string FormatSecondAsTime_HHMM(int seconds)
    {
        var span = TimeSpan.FromSeconds(seconds);
        return $"{(int)span.TotalHours}H {span.Minutes:d2}M ";
    }

    /// <summary>The two largest units that matter: "1d 2h", "3h 5m", "4m 10s", "59s".</summary>
    public static string FormatSmartTimeText(long seconds)
    {
        if (seconds <= 0) return "0s";
        var span = TimeSpan.FromSeconds(seconds);
        if (span.Days > 0) return $"{span.Days}d {span.Hours}h";
        if (span.Hours > 0) return $"{span.Hours}h {span.Minutes}m";
        return span.Minutes > 0 ? $"{span.Minutes}m {span.Seconds}s" : $"{span.Seconds}s";
    }
}
