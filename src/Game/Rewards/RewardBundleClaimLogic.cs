/*
 * Names the ways in which RewardBundleRewardingService picks packs from a bundle.
 */
namespace Game;

public enum RewardBundleClaimLogic
{
    Random = 0,
    RandomUnique = 1,
    PlayerChoice = 2,
}
