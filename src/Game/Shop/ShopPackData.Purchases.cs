namespace Game.Shop;

// What the player may still buy of a pack, and what came of it.
public partial class ShopPackData
{
    public PlayerInfo PInfo => Globals.PlayerInfo;

    public bool IsUnlocked() => UnlockAtChapter <= 0 || PInfo.GetMainCampaignProgress() >= UnlockAtChapter;
    public bool CanPurchasedToday() => PInfo.CanPurchaseShopPackToday(Id, PurchaseMaxInDay, PurchaseMax);
    /// <summary>For nothing at all.</summary>
    public bool HasFreeClaimable() => PurchaseCount < FreePurchasePerDay || (!IsIap && IngameCurrencyCost.Count == 0 && CanPurchasedToday());

    /// <summary>Today's, once <see cref="CheckResetClaimCountNextDay"/> has seen the day.</summary>
    public int PurchaseCount => PInfo.GetShopPackClaimCount(Id);
    public bool IsPurchasedMax() => PInfo.GetShopPackTotalClaimCount(Id) >= PurchaseMax;
    public bool IsPurchasedMaxInDay() => PurchaseCount >= PurchaseMaxInDay;

    public void CheckResetClaimCountNextDay() => PInfo.CheckResetClaimCountNextDay(Id, RefreshType);
    public void ResetPurchaseCount() => PInfo.ResetShopPackClaimCount(Id);

    public int GetClaimedCountThisDay()
    {
        CheckResetClaimCountNextDay();
        return PurchaseCount;
    }

    /// <summary>Adds the pack's days to each of its subscriptions.</summary>
    public void Subscribe()
    {
        if (DurationInDays <= 0) return;
        foreach (var id in SubscriptionIds) PInfo.AddSubscription(id, TimeSpan.FromDays(DurationInDays));
    }
}
