using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Mislaid.Tables;

/// <summary>Takes numbers that change in English over into the other languages, so that no balancing makes them lie.</summary>
static partial class Translations
{
    static readonly JsonSerializerOptions Plain = new() { WriteIndented = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <param name="file">An English file of texts as it will be; on the disk is still the one before.</param>
    public static void Follow(string content, string file, string text)
    {
        var before = Path.Combine(content, file);
        if (!file.StartsWith("texts/en/") || !File.Exists(before)) return;
        var old = JsonNode.Parse(File.ReadAllText(before))!.AsObject();
        var changes = JsonNode.Parse(text)!.AsObject().Where(entry => old[entry.Key] is { } was && $"{was}" != $"{entry.Value}" && Numbers().Replace($"{was}", "#") == Numbers().Replace($"{entry.Value}", "#"))
            .Select(entry => (entry.Key, Old: Numbers().Matches($"{old[entry.Key]}"), New: Numbers().Matches($"{entry.Value}"))).ToList();
        if (changes.Count == 0) return;

        foreach (var folder in Directory.GetDirectories(Path.Combine(content, "texts")))
        {
            var (language, path) = (Path.GetFileName(folder), Path.Combine(folder, Path.GetFileName(file)));
            if (language == "en" || !File.Exists(path)) continue;
            var translated = JsonNode.Parse(File.ReadAllText(path))!.AsObject();
            foreach (var (key, was, now) in changes)
                if (translated[key] is { } value) translated[key] = Replace($"{value}", was, now, language);
            File.WriteAllText(path, translated.ToJsonString(Plain).Replace("\\u00A0", "\u00a0") + "\n");
        }
    }

    // Each number once, wherever the other language has put it.
    static string Replace(string text, MatchCollection was, MatchCollection now, string language)
    {
        var (left, marks) = (Enumerable.Range(0, was.Count).ToList(), NumberMarks.Of(language));
        return Numbers().Replace(text, number =>
        {
            var at = left.FindIndex(i => Digits(was[i].Value) == Digits(number.Value));
            if (at < 0) return number.Value;
            var value = now[left[at]].Value;
            left.RemoveAt(at);
            return string.Concat(value.Select(sign => sign switch { ',' => marks.NumberGroupSeparator, '.' => marks.NumberDecimalSeparator, _ => $"{sign}" }));
        });
    }

    static string Digits(string number) => string.Concat(number.Where(char.IsAsciiDigit));

    // Not those of slots, colours and sizes. Chinese and Japanese letters stand right before their numbers.
    [GeneratedRegex(@"(?<![\[{#=A-Za-z_\d])\d+(?:[.,\u00a0]\d+)*")]
    private static partial Regex Numbers();
}
