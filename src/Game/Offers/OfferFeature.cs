/*
 * Ties the offers to the game: Register names the builder of each screen and the button that calls
 * for it, and Begin adds HomeOffers whenever the Home scene has loaded. A screen and its button
 * share one UINameType, so both entries must change together.
 */
[assembly: Feature<OfferFeature>]

namespace Game.Offers;

/// <summary>What the offers at home add to the game.</summary>
sealed class OfferFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Page_NewbiePopup, NewbiePopup.Build, ScreenLocation.Home);
        Screens.Register(UINameType.Page_ChainPackPopup, ChainPackPopup.Build, ScreenLocation.Home);
        Screens.Register(UINameType.Page_NoAdsOffer, NoAdsOfferPopup.Build, ScreenLocation.Home);
        // The badge handed in becomes notify, which Refresh switches on and off.
        CallsToAction.Register(nameof(UINameType.Page_NoAdsOffer), static badge => new AdsRemovalButton { notify = badge });
        CallsToAction.Register(nameof(UINameType.Page_NewbiePopup), static badge => new NewbiePackageButton { notify = badge });
        CallsToAction.Register(nameof(UINameType.Page_ChainPackPopup), static badge => new ChainPackageButton { notify = badge });
    }

    public static void Begin() => Scenes.SceneLoaded += static scene =>
    {
        if (scene.Name == "Home") scene.Root.Add(new HomeOffers());
    };
}
