/*
 * Shows a title and a text of any length in a modal card. UpdateInfo only stores the two keys;
 * OnStart copies them into the labels once and fits the window to the text. While the player
 * scrolls, ShowMore fades the strip at the lower edge.
 */
namespace Game;

/// <summary>Explains something: a title and a text, which scrolls when it is long.</summary>
public sealed class ModalInfoPage : Component
{
    const float MostHeight = 1000, FadeHeight = 90;

    readonly PopupCard _card;
    readonly ScrollArea _window = new() { Anchor = Anchor.StretchTop };
    // The text goes on below.
    readonly UiObject _more = new("More", Fade) { Anchor = Anchor.StretchBottom, Height = FadeHeight };

    ModalInfoPage()
    {
        _card = new("", close: () => UINagivator.Instance?.Close(this));
        ContentText = new("", Style.Body with { Size = 38, Leading = 1.25f }) { Anchor = Anchor.StretchTop };
    }

    public string PageTitleLocalizationKey { get; private set; } = "";
    public string PageContentLocalizationKey { get; private set; } = "";

    public Label TitleText => _card.Title.Label;
    public Label ContentText { get; }

    /// <summary>
    /// Must be called before the start, as in a push's load callback; later calls change the
    /// properties but not the labels.
    /// </summary>
    public void UpdateInfo(string titleKey, string contentKey) => (PageTitleLocalizationKey, PageContentLocalizationKey) = (titleKey, contentKey);

    internal static SceneObject Build()
    {
        var page = new ModalInfoPage();
        page._window.Add(page.ContentText);
        page._window.Add(page._more);
        page._window.Scrolled += page.ShowMore;
        page._card.Add(page._window);
        return new Popup(nameof(UINameType.Modal_Infopage), page._card) { ClosesOutside = true, Components = [page] };
    }

    protected override void OnStart()
    {
        (TitleText.Text, ContentText.Text) = (PageTitleLocalizationKey, PageContentLocalizationKey);
        // The first layout gives the new text its height, which the window takes up to its limit:
        // 640 stays 640, while 1400 becomes 1000 and scrolls. The second layout fits the card to
        // that window.
        _card.LayoutNow();
        _window.Height = Math.Min(ContentText.Height, MostHeight);
        _card.LayoutNow();
        ShowMore();
    }

    /// <summary>
    /// The strip is solid until the last 90 units of scrolling, then fades: with a Room of 300, an
    /// Offset of 255 gives 45 / 90 = .5, and 300 gives 0.
    /// </summary>
    void ShowMore() => _more.Alpha = Math.Clamp((_window.Room - _window.Offset) / FadeHeight, 0, 1);

    static void Fade(SKCanvas canvas, SKRect box)
    {
        using var cream = Paints.Vertical(0, box.Bottom, Palette.Cream.Fade(0), Palette.Cream);
        canvas.DrawRect(box, cream);
    }
}
