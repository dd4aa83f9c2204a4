namespace Toybox;

/// <summary>What the player reads, by key ("SETTING/Title") in the current language.</summary>
public static class Texts
{
    static TextTable Table => Engine.Current.Texts;

    /// <summary>A language code that has a folder in content/texts.</summary>
    public static string Language { get => Table.Language; set => Table.Language = value; }
    public static IReadOnlyList<string> Languages => Table.Languages;
    public static event Action? LanguageChanged { add => Table.LanguageChanged += value; remove => Table.LanguageChanged -= value; }

    public static bool Has(string key) => Table.Find(key) is not null;

    /// <summary>The text, or the key itself when there is none: plain messages go the same way.</summary>
    public static string Get(string key) => Table.Find(key) ?? key;

    /// <summary>The text with its slots {[0]}, {[1]} ... filled.</summary>
    public static string Get(string key, params ReadOnlySpan<object?> values)
    {
        var text = Get(key);
        for (var i = 0; i < values.Length; i++) text = text.Replace($"{{[{i}]}}", values[i]?.ToString());
        return text;
    }
}
