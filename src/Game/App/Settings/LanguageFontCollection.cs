namespace Game;

/// <summary>The languages that the game may speak: their names, and what their letters are drawn with.</summary>
public sealed class LanguageFontCollection
{
    public static LanguageFontCollection Default => DataAsset.Get<LanguageFontCollection>(nameof(LanguageFontCollection));

    public LanguageFontPair[] _languageFontPairs { get; init; } = [];

    /// <summary>Null for a language that needs none of its own. Blanks around the name and its letter case don't matter.</summary>
    public string? GetFontAsset(string? languageName) =>
        string.IsNullOrEmpty(languageName) ? null
            : _languageFontPairs.FirstOrDefault(pair => pair.LanguageName.Trim().Equals(languageName.Trim(), StringComparison.OrdinalIgnoreCase))?.FontAsset;

    /// <summary>The language stands in the list, and so in the settings by its name.</summary>
    public bool Names(string code) => _languageFontPairs.Any(pair => pair.Code == code);

    /// <summary>The text that names a language in its own words.</summary>
    public string GetTerm(string code) => $"SETTING/Title_Language_Option{_languageFontPairs.FirstOrDefault(pair => pair.Code == code)?.LanguageName ?? code}";

    /// <summary>
    /// Has the letters of all languages ready, so that each can be read in a list. Those of the current one come first:
    /// Chinese and Japanese write many signs that they share in ways of their own.
    /// </summary>
    public void UseFonts() => Fonts.UseFallbacks(
        [.. _languageFontPairs.OrderByDescending(pair => pair.Code == Texts.Language).Select(pair => pair.FontAsset).OfType<string>().Distinct()]);
}
