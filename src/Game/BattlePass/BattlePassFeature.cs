/*
 * Enters the season pass in the game's registries: its screens, its turn among the popups at home,
 * its news and its home button. Register only hands over names and callbacks, so no screen is
 * built there; Begin adds the lasting object that carries the event entry and the listener.
 */
[assembly: Feature<BattlePassFeature>]

namespace Game.BattlePass;

/// <summary>What the season pass adds to the game.</summary>
sealed class BattlePassFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(BattlePassPopup.ScreenName, BattlePassPopup.Build, ScreenLocation.Home);
        Screens.Register(BattlePassBanner.ScreenName, BattlePassBanner.Build, ScreenLocation.Home);
        Screens.Register(BattlePassPurchasePanel.ScreenName, BattlePassPurchasePanel.Build, ScreenLocation.Home);
        Screens.Register(BattlePassExtraRewardPanel.ScreenName, BattlePassExtraRewardPanel.Build, ScreenLocation.Home);
        Screens.Register(BattlePassUnlockPanel.ScreenName, BattlePassUnlockPanel.Build, ScreenLocation.Home);
        PostHomeOpenScreens.Register(PostHomeStep.BattlePassBanner, BattlePassBanner.Announce);
        HomeNews.Register(static () => BattlePassBanner.IsDue(out _));
        // The component switches this badge itself, each time it refreshes.
        CallsToAction.Register(BattlePassPopup.ScreenName, static badge => new BattlePassHomeMenu { notifyObject = badge });
    }

    public static void Begin() => Scenes.Persistent.Add(new SceneObject("Events") { Components = [new EventEntry(), new BattlePassListener()] });
}
