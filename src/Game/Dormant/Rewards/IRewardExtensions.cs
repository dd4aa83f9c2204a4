namespace Game;

public static class IRewardExtensions
{
    /// <summary>Waits for what a source gives. Cancelling ends only the wait.</summary>
    public static async Task<List<ResourceRewardData>> RewardAsyn(this IReward reward, int count, string placement, bool claim, CancellationToken cancellationToken = default)
    {
        List<ResourceRewardData>? received = null;
        reward.Reward(count, placement, claim, rewards => received = rewards);
        await Frame.Until(() => received is not null, cancellationToken);
        return received!;
    }
}
