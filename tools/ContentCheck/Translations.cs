using Newtonsoft.Json.Linq;

namespace Mislaid.ContentCheck;

/// <summary>What the other languages still lack: it shows in English.</summary>
static class Translations
{
    const int Shown = 5;
    /// <summary>Each language is named in its own words, in all of them.</summary>
    const string LanguageNames = "SETTING/Title_Language_Option";

    public static IEnumerable<string> Summaries()
    {
        var english = Keys("en").Where(key => !key.StartsWith(LanguageNames)).ToArray();
        foreach (var language in Texts.Languages.Where(language => language != "en"))
        {
            var there = Keys(language).ToHashSet();
            var missing = english.Where(key => !there.Contains(key)).ToArray();
            yield return missing.Length == 0 ? $"{language}: complete"
                : $"{language}: {missing.Length} of {english.Length} texts are missing: {string.Join(", ", missing.Take(Shown))}{(missing.Length > Shown ? " ..." : "")}";
        }
    }

    static IEnumerable<string> Keys(string language) => Assets.Texts($"texts/{language}").SelectMany(area => JObject.Parse(area.Text).Properties()).Select(text => text.Name);
}
