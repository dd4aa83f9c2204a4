/*
 * Registers the shop's screens under their names, each with the function that builds it, so that
 * callers such as AdsOptionPopupHolder.Show can push a name alone. The same call adds the shop's
 * badge, its banners and the chapter pack check that follows the opening of home.
 */
[assembly: Feature<ShopFeature>]

namespace Game.Shop;

/// <summary>What the shop adds to the game.</summary>
sealed class ShopFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Sheet_Shop, static () => new ShopSheet(), ScreenLocation.Home);
        Screens.Register(RewardGachaPopup.ScreenName, RewardGachaPopup.Build);
        Screens.Register(UINameType.Modal_Infopage_GachaRate, GachaPoolUI.Build);
        // Keyed by the enum member's name as text, unlike the sheet's own registration, which
        // takes the enum value.
        CallsToAction.Register(nameof(UINameType.Sheet_Shop), static badge => new ShopCTANotification { _notification = badge });
        Screens.Register(UINameType.Modal_ChapterPackOffer, ChapterPackOffer.Build, ScreenLocation.Home);
        PostHomeOpenScreens.Register(PostHomeStep.ChapterPack, ChapterPackOfferService.CheckShow);
        ChapterPackBanner.Register();
        GachaBanner.Register();
        Screens.Register(UINameType.Modal_AdsOptions, AdsOptionPopupHolder.Build);
        Screens.Register(UINameType.Modal_EventDungeonPurchaseAdsTicket, ModalPurchaseAdsTicket.Build);
    }
}
