/*
 * Registers four screens by name with the methods that build them. The settings have two entries,
 * since home and run differ in content and location; the language list is given no location.
 */
[assembly: Feature<SettingFeature>]

namespace Game;

/// <summary>What settings and pause add to the game.</summary>
sealed class SettingFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Page_Setting, SettingPopup.BuildAtHome, ScreenLocation.Home);
        Screens.Register(SettingPopup_Language.ScreenName, SettingPopup_Language.Build);
        Screens.Register(UINameType.Page_GameplaySettingPopup, SettingPopup.BuildInRun, ScreenLocation.Gameplay);
        Screens.Register(UINameType.Page_GameplayPausePopup, GameplayPausePopup.Build, ScreenLocation.Gameplay);
    }
}
