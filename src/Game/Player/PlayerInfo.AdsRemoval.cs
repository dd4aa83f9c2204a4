namespace Game;

// Adverts bought away, for a time that counts from the latest purchase.
public partial class PlayerInfo
{
    /// <summary>Whether the pack removes adverts and was ever bought.</summary>
    public bool IsAdsRemoval1Pack(ShopPackData pack, [NotNullWhen(true)] out PlayerDataShopPack? history)
    {
        history = IAPManager.IsAdsRemoval1(pack.IapProductId) ? PlayerDataShop.ShopPackHistory.Find(entry => entry.Id == pack.Id) : null;
        return history is not null;
    }

    public bool InAdsRemoval1() => Database.AllShopPacks.Values.Any(pack =>
        IsAdsRemoval1Pack(pack, out var history) && history.TotalClaimCount > 0
        && TimeSpan.FromSeconds(GetTimeNowInLong() - history.ClaimLatestTime).TotalDays < GetAdsRemoval1Days(pack));

    static int GetAdsRemoval1Days(ShopPackData pack) =>
        pack.IapProductId == "offer_ad_removal_1" ? GlobalConfigs.AdsRemoval1DurationInDays : GlobalConfigs.AdsRemoval1DurationInDays_New;
}
