namespace Game;

/// <summary>Makes every screen known. Each feature lists its own beside them.</summary>
public static class ScreenTemplates
{
    public static void Register()
    {
        Register(UINameType.Page_ResourcePopupInfo, ResourceInfoPopup.Build);
        Register(UINameType.Modal_ConfirmationPopup, ConfirmationPopup.Build);
        Register(UINameType.Modal_Infopage, ModalInfoPage.Build);
        Register(UINameType.Modal_CurrencyObtainInfo, CurrencyObtainInfo.Build);
        Register(UINameType.Builtin_TooltipPopup, TooltipPopup.Build);
        Register(UINameType.Builtin_ResourceInfoPopup, ItemInfoPopupHolder.Build);
    }

    static void Register(UINameType name, Func<SceneObject> build) => Templates.Register(name.ToString(), build);
}
