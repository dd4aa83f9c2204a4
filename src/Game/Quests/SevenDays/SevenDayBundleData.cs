namespace Game.SevenDayQuest;

/// <summary>A shop pack that a seven-day event offers from a day on.</summary>
public class SevenDayBundleData
{
    public int EventId { get; init; }
    public int BundleId { get; init; }
    public int Day { get; init; }
}
