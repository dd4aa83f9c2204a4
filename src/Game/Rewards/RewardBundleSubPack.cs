/*
 * Ties a pack to the weight with which RewardBundleRewardingService draws it from a bundle.
 */
namespace Game;

public class RewardBundleSubPack(RewardPack rewardPack, float weight) : IHasWeight<RewardBundleSubPack>
{
    public RewardPack Pack { get; } = rewardPack;
    public float Weight { get; } = weight;

    RewardBundleSubPack IHasWeight<RewardBundleSubPack>.Value => this;
}
