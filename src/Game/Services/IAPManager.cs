namespace WendleServices;

/// <summary>What the store sells, and for how much.</summary>
public static class IAPManager
{
    static readonly string[] AdsRemoval1Discounts = ["offer_ad_removal_1_1_nc", "offer_ad_removal_1_2_nc", "offer_ad_removal_1_1", "offer_ad_removal_1_2"];
    static readonly string[] AdsRemoval1 = ["offer_ad_removal_1", "offer_ad_removal_1_0_nc", "offer_ad_removal_1_0", .. AdsRemoval1Discounts];

    static IAPManager() => Engine.Changed += static () => Store = null;

    /// <summary>Null until the program has opened one. Then no product is known.</summary>
    public static IStore? Store { get; set; }

    /// <summary>Money's worth needs the till, and the till a network. What costs game money or nothing needs neither.</summary>
    public static bool IsTillOpen => NetworkTime.HasInternetConnection;

    public static StoreProduct? GetProduct(string productId) => Store?.Find(productId);
    /// <summary>-1 for a product that the store doesn't know.</summary>
    public static decimal GetPrice(string productId) => GetProduct(productId)?.Price ?? -1;
    /// <summary>Empty for a product that the store doesn't know.</summary>
    public static string GetPriceString(string productId) => GetProduct(productId)?.PriceText ?? "";

    /// <summary>Lets the player buy it. False when they change their mind or the store can't sell it.</summary>
    public static async Task<bool> Buy(string productId, Func<bool>? isStillSold = null) =>
        GetProduct(productId) is { } product && await Store!.Buy(product, isStillSold ?? (static () => true));

    public static bool IsAdsRemoval1(string productId) => AdsRemoval1.Contains(productId, StringComparer.OrdinalIgnoreCase);
    public static bool IsAdsRemoval1Discount(string productId) => AdsRemoval1Discounts.Contains(productId, StringComparer.OrdinalIgnoreCase);
}
