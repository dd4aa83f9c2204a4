namespace Game.DailyGift;

/// <summary>A gift as it stands now.</summary>
public sealed class DailyGiftDisplayData
{
    public enum State
    {
        Claimable = 0,
        AdsRequire = 1,
        Claimed = 2,
        /// <summary>One before it is still to be taken.</summary>
        Locked = 3,
    }

    public required DailyGiftData Data { get; init; }
    public int Progress { get; init; }
    public int ClaimedCount { get; init; }
    public State CurrentState { get; init; }
}
