namespace Game.Shop;

/// <summary>The badge on the shop's tab, while something there is free.</summary>
public sealed class ShopCTANotification : Component
{
    public required UiObject _notification { get; init; }

    public void Check() => _notification.Active = Globals.PlayerInfo.IsFeatureUnlocked("Shop") && (HasChestToOpen() || HasFreePack(ShopCategory.TopUp, ShopCategory.TopUpGold, ShopCategory.TopUpAds, ShopCategory.TimedPack) || HasDailyBonus());

    /// <summary>For nothing, or for keys.</summary>
    public static bool HasChestToOpen() => Database.GachaDatas.Any(static chest => chest.Type == ChestType.Standard && (chest.HasFree() || chest.HasKey()));

    /// <summary>Something that costs nothing and was not taken today.</summary>
    public static bool HasFreePack(params ReadOnlySpan<ShopCategory> categories)
    {
        foreach (var category in categories)
            if (ShopOffers.Of(category).Exists(static pack => pack.HasFreeClaimable())) return true;
        return false;
    }

    /// <summary>What a card brings each day was not taken yet, or a card costs nothing.</summary>
    public static bool HasDailyBonus() => HasFreePack(ShopCategory.Privilege) || Database.SubscriptionShopPacks.Values.Any(static pack => SubscriptionPackItem.DailyBonus(pack).IsReady);

    protected override void OnStart()
    {
        Check();
        Observable.Interval(TimeSpan.FromSeconds(1), Engine.Current.GameTime).Subscribe(_ => Check()).RegisterTo(DestroyToken);
    }
}
