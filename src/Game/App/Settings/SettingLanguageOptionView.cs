/*
 * Pairs a language code with two looks, of which one is active at a time. Build makes the button,
 * InitSettingOptionView must then give it its code and callback, and Refresh later compares that
 * code with the current language.
 */
namespace Game.Combat;

/// <summary>One language, by the name that those who speak it give it.</summary>
public sealed class SettingLanguageOptionView : Component
{
    string _language = "";
    Action? _onSelected;

    public required SceneObject OnState { get; init; }
    public required SceneObject OffState { get; init; }
    public Label[] LanguageTexts { get; init; } = [];

    /// <param name="language">Its code.</param>
    public void InitSettingOptionView(string language, bool isOn, Action onSelected)
    {
        (_language, _onSelected) = (language, onSelected);
        SetVisual(isOn);
        // Both looks carry a label of their own, so both need the name, whichever shows now.
        foreach (var text in LanguageTexts) text.Text = LanguageFontCollection.Default.GetTerm(language);
    }

    public void SetVisual(bool isOn) => (OnState.Active, OffState.Active) = (isOn, !isOn);

    public void Refresh(string currentLanguage) => SetVisual(_language == currentLanguage);

    public void OnClick()
    {
        // The language changes first, because the callback may read it: the language popup's
        // callback refreshes each option from Globals.Language and then closes.
        Globals.ChangeLanguage(_language);
        _onSelected?.Invoke();
    }

    internal static Button Build()
    {
        var (on, off) = (Name(), Name());
        var option = new SettingLanguageOptionView
        {
            LanguageTexts = [on, off],
            OnState = new UiObject("On", Style.Block(Tone.Green, 32)) { Anchor = Anchor.Stretch, Children = [on, new UiObject("Done", Style.Done) { Size = new(56), Anchor = Anchor.Right, X = -28, Y = 5 }] },
            OffState = new UiObject("Off", Style.Block(Tone.Plum, 32)) { Anchor = Anchor.Stretch, Children = [off] },
        };
        // The button starts with both looks as children and an empty code, until
        // InitSettingOptionView picks one.
        return new() { Name = "Language", Anchor = Anchor.StretchTop, Height = 120, OnClick = option.OnClick, Components = [option], Children = [option.OnState, option.OffState] };

        static Label Name() => new("", Style.Button with { Size = 46 }) { Anchor = Anchor.Stretch, Margin = new(90, 0, 90, 10) };
    }
}
