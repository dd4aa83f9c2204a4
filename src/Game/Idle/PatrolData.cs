namespace Game.AFKRewardSystem;

/// <summary>What a chapter yields while the player is away.</summary>
public class PatrolData
{
    public int CampaignId { get; init; }
    public int GoldPerTick { get; init; }
    /// <summary>Reward packs, each rolled once a tick.</summary>
    public List<int> RewardIds { get; init; } = [];
}
