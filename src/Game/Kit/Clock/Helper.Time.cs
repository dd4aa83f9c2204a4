using static Game.TimeUnits;

namespace Game;

// How long something lasts or has left. Every screen has its own way; the callers know which.
public static partial class Helper
{
    /// <summary>Hours, minutes and seconds; without hours when there are none.</summary>
    public static string FormatTime(TimeSpan time) => (int)time.TotalHours switch
    {
        > 0 and var hours => Texts.Get("POPUPGENERIC/Timer_Full", TwoDigits(hours), TwoDigits(time.Minutes), TwoDigits(time.Seconds)),
        _ when time.Minutes <= 0 => Texts.Get("POPUPGENERIC/Timer_Default", "00", "00", TwoDigits(time.Seconds)),
        _ => Texts.Get("POPUPGENERIC/Timer_Full_NoHour", TwoDigits(time.Minutes), TwoDigits(time.Seconds)),
    };

    /// <summary>Hours and minutes; in the last hour minutes and seconds.</summary>
    public static string FormatTimeHM(TimeSpan time) => (int)time.TotalHours switch
    {
        > 0 and var hours => Texts.Get("POPUPGENERIC/Timer_Full_NoSecond", TwoDigits(hours), TwoDigits(time.Minutes)),
        _ when time.Minutes <= 0 => Texts.Get("POPUPGENERIC/Timer_Full_NoSecond", "00", TwoDigits(time.Minutes)),
        _ => Texts.Get("POPUPGENERIC/Timer_Full_NoHour", TwoDigits(time.Minutes), TwoDigits(time.Seconds)),
    };

    /// <summary>Days and hours; on the last day "23H:59M:59S".</summary>
    public static string FormatTimeSpan(long durationInSeconds)
    {
        var time = TimeSpan.FromSeconds(Math.Max(0, durationInSeconds));
        return time.Days > 0
            ? string.Format(CultureInfo.InvariantCulture, Texts.Get("POPUPGENERIC/Timer"), TwoDigits(time.Days), TwoDigits(time.Hours))
            : $"{TwoDigits(time.Hours)}H:{TwoDigits(time.Minutes)}M:{TwoDigits(time.Seconds)}S";
    }

    /// <summary>The two largest parts: "3d 4h", "4h 5m" or "5m 6s".</summary>
    public static string FormatTimeDH(TimeSpan time) =>
        time.Days > 0 ? $"{Days(time.Days)} {Hours(time.Hours)}" : time.Hours > 0 ? $"{Hours(time.Hours)} {Minutes(time.Minutes)}" : $"{Minutes(time.Minutes)} {Seconds(time.Seconds)}";

    /// <summary>All parts from the first that is not 0.</summary>
    public static string FormatTimeDHMS(TimeSpan time)
    {
        if (time.Days > 0) return $"{Days(time.Days)} {Hours(time.Hours)} {Minutes(time.Minutes)} {Seconds(time.Seconds)}";
        if (time.Hours > 0) return $"{Hours(time.Hours)} {Minutes(time.Minutes)} {Seconds(time.Seconds)}";
        return time.Minutes > 0 ? $"{Minutes(time.Minutes)} {Seconds(time.Seconds)}" : $"{Seconds(time.Seconds)}";
    }

    public static string FormatDateTime(long dateTimeInLong) => FormatDateTime(TypeConverter.ConvertEpochToDateTime(dateTimeInLong));
    /// <summary>The day as the player's language writes it.</summary>
    public static string FormatDateTime(DateTime dateTime) => Texts.Get("POPUPGENERIC/Date", dateTime.Year, TwoDigits(dateTime.Month), TwoDigits(dateTime.Day));

    static string TwoDigits(int number) => number.ToString("00", CultureInfo.InvariantCulture);
}
