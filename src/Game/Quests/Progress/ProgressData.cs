namespace Game.ProgressPointSystem;

/// <summary>A milestone of a progress bar.</summary>
public class ProgressData
{
    /// <summary>From 1.</summary>
    public int Level { get; init; }
    /// <summary>The resource that fills the bar.</summary>
    public int CurrencyId { get; init; }
    public int PointRequired { get; init; }
    public List<RewardData> Rewards { get; init; } = [];
}
