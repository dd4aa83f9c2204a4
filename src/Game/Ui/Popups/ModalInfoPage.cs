namespace Game;

/// <summary>Explains something: a title and a text, which scrolls when it is long.</summary>
public sealed class ModalInfoPage : Component
{
    const float MostHeight = 1000;

    readonly PopupCard _card;
    readonly ScrollArea _window = new() { Anchor = Anchor.StretchTop };

    ModalInfoPage()
    {
        _card = new("", close: () => UINagivator.Instance?.Close(this));
        ContentText = new("", Style.Body with { Size = 38, Leading = 1.25f }) { Anchor = Anchor.StretchTop };
    }

    public string PageTitleLocalizationKey { get; private set; } = "";
    public string PageContentLocalizationKey { get; private set; } = "";

    public Label TitleText => _card.Title.Label;
    public Label ContentText { get; }

    public void UpdateInfo(string titleKey, string contentKey) => (PageTitleLocalizationKey, PageContentLocalizationKey) = (titleKey, contentKey);

    internal static SceneObject Build()
    {
        var page = new ModalInfoPage();
        page._window.Add(page.ContentText);
        page._card.Add(page._window);
        return new Popup(nameof(UINameType.Modal_Infopage), page._card) { ClosesOutside = true, Components = [page] };
    }

    protected override void OnStart()
    {
        (TitleText.Text, ContentText.Text) = (PageTitleLocalizationKey, PageContentLocalizationKey);
        _card.LayoutNow();
        _window.Height = Math.Min(ContentText.Height, MostHeight);
    }
}
