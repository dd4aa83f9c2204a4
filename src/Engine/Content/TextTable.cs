using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Toybox;

/// <summary>Reads content/texts/LANGUAGE/AREA.json, each area when its first key is asked for.</summary>
sealed class TextTable
{
    const string Default = "en", Preference = "language";

    readonly ContentRoot _content;
    readonly PreferenceFile _preferences;
    readonly Dictionary<(string Language, string Area), Dictionary<string, string>> _areas = [];
    // Screens keep texts that they were given long before the player changes the language.
    readonly ConditionalWeakTable<string, Func<string>> _origins = [];
    string _language;

    /// <param name="preferences">Keep the language that the player has chosen.</param>
    /// <param name="readable">What the player reads, before a choice.</param>
    public TextTable(ContentRoot content, PreferenceFile preferences, IReadOnlyList<string> readable)
    {
        (_content, _preferences) = (content, preferences);
        Languages = [.. content.Folders.Select(f => Path.Combine(f, "texts")).Where(Directory.Exists).SelectMany(Directory.GetDirectories).Select(d => Path.GetFileName(d)!).Distinct().Order(StringComparer.Ordinal)];
        var kept = preferences.Get(Preference, "");
        // A translation may have been taken back.
        _language = Languages.Contains(kept) ? kept : readable.Select(FindNearest).FirstOrDefault(language => language is not null) ?? Default;
    }

    /// <summary>Portuguese from Portugal is nearer to the Brazilian one than to English.</summary>
    string? FindNearest(string code) =>
        Languages.FirstOrDefault(language => language.Equals(code, StringComparison.OrdinalIgnoreCase))
        ?? Languages.FirstOrDefault(language => language.Split('-')[0].Equals(code.Split('-')[0], StringComparison.OrdinalIgnoreCase));

    public event Action? LanguageChanged;

    public IReadOnlyList<string> Languages { get; }

    public string Language
    {
        get => _language;
        set
        {
            if (_language == value) return;
            _language = value;
            _preferences.Set(Preference, value);
            LanguageChanged?.Invoke();
        }
    }

    /// <summary>In the current language, else in English: a gap in a translation shows as English, not as a key.</summary>
    public string? Find(string key)
    {
        var slash = key.IndexOf('/');
        // Most texts that are none are numbers: "3/20".
        if (slash <= 0 || char.IsAsciiDigit(key[0])) return null;
        var area = key[..slash];
        // "<b>3</b>" would be another area with each number.
        if (!area.All(static c => char.IsLetterOrDigit(c) || c is '_' or '-')) return null;
        return Area(_language, area).GetValueOrDefault(key) ?? (_language == Default ? null : Area(Default, area).GetValueOrDefault(key));
    }

    /// <summary>What a text that came from here says in the current language; any other stays as it is.</summary>
    public string Retell(string text) => _origins.TryGetValue(text, out var tell) ? tell() : text;

    /// <summary>Remembers how a text was made, to make it anew in another language.</summary>
    public string Remember(Func<string> tell)
    {
        var told = tell();
        // An instance of its own: "OK" in capitals is "OK" itself, which has another origin.
        if (told.Length > 0) _origins.Add(told = new(told), tell);
        return told;
    }

    Dictionary<string, string> Area(string language, string area)
    {
        if (_areas.TryGetValue((language, area), out var known)) return known;
        var file = _content.FindFile($"texts/{language}/{area}.json");
        Dictionary<string, string> texts = [];
        try { if (file is not null) texts = JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(file)) ?? []; }
        catch (JsonException error) { Log.Error($"[Texts] {file}: {error.Message}"); }
        foreach (var (key, text) in texts)
            if (text.Length > 0) _origins.AddOrUpdate(text, () => Find(key) ?? key);
        return _areas[(language, area)] = texts;
    }
}
