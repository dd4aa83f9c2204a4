namespace Game;

/// <summary>A resource that stands for a choice among packs: chance or the player picks.</summary>
public class RewardBundleData : ResourceEntityHasVisual
{
    public RewardBundleClaimLogic ClaimLogic { get; init; }
    public List<RewardBundleSubPack> SubPacks { get; init; } = [];
}
