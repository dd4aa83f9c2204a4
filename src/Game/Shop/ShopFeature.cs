[assembly: Feature<ShopFeature>]

namespace Game.Shop;

/// <summary>What the shop adds to the game.</summary>
sealed class ShopFeature : IFeature
{
    public static void Register()
    {
        ComingScreen.Register(UINameType.Sheet_Shop, "NAVIGATION/Shop", "shopping-bags");
        Screens.Register(UINameType.Modal_AdsOptions, AdsOptionPopupHolder.Build);
        Screens.Register(UINameType.Modal_EventDungeonPurchaseAdsTicket, ModalPurchaseAdsTicket.Build);
    }
}
