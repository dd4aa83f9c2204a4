/*
 * Reads the JSON assets themselves and reports names in them that lead nowhere, along with faults
 * in gear shapes, languages and sounds. Check first walks through all files and gives every string
 * to CheckValue, which guesses from its form or its field what it should name. Then come the
 * checks for single files, and at the end the faults that UISystemLoader finds by itself. Findings
 * go straight to report, with the file and, where there is one, the row or path.
 */
using Newtonsoft.Json.Linq;

namespace Mislaid.ContentCheck.Rules;

/// <summary>The data assets in content/Resources. Whatever they hold, their texts, icons and sounds must be there.</summary>
sealed class ResourceFileRules(GameContent game, DataReport report)
{
    const int LongestSide = 4;

    public void Check()
    {
        // "$..*" reaches values at any depth, and those that aren't strings are dropped, since
        // only strings can be names here.
        foreach (var (name, text) in Assets.Texts("."))
            foreach (var value in JToken.Parse(text).SelectTokens("$..*").OfType<JValue>().Where(value => value.Type == JTokenType.String)) CheckValue($"Resources/{name}.json", value);
        CheckShapes();
        CheckLanguages();
        CheckSounds();

        UISystemLoader.Initialize();
        foreach (var fault in UISystemLoader.FindFaults()) report("Resources/UISystemConfig.json", 0, "", fault);
    }

    /// <summary>
    /// The first matching case wins, so a string shaped like a text key is looked up among the
    /// texts even in a field called Icon. Empty strings and fields that fit no case get null and
    /// are passed over.
    /// </summary>
    void CheckValue(string file, JValue value)
    {
        var text = (string)value!;
        // An entry of a list goes by the list's name.
        var name = value.Ancestors().OfType<JProperty>().First().Name;
        var known = text == "" ? null
            : CodeRules.TextKey().IsMatch($"\"{text}\"") ? game.Letters
            : name.Contains("Icon") || name.Contains("Sprite") ? game.Sprites
            : name.Contains("Sound") || name.EndsWith("Sfx") ? game.Sounds
            : null;
        if (known is { } names && !names.Has(text)) report(file, 0, value.Path, $"\"{text}\" must be {names.Are}");
    }

    void CheckLanguages()
    {
        const string File = "Resources/LanguageFontCollection.json";
        // A language that isn't listed gets only the first report, because its term is asked for
        // only after Names has said yes.
        foreach (var code in Texts.Languages)
            if (!LanguageFontCollection.Default.Names(code)) report(File, 0, "", $"must have \"{code}\", or nobody can choose it: run ContentCheck with --mend");
            else if (LanguageFontCollection.Default.GetTerm(code) is var term && !game.Letters.Has(term)) report(File, 0, "", $"names \"{code}\" by the text {term}, which isn't there");
    }

    void CheckSounds()
    {
        var sounds = JObject.Parse(Assets.Text("Resources/DefaultSoundConfig")!).SelectTokens("Groups[*].Sounds[*]").Select(static sound => (string)sound!);
        // One report for each name, however often it is repeated.
        foreach (var sound in sounds.CountBy(static sound => sound).Where(static sound => sound.Value > 1)) report("Resources/DefaultSoundConfig.json", 0, "", $"has \"{sound.Key}\" more than once: run ContentCheck with --mend");
    }

    void CheckShapes()
    {
        foreach (var row in TableText.ReadResource<GearGridRow>("GearGrids"))
        {
            // The order of the cells matters, not just their set: the same shape listed from
            // another cell is reported.
            var cells = row.ToGrid().PlacementPoints;
            // Gears that change places compare their cells one by one.
            if (cells[0] != Vector2Int.Zero) report("Resources/GearGrids.json", 0, row.Name, "must begin with (0;0): it is the gear's place");
            // The difference is one less than the width: cells from X 0 to 3 are 4 wide and pass,
            // 0 to 4 are 5 wide and are reported.
            if (cells.Max(cell => cell.X) - cells.Min(cell => cell.X) >= LongestSide || cells.Max(cell => cell.Y) - cells.Min(cell => cell.Y) >= LongestSide)
                report("Resources/GearGrids.json", 0, row.Name, $"must be at most {LongestSide} cells wide and high, or it fits into no bag");
        }
    }
}
