namespace Game;

/// <summary>On a button that explains something: bind <see cref="Show"/> to its click.</summary>
public sealed class ShowModalInfoPage : Component
{
    public string PageTitleLocalizationKey { get; init; } = "";
    public string PageContentLocalizationKey { get; init; } = "";

    public void Show() => UINagivator.Instance?.Push<ModalInfoPage>(UINameType.Modal_Infopage, 0, page => page.UpdateInfo(PageTitleLocalizationKey, PageContentLocalizationKey));
}
