/*
 * Registers the gift page and the login calendar as home screens, and for each a call to action
 * under the page's name, whose component is given the badge to use as its notification.
 */
[assembly: Feature<DailyFeature>]

namespace Game;

/// <summary>What gifts and login calendar add to the game.</summary>
sealed class DailyFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Page_DailyGift, DailyGiftUIPanel.Build, ScreenLocation.Home);
        CallsToAction.Register(nameof(UINameType.Page_DailyGift), static badge => new DailyGiftButton { _notification = badge });
        Screens.Register(UINameType.Page_RewardWeekPopup, DailyRewardManager.Build, ScreenLocation.Home);
        CallsToAction.Register(nameof(UINameType.Page_RewardWeekPopup), static badge => new DailyLoginCTA { _notification = badge });
    }
}
