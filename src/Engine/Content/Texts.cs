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

    /// <summary>A text whose first sentence has a line of its own: it tells what something does, the joke stands below.</summary>
    public static string BreakFirst(string text) => Compose(() =>
    {
        var told = Get(text);
        var end = told.IndexOf('。') is > 0 and var sign ? sign + 1 : told.IndexOf(". ", StringComparison.Ordinal) + 1;
        return end == 0 || end == told.Length ? told : $"{told[..end]}\n{told[end..].TrimStart()}";
    });

    /// <summary>Puts texts together so that the whole follows a change of language as its parts do.</summary>
    public static string Compose(Func<string> tell) => Table.Remember(tell);
}
