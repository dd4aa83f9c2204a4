[assembly: Feature<DailyFeature>]

namespace Game;

/// <summary>What gifts and login calendar add to the game.</summary>
sealed class DailyFeature : IFeature
{
    public static void Register()
    {
        ComingScreen.Register(UINameType.Page_DailyGift, "HOME/Gift", "wrapped-gift");
        Screens.Register(UINameType.Page_RewardWeekPopup, DailyRewardManager.Build, ScreenLocation.Home);
        CallsToAction.Register(nameof(UINameType.Page_RewardWeekPopup), static badge => new DailyLoginCTA { _notification = badge });
    }
}
