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

    /// <summary>
    /// The text, or the key itself when there is none: plain messages go the same way. A text that was got before the
    /// language changed comes in the new one, so labels may be given either.
    /// </summary>
    public static string Get(string key) => Table.Find(key) ?? Table.Retell(key);

    /// <summary>The text with its slots {[0]}, {[1]} ... filled.</summary>
    public static string Get(string key, params object?[] values) => values.Length == 0 ? Get(key) : Compose(() =>
    {
        var text = Get(key);
        for (var i = 0; i < values.Length; i++) text = text.Replace($"{{[{i}]}}", values[i] is string part ? Table.Retell(part) : values[i]?.ToString());
        return text;
    });

    /// <summary>A text in capitals, for titles.</summary>
    public static string Upper(string text) => Compose(() => Get(text).ToUpperInvariant());

    /// <summary>A text with each sentence on a line of its own.</summary>
    public static string Sentences(string text) => Compose(() => Get(text).Replace(". ", ".\n").Replace("。", "。\n").TrimEnd());

    /// <summary>Puts texts together so that the whole follows a change of language as its parts do.</summary>
    public static string Compose(Func<string> tell) => Table.Remember(tell);
}
