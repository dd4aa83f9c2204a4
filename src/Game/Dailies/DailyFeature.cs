[assembly: Feature<DailyFeature>]

namespace Game;

/// <summary>What gifts and login calendar add to the game.</summary>
sealed class DailyFeature : IFeature
{
    public static void Register()
    {
        ComingScreen.Register(UINameType.Page_DailyGift, "HOME/Gift", "wrapped-gift");
        ComingScreen.Register(UINameType.Page_RewardWeekPopup, "HOME/Week", "spiral-calendar");
    }
}
