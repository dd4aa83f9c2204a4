namespace Game;

/// <summary>Rewards that still wait to be shown and granted.</summary>
public class PendingRewardEntry
{
    public string? Id;
    public List<ResourceRewardDataRef> Items = [];
    public string? Placement;
}
