/*
 * Ties the names of the shared popups and pages to the methods that build them, and does the same
 * for the two templates of flying icons and floating currency.
 */
[assembly: Feature<CommonScreens>]

namespace Game;

/// <summary>The screens that all features use.</summary>
sealed class CommonScreens : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Modal_ConfirmationPopup, ConfirmationPopup.Build);
        Screens.Register(UINameType.Modal_Infopage, ModalInfoPage.Build);
        Screens.Register(UINameType.Modal_CurrencyObtainInfo, CurrencyObtainInfo.Build);
        Screens.Register(UINameType.Builtin_TooltipPopup, TooltipPopup.Build);
        // Easily confused with Page_ResourcePopupInfo below, which opens a different screen,
        // ResourceInfoPopup.
        Screens.Register(UINameType.Builtin_ResourceInfoPopup, ItemInfoPopupHolder.Build);
        Screens.Register(UINameType.Page_ResourcePopupInfo, ResourceInfoPopup.Build);
        Templates.Register(ResourceFlyIcon.Template, ResourceFlyIcon.Build);
        Templates.Register(CurrencyFloating.Template, CurrencyFloating.Build);
    }
}
