using Newtonsoft.Json;

namespace Toybox;

/// <summary>Reads content/texts/LANGUAGE/AREA.json, each area when its first key is asked for.</summary>
sealed class TextTable(ContentRoot content)
{
    const string Default = "en";

    readonly Dictionary<(string Language, string Area), Dictionary<string, string>> _areas = [];
    string _language = Default;

    public event Action? LanguageChanged;

    public IReadOnlyList<string> Languages { get; } =
        [.. content.Folders.Select(f => Path.Combine(f, "texts")).Where(Directory.Exists).SelectMany(Directory.GetDirectories).Select(d => Path.GetFileName(d)!).Distinct().Order(StringComparer.Ordinal)];

    public string Language
    {
        get => _language;
        set
        {
            if (_language == value) return;
            _language = value;
            LanguageChanged?.Invoke();
        }
    }

    /// <summary>In the current language, else in English: a gap in a translation shows as English, not as a key.</summary>
    public string? Find(string key)
    {
        var slash = key.IndexOf('/');
        if (slash <= 0) return null;
        var area = key[..slash];
        return Area(_language, area).GetValueOrDefault(key) ?? (_language == Default ? null : Area(Default, area).GetValueOrDefault(key));
    }

    Dictionary<string, string> Area(string language, string area)
    {
        if (_areas.TryGetValue((language, area), out var known)) return known;
        var file = area.All(c => char.IsLetterOrDigit(c) || c is '_' or '-') ? content.FindFile($"texts/{language}/{area}.json") : null;
        Dictionary<string, string> texts = [];
        try { if (file is not null) texts = JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(file)) ?? []; }
        catch (JsonException error) { Log.Error($"[Texts] {file}: {error.Message}"); }
        return _areas[(language, area)] = texts;
    }
}
