/*
 * Ties the patrol to the game: its page opens from home, and its badge is registered under that
 * same page's name.
 */
[assembly: Feature<PatrolFeature>]

namespace Game.AFKRewardSystem;

/// <summary>What the patrol adds to the game.</summary>
sealed class PatrolFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Page_PatrolPanel, PatrolPage.Build, ScreenLocation.Home);
        CallsToAction.Register(nameof(UINameType.Page_PatrolPanel), static badge => new AFKRewardCTANotification { _notification = badge });
    }
}
