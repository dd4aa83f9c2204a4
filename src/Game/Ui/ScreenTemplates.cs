/*
 * Fills the template registry with the builders of screens and of a few effects. What is
 * registered is the method, not a finished object. A screen opens only if a row in
 * UISystemLoader's table also leads to its key, so a new screen needs both.
 */
namespace Game;

/// <summary>Makes every screen known. Each feature lists its own beside them.</summary>
public static class ScreenTemplates
{
    public static void Register()
    {
        ComingScreens.Register();
        Register(UINameType.Sheet_Battle, static () => new BattleSheet());
        // The row's type, not the prefix of the key, decides whether a screen opens as sheet, page
        // or modal.
        Register(UINameType.Page_ResourcePopupInfo, ResourceInfoPopup.Build);
        Register(UINameType.Page_RewardPopupShowOnly, RewardPackView.Build);
        Register(UINameType.Modal_RewardReceivePopup, RewardReceivedPopup.Build);
        Register(UINameType.Modal_RewardBundlePlayerChoice, RewardBundleView.BuildPlayerChoice);
        Register(UINameType.Modal_RewardBundleViewOnly, RewardBundleView.BuildViewOnly);
        Register(UINameType.Page_Setting, SettingPopup.BuildAtHome);
        Register(UINameType.Page_GameplaySettingPopup, SettingPopup.BuildInRun);
        Register(UINameType.Page_GameplayPausePopup, GameplayPausePopup.Build);
        // This screen and the effects below bring their own string keys, so they go past the enum
        // helper.
        Templates.Register(SettingPopup_Language.ScreenName, SettingPopup_Language.Build);
        Register(UINameType.Modal_ConfirmationPopup, ConfirmationPopup.Build);
        Register(UINameType.Modal_Infopage, ModalInfoPage.Build);
        Register(UINameType.Modal_CurrencyObtainInfo, CurrencyObtainInfo.Build);
        Register(UINameType.Builtin_TooltipPopup, TooltipPopup.Build);
        Register(UINameType.Builtin_ResourceInfoPopup, ItemInfoPopupHolder.Build);

        Templates.Register(ResourceFlyIcon.Template, ResourceFlyIcon.Build);
        Templates.Register(CurrencyFloating.Template, CurrencyFloating.Build);
        Game.Combat.CoinFX.RegisterTemplates();
        Game.Combat.ItemDropFX.RegisterTemplate();
    }

    /// <summary>
    /// The enum member's name is the key itself, so renaming a member means changing the Path of
    /// its row too, and for modals also the row's name.
    /// </summary>
    static void Register(UINameType name, Func<SceneObject> build) => Templates.Register(name.ToString(), build);
}
