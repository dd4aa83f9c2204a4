/*
 * Ties the home's battle sheet, popups and greeting to the game by registering what builds or
 * shows them.
 */
[assembly: Feature<HomeFeature>]

namespace Game;

/// <summary>What the home adds to the game.</summary>
sealed class HomeFeature : IFeature
{
    public static void Register()
    {
        // While the calendar is new, HomeNews.HasRoomForOffer is false, so the rating question and
        // the advert removal offer wait for another visit.
        HomeNews.Register(static () => FTUECanvasManager.IsCalendarNew);
        PostHomeOpenScreens.Register(PostHomeStep.AdvertRemoval, static home => home.OfferAdvertRemoval());
        Screens.Register(UINameType.Sheet_Battle, static () => new BattleSheet());
        Screens.Register(UINameType.Page_ContinueSavePopup, ContinueSavePopup.Build, ScreenLocation.Home);
        Screens.Register(UINameType.Page_StrongerSuggestionPopup, StrongerSuggestionPopup.Build, ScreenLocation.Home);
        Screens.Register(ChapterRewardPopup.ScreenName, ChapterRewardPopup.Build, ScreenLocation.Home);
        Screens.Register(UINameType.Page_EnergyPurchasePopup, EnergyPurchasePopup.Build, ScreenLocation.Home);
    }
}
