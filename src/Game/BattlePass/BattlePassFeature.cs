[assembly: Feature<BattlePassFeature>]

namespace Game;

/// <summary>What the season pass adds to the game.</summary>
sealed class BattlePassFeature : IFeature
{
    public static void Register()
    {
        ComingScreen.Register("Page_BattlePassPopup", "HOME/Pass", "glowing-star");
    }
}
