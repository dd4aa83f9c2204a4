/*
 * Edits two JSON files as text, so that all but the mended lists keeps its layout. Mend passes
 * each file with its function to Rewrite, which reads, mends and compares. It needs a running
 * engine, as AddLanguages asks it which languages exist; the check afterwards needs a new one to
 * see the result.
 */
using System.Text.RegularExpressions;

namespace Mislaid.ContentCheck;

/// <summary>Puts lists of content/Resources in order that people would have to keep by hand.</summary>
static partial class Mender
{
    const int LongestLine = 150;
    const string Indent = "        ";

    public static void Mend(string content)
    {
        Rewrite(Path.Combine(content, "Resources", "DefaultSoundConfig.json"), SortSounds);
        Rewrite(Path.Combine(content, "Resources", "LanguageFontCollection.json"), AddLanguages);
    }

    /// <summary>By name in each group, and every sound once: where it stands first.</summary>
    static string SortSounds(string text)
    {
        // Shared by all groups, so a sound that an earlier group has is dropped from later ones.
        var known = new HashSet<string>();
        return SoundList().Replace(text, list =>
        {
            // The search starts at the bracket, or "Sounds" itself would count as a name.
            string[] names = [.. Name().Matches(list.Value[list.Value.IndexOf('[')..]).Select(static name => name.Value).Where(known.Add).Order(StringComparer.Ordinal)];
            var line = $"\"Sounds\": [{string.Join(", ", names)}]";
            // The 7 are six spaces of indent and a comma behind the list: 143 characters still
            // fit, 144 do not.
            return line.Length + 7 <= LongestLine ? line : $"\"Sounds\": [\n{Indent}{string.Join($",\n{Indent}", Lines(names))}\n      ]";
        });
    }

    static IEnumerable<string> Lines(string[] names)
    {
        var line = "";
        foreach (var name in names)
        {
            // The 3 are the comma and space before the name and the comma after it. A name too
            // long for any line gets its own.
            if (line != "" && Indent.Length + line.Length + name.Length + 3 > LongestLine)
            {
                yield return line;
                line = "";
            }
            line += line == "" ? name : ", " + name;
        }
        yield return line;
    }

    static string AddLanguages(string text)
    {
        // Goes in right behind the last entry, whose missing comma it brings along.
        foreach (var code in Texts.Languages.Where(static code => !LanguageFontCollection.Default.Names(code)))
            text = text.Insert(text[..text.LastIndexOf(']')].TrimEnd().Length, $",\n    {{ \"LanguageName\": \"{code}\", \"Code\": \"{code}\" }}");
        return text;
    }

    static void Rewrite(string file, Func<string, string> mend)
    {
        var (before, name) = (File.ReadAllText(file), Path.GetFileName(file));
        var after = mend(before);
        if (after != before) File.WriteAllText(file, after);
        Console.WriteLine(after == before ? $"{name} is up to date." : $"{name} was mended.");
    }

    [GeneratedRegex("\"Sounds\": \\[[^\\]]*\\]")]
    private static partial Regex SoundList();

    [GeneratedRegex("\"[^\"]+\"")]
    private static partial Regex Name();
}
