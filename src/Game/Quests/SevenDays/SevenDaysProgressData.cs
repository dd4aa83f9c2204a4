namespace Game.SevenDayQuest;

/// <summary>A milestone of one of the two bars of a seven-day event.</summary>
public class SevenDaysProgressData : ProgressData
{
    public int EventId { get; init; }
    /// <summary>Its rewards are always shown above the bar.</summary>
    public bool RewardShown { get; init; }
}
