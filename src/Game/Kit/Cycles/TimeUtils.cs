/*
 * Converts between Unix seconds and UTC dates, and formats durations with negative ones shown as
 * zero.
 */
namespace _Game.Events.Utils;

/// <summary>True Unix seconds, and the countdown texts of timed offers.</summary>
public static class TimeUtils
{
    const long Day = 86400;

    public static DateTime FromUnix(long utc) => DateTimeOffset.FromUnixTimeSeconds(utc).UtcDateTime;
    /// <summary>
    /// Only a Local time is shifted; an Unspecified one is taken as UTC already.
    /// </summary>
    public static long ToUnix(DateTime utc) => new DateTimeOffset(utc.Kind == DateTimeKind.Local ? utc.ToUniversalTime() : DateTime.SpecifyKind(utc, DateTimeKind.Utc)).ToUnixTimeSeconds();
    public static DateTime StartOfDay(DateTime dt) => DateTime.SpecifyKind(dt.Date, DateTimeKind.Utc);
    public static string FormatDateTimeYYMMDD(long utc) => FromUnix(utc).ToString("yyyy MMMM dd");

    public static string FormatTimeSpan(long durationInSeconds)
    {
        var seconds = Math.Max(0, durationInSeconds);
        // From one day on, minutes and seconds are dropped: 90000 gives 01D:01H, 86399 gives
        // 23H:59M:59S.
        return seconds >= Day
            ? $"{seconds / Day:00}D:{seconds % Day / 3600:00}H"
            : $"{seconds / 3600:00}H:{seconds % 3600 / 60:00}M:{seconds % 60:00}S";
    }

    public static string FormatTimeSpan000000(long durationInSeconds)
    {
        var seconds = Math.Max(0, durationInSeconds);
        // Hours don't roll over into days: 90000 gives 25:00:00.
        return $"{seconds / 3600:00}:{seconds % 3600 / 60:00}:{seconds % 60:00}";
    }
}
