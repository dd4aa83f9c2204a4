namespace Game;

/// <summary>Opens reward packs.</summary>
public sealed class RewardPackRewardingService
{
    /// <returns>False when the item is no pack: then nobody is called.</returns>
    public bool TryClaim(ItemDefine item, ReceiveRewardsCallBack? callBack)
    {
        if (!Database.AllRewardPacks.TryGetValue(item.Id, out var pack)) return false;
        callBack?.Invoke([.. pack.GetReward().Select(reward => new ResourceRewardData(reward.Id, reward.Value, item.IsUp))]);
        return true;
    }
}
