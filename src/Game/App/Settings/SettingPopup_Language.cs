namespace Game.Combat;

/// <summary>Lets the player choose among the languages into which the game has been translated.</summary>
public sealed class SettingPopup_Language : PausePopup
{
    public const string ScreenName = "Page_SettingLanguage";

    // As many rows as the lowest window has room for; more languages scroll.
    const float MostHeight = 1000;
    // Around the buttons, so that the window over the list doesn't cut off their shadows.
    const float ShadowRoom = 30;

    readonly List<SettingLanguageOptionView> _optionViews = [];
    readonly PopupCard _card;

    SettingPopup_Language() => _card = new("SETTING/Language", close: () => UINagivator.Instance?.Close(this));

    Column LanguageOptionContainer { get; } = new(spacing: 14) { Anchor = Anchor.StretchTop, Padding = new(ShadowRoom, 8, ShadowRoom, ShadowRoom) };

    /// <summary>Shows the chosen one and closes the popup.</summary>
    public void RefreshSelection()
    {
        foreach (var option in _optionViews) option.Refresh(Globals.Language);
        _card.Close!.Click();
    }

    /// <summary>A button that names the current language and opens the list.</summary>
    internal static Button BuildOpener() => new(LanguageFontCollection.Default.GetTerm(Globals.Language), Tone.Sky)
    {
        Size = new(300, 80), OnClick = static () => UINagivator.Instance?.Push(ScreenName),
        Components = [new LanguageName()],
    };

    internal static SceneObject Build()
    {
        var popup = new SettingPopup_Language();
        popup._card.Padding = popup._card.Padding with { Bottom = popup._card.Padding.Bottom - ShadowRoom };
        var list = new ScrollArea { Anchor = Anchor.Top, Width = popup._card.Width - popup._card.Padding.Width + 2 * ShadowRoom, Children = [popup.LanguageOptionContainer] };
        popup._card.Add(list);
        foreach (var language in Texts.Languages)
        {
            var button = SettingLanguageOptionView.Build();
            popup.LanguageOptionContainer.Add(button);
            popup._optionViews.Add(button.Require<SettingLanguageOptionView>());
            popup._optionViews[^1].InitSettingOptionView(language, language == Globals.Language, popup.RefreshSelection);
        }
        list.Height = Math.Min(popup.LanguageOptionContainer.PreferredSize.Y, MostHeight);
        return new Popup(ScreenName, popup._card) { ClosesOutside = true, Components = [popup] };
    }

    sealed class LanguageName : Component
    {
        protected override void OnEnable() => Texts.LanguageChanged += Refresh;
        protected override void OnDisable() => Texts.LanguageChanged -= Refresh;

        void Refresh() => ((Button)Object).Label!.Text = LanguageFontCollection.Default.GetTerm(Globals.Language);
    }
}
