using Newtonsoft.Json;

namespace Game.Shop;

/// <summary>
/// Tells whether a counter of the day, week or month is due to begin again. Its owner asks, resets its counters and
/// calls <see cref="SaveLastRefreshTime"/>.
/// </summary>
[method: JsonConstructor]
public class ShopRefreshTime(RefreshType refreshType)
{
    public RefreshType RefreshType { get; private set; } = refreshType;
    /// <summary>The day of the last reset.</summary>
    public DateTime LastRefreshTime { get; private set; }

    /// <summary>A week begins anew only while the game runs on a Monday, a month only on its first day.</summary>
    [JsonIgnore]
    public bool ShouldRefresh
    {
        get
        {
            var today = NetworkTime.Today;
            return RefreshType switch
            {
                RefreshType.Daily => today > LastRefreshTime,
                RefreshType.Weekly => today.DayOfWeek == DayOfWeek.Monday && (today > LastRefreshTime || LastRefreshTime.DayOfWeek != DayOfWeek.Monday),
                RefreshType.Monthly => today.Day == 1 && (today > LastRefreshTime || LastRefreshTime.Day != 1),
                _ => false,
            };
        }
    }

    /// <summary>When the present day, week or month began.</summary>
    public static DateTime BeginningOf(RefreshType period)
    {
        var today = NetworkTime.TimeNow.Date;
        return period switch
        {
            RefreshType.Weekly => today.AddDays(-(((int)today.DayOfWeek + 6) % 7)),
            RefreshType.Monthly => today.AddDays(1 - today.Day),
            _ => today,
        };
    }

    /// <summary>Until the next one begins.</summary>
    public static TimeSpan LeftOf(RefreshType period)
    {
        var beginning = BeginningOf(period);
        return period switch { RefreshType.Weekly => beginning.AddDays(7), RefreshType.Monthly => beginning.AddMonths(1), _ => beginning.AddDays(1) } - NetworkTime.TimeNow;
    }

    public void SaveLastRefreshTime() => LastRefreshTime = NetworkTime.Today;

    /// <summary>A reset that a clock ahead of time has dated was today's: the next one comes tomorrow.</summary>
    /// <returns>Whether it was dated so.</returns>
    public bool ForgetFuture()
    {
        if (!IsFromFuture(LastRefreshTime)) return false;
        SaveLastRefreshTime();
        return true;
    }

    /// <summary>Tomorrow is none: who travels west over midnight comes back to a day that is used up.</summary>
    public static bool IsFromFuture(DateTime day) => day > NetworkTime.Today.AddDays(1);

    public TimeSpan GetRemainTimeUntilNextRefresh()
    {
        var now = NetworkTime.TimeNow;
        var today = now.Date;
        var next = RefreshType switch
        {
            RefreshType.Daily => today.AddDays(1),
            RefreshType.Weekly => today.AddDays((8 - (int)today.DayOfWeek) % 7),
            RefreshType.Monthly => today.AddDays(1 - today.Day).AddMonths(1),
            _ => now,
        };
        return next > now ? next - now : TimeSpan.Zero;
    }
}
