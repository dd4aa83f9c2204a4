/*
 * Searches the C# files below "src" for string literals that look like keys of texts, sprites or
 * sounds, and reports those that lead nowhere. For each file, Check strips comment lines, runs one
 * pattern for each kind of name, and then compares the calls of Texts.Get that pass values with
 * the slots of their text. The patterns see only literals, so a key put together in another way
 * goes unnoticed.
 */
using System.Text.RegularExpressions;

namespace Mislaid.ContentCheck.Rules;

/// <summary>The texts, sprites and sounds that the game's code names itself.</summary>
sealed partial class CodeRules(GameContent game, IReadOnlyCollection<string> texts, DataReport report)
{
    // Names of objects that look like sounds.
    static readonly string[] NoSounds = ["UI_Shop_Banner"];

    public void Check()
    {
        var root = Path.GetDirectoryName(ContentFolders.Find()[0])!;
        foreach (var file in Directory.EnumerateFiles(Path.Combine(root, "src"), "*.cs", SearchOption.AllDirectories).Where(file => !file.Contains("/obj/") && !file.Contains(@"\obj\")).Order())
        {
            // Without this, names in commented lines would be reported. Only lines that start with
            // a comment are dropped; one behind code stays.
            var code = Comment().Replace(File.ReadAllText(file), "");
            // Of "AREA/Type_{part}" and of "AREA/Popup", which gets its endings elsewhere, some texts at least must be there.
            Names(TextStart(), new(start => texts.Any(key => key.StartsWith(start)), "the beginning of a text's key"));
            // A key without a text of its own passes if others continue it: "AREA/Popup" is fine
            // when "AREA/Popup_Title" exists.
            Names(TextKey(), game.Letters with { Has = key => game.Letters.Has(key) || texts.Any(text => text.StartsWith(key + "_")) });
            Names(SpriteKey(), game.Sprites);
            Names(SoundName(), game.Sounds);
            foreach (Match call in TextWithValues().Matches(code)) CheckSlots(call.Groups[1].Value, CountValues(code, call.Index + call.Length));

            void Names(Regex pattern, Names known)
            {
                // A name is told once for each file, however often it stands there.
                foreach (var name in pattern.Matches(code).Select(match => match.Groups[1].Value).Distinct().Except(NoSounds).Where(name => !known.Has(name))) Tell($"\"{name}\" must be {known.Are}");
            }

            void CheckSlots(string key, int values)
            {
                var text = Texts.Get(key);
                if (!text.Contains("{[")) Tell($"gives \"{key}\" {values} values, so its text must have slots for them: {{[0]}}, {{[1]}} ...");
                // Slots count from 0, so for 2 values {[0]} and {[1]} can be filled, and {[2]} is
                // the first that cannot.
                if (text.Contains($"{{[{values}]}}")) Tell($"gives \"{key}\" only {values} values, so its text must not have the slot {{[{values}]}}");
            }

            void Tell(string problem) => report(Path.GetRelativePath(root, file), 0, "", problem);
        }
    }

    /// <summary>Counts the arguments up to the parenthesis that ends the call.</summary>
    static int CountValues(string code, int at)
    {
        // Starts at 1 because the pattern ends with the comma after the key, so a value follows.
        // In "Max(a, b), c)" the comma inside the brackets is skipped, the next one makes 2, and
        // the last parenthesis takes depth to -1 and ends the loop.
        var (values, depth, inText) = (1, 0, false);
        for (; depth >= 0; at++)
        {
            if (code[at] == '"') inText = !inText;
            if (inText) continue;
            if (code[at] is '(' or '[' or '{') depth++;
            if (code[at] is ')' or ']' or '}') depth--;
            if (code[at] == ',' && depth == 0) values++;
        }
        return values;
    }

    [GeneratedRegex("\"([A-Z][A-Z0-9]+/\\w+)\"")]
    public static partial Regex TextKey();

    [GeneratedRegex("\\$\"([A-Z][A-Z0-9]+/\\w*)\\{")]
    private static partial Regex TextStart();

    [GeneratedRegex("(?:Sprites\\.(?:Get|Fit|Rig)|Figure\\.Build|new Image)\\(\"([^\"]+)\"")]
    private static partial Regex SpriteKey();

    [GeneratedRegex("\"((?:Sound|Music|UI)_\\w+)\"")]
    private static partial Regex SoundName();

    [GeneratedRegex("Texts\\.Get\\(\"([^\"]+)\",")]
    private static partial Regex TextWithValues();

    [GeneratedRegex(@"^\s*//.*$", RegexOptions.Multiline)]
    private static partial Regex Comment();
}
