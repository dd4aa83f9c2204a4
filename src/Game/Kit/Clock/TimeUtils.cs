using static Game.TimeUnits;

namespace Game;

/// <summary>Seconds, dates and countdown texts. <see cref="Now"/> and what stands on it follow the device's clock; the game's own timers follow <see cref="NetworkTime"/>.</summary>
public static class TimeUtils
{
    const long Day = 86400;
    // A damaged file may name any number.
    const long LongestSpan = long.MaxValue / TimeSpan.TicksPerSecond;

    public static DateTime RealNow => Time.DeviceNow;
    public static DateTime Now => Time.DeviceNow;
    /// <summary>Seconds of the local wall clock.</summary>
    public static long NowUnixTime => GetUnixTime(Now);

    /// <summary>Takes the calendar value as it is, whatever its zone.</summary>
    public static long GetUnixTime(DateTime dateTime) => (int)Math.Clamp((dateTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond, int.MinValue, int.MaxValue);

    public static DateTime GetDateTime(long unixTime) => new DateTime(1970, 1, 1).AddSeconds(unixTime);

    /// <summary>True Unix seconds, as events and offers count.</summary>
    public static long ToUnix(DateTime utc) => new DateTimeOffset(utc.Kind == DateTimeKind.Local ? utc.ToUniversalTime() : DateTime.SpecifyKind(utc, DateTimeKind.Utc)).ToUnixTimeSeconds();
    public static DateTime FromUnix(long utc) => DateTimeOffset.FromUnixTimeSeconds(utc).UtcDateTime;
    public static DateTime StartOfDay(DateTime dt) => DateTime.SpecifyKind(dt.Date, DateTimeKind.Utc);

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

    public static string FormatDateTimeYYMMDD(long utc) => FromUnix(utc).ToString("yyyy MMMM dd");

    /// <summary>"01D:05H"; on the last day "23H:59M:59S".</summary>
    public static string FormatTimeSpan(long durationInSeconds)
    {
        var seconds = Math.Max(0, durationInSeconds);
        return seconds >= Day
            ? $"{seconds / Day:00}D:{seconds % Day / 3600:00}H"
            : $"{seconds / 3600:00}H:{seconds % 3600 / 60:00}M:{seconds % 60:00}S";
    }

    /// <summary>"100:00:00": days count as hours.</summary>
    public static string FormatTimeSpan000000(long durationInSeconds)
    {
        var seconds = Math.Max(0, durationInSeconds);
        return $"{seconds / 3600:00}:{seconds % 3600 / 60:00}:{seconds % 60:00}";
    }

    /// <summary>The two largest units that matter: "1d 2h", "3h 5m", "4m 10s", "59s".</summary>
    public static string FormatSmartTimeText(long seconds)
    {
        if (seconds <= 0) return "0s";
        var span = TimeSpan.FromSeconds(Math.Min(seconds, LongestSpan));
        if (span.Days > 0) return $"{Days(span.Days)} {Hours(span.Hours)}";
        if (span.Hours > 0) return $"{Hours(span.Hours)} {Minutes(span.Minutes)}";
        return span.Minutes > 0 ? $"{Minutes(span.Minutes)} {Seconds(span.Seconds)}" : $"{Seconds(span.Seconds)}";
    }
}
