using Newtonsoft.Json;

namespace Game;

/// <summary>A subscription, also one that has ended.</summary>
public class SubscriptionData
{
    static readonly TimeSpan Longest = TimeSpan.FromDays(1_000_000);

    public int Id;
    public long LatestSubscriptionTime;
    public long LatestDailyClaimTime;
    /// <summary>Counted from <see cref="LatestSubscriptionTime"/>.</summary>
    public double DurationInMinutes;

    /// <summary>What a card lasts, held to what can be calculated with, whatever the file says.</summary>
    [JsonIgnore] public TimeSpan Duration => TimeSpan.FromMinutes(Math.Clamp(DurationInMinutes, 0, Longest.TotalMinutes));
}
