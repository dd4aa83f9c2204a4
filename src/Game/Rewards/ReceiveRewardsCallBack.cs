namespace Game;

/// <summary>Gets what was received after all packs and bundles were opened.</summary>
public delegate void ReceiveRewardsCallBack(List<ResourceRewardData> rewards);
