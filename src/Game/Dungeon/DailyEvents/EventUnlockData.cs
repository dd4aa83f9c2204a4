namespace Game;

/// <summary>A daily event: a simpler kin of the event dungeons.</summary>
public class EventUnlockData
{
    public int Id { get; init; }
    public string EventName { get; init; } = "";
    public EventType Type { get; init; }
    /// <summary>0: open from the beginning.</summary>
    public int UnlockChapterId { get; init; }
    public string UnlockDescription { get; init; } = "";
    /// <summary>Names of sprites, or null.</summary>
    public string? Banner { get; init; }
    public string? RewardIcon { get; init; }
    public string RewardDescription { get; init; } = "";
    /// <summary>The resource whose amount is the event's current level.</summary>
    public int ProgressId { get; init; }
}
