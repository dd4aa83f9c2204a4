namespace Game;

/// <summary>A subscription, also one that has ended.</summary>
public class SubscriptionData
{
    public int Id;
    public long LatestSubscriptionTime;
    public long LatestDailyClaimTime;
    /// <summary>Counted from <see cref="LatestSubscriptionTime"/>.</summary>
    public double DurationInMinutes;
}
