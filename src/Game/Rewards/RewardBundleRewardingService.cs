/*
 * Turns a bundle into the rewards of the packs picked from it, and passes them to a callback
 * without granting them. TryClaim finds the bundle by the item's id, and Reward chooses the way by
 * its ClaimLogic. The random ways call back before they return; the player's choice calls back
 * later, from RewardBundlePlayerChoice. RewardOpening counts its items down by these callbacks, so
 * each way has to end in one of them.
 */
namespace Game;

/// <summary>Opens reward bundles: by chance, or by asking the player.</summary>
public sealed class RewardBundleRewardingService
{
    /// <param name="onAbandoned">Called instead of <paramref name="callBack"/> when the player was asked and the screen went away without an answer.</param>
    /// <returns>False when the item is no bundle: then nobody is called.</returns>
    public bool TryClaim(ItemDefine item, ReceiveRewardsCallBack? callBack, Action? onAbandoned = null)
    {
        if (!Database.AllRewardBundles.TryGetValue(item.Id, out var bundle)) return false;
        Reward(bundle, item.Amount, item.IsUp, callBack, onAbandoned);
        return true;
    }

    public void Reward(RewardBundleData bundle, int amount, bool isUp, ReceiveRewardsCallBack? callBack, Action? onAbandoned = null)
    {
        switch (bundle.ClaimLogic)
        {
            case RewardBundleClaimLogic.RandomUnique: RewardRandomUnique(bundle, amount, isUp, callBack); break;
            case RewardBundleClaimLogic.PlayerChoice: RewardPlayerChoice(bundle, amount, callBack, onAbandoned); break;
            // Takes Random and also any value that the enum doesn't name.
            default: RewardRandom(bundle, amount, isUp, callBack); break;
        }
    }

    /// <summary>
    /// Each draw is made from the full list, so an amount of 3 can give the same pack three times.
    /// A draw that yields null adds nothing.
    /// </summary>
    public void RewardRandom(RewardBundleData bundle, int amount, bool isUp, ReceiveRewardsCallBack? callBack)
    {
        var picked = new List<RewardBundleSubPack>();
        for (var i = 0; i < amount; i++)
            if (Helper.RandomWithWeight(bundle.SubPacks) is { } pack) picked.Add(pack);
        OnRewarded(picked, isUp, callBack);
    }

    /// <summary>No pack comes twice.</summary>
    public void RewardRandomUnique(RewardBundleData bundle, int amount, bool isUp, ReceiveRewardsCallBack? callBack)
    {
        // Works on a copy: the bundle comes from the shared tables, and removing packs from its
        // own list would take them from later openings too.
        var (left, picked) = (bundle.SubPacks.ToList(), new List<RewardBundleSubPack>());
        // Ends at the amount or at the first draw that yields no pack, so fewer packs than asked
        // for can come out.
        for (var i = 0; i < amount && Helper.RandomWithWeight(left) is { } pack; i++)
        {
            left.Remove(pack);
            picked.Add(pack);
        }
        OnRewarded(picked, isUp, callBack);
    }

    /// <summary>
    /// A screen that fails to open counts as abandoned; without that, RewardOpening would wait for
    /// an answer that can't come.
    /// </summary>
    public void RewardPlayerChoice(RewardBundleData bundle, int amount, ReceiveRewardsCallBack? callBack, Action? onAbandoned = null) =>
        RewardScreens.Open<RewardBundleView>(UINameType.Modal_RewardBundlePlayerChoice, view =>
        {
            view.Object.Get<RewardBundlePlayerChoice>()?.SetOnclaimedCallback(callBack, onAbandoned);
            view.UpdateInfo(bundle, amount);
        }, onFailed: () => onAbandoned?.Invoke());

    /// <summary>
    /// The entries are made anew so that they carry the isUp of the opened item instead of the
    /// pack's own mark. The callback also runs when nothing was picked, with an empty list.
    /// </summary>
    static void OnRewarded(List<RewardBundleSubPack> picked, bool isUp, ReceiveRewardsCallBack? callBack) =>
        callBack?.Invoke([.. picked.SelectMany(pack => pack.Pack.GetReward()).Select(reward => new ResourceRewardData(reward.Id, reward.Value, isUp))]);
}
