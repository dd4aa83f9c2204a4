/*
 * Checks the JSON files of texts, first each file by itself, then one against another. Check reads
 * the English files first, since the names that the game needs and the texts of other languages
 * are both compared with _english, which is empty until then. CheckFile does two things at once:
 * it reports the faults of a file and adds its texts to the dictionary it is handed. A fault goes
 * to the report and the checks go on with the next text.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Mislaid.ContentCheck.Rules;

/// <summary>The text files themselves.</summary>
sealed partial class TextRules(DataReport report)
{
    /// <summary>This one is filled as code does it, with {0}.</summary>
    const string PlainSlots = "POPUPGENERIC/Timer";

    /// <summary>
    /// CheckFile enters a text here before it judges it, so a faulty English text still counts as
    /// present.
    /// </summary>
    readonly Dictionary<string, string> _english = [];

    /// <summary>Of all texts that can be read.</summary>
    public IReadOnlyCollection<string> Keys => _english.Keys;

    public void Check()
    {
        LanguageFontCollection.Default.UseFonts();
        foreach (var (area, text) in Assets.Texts("texts/en")) CheckFile("en", area, text, _english);
        MustHave("EQMGENERIC/Type_", Enum.GetNames<EquipmentPart>().Except([nameof(EquipmentPart.None)]));
        MustHave("EQMGENERIC/Rarity_", Enum.GetNames<Rarity>());
        MustHave("TUTORIAL/", DataAsset.Get<ScriptableTutorialDialogs>("Resources/TutorialDialogs").dialogs.Select(static line => line.Key));
        foreach (var language in Texts.Languages.Where(language => language != "en")) CheckTranslation(language);
    }

    /// <summary>What is missing shows in English: that is no fault, and <see cref="Translations"/> tells it.</summary>
    void CheckTranslation(string language)
    {
        Dictionary<string, string> texts = [];
        foreach (var (area, text) in Assets.Texts($"texts/{language}")) CheckFile(language, area, text, texts);
        foreach (var (key, text) in texts)
        {
            // Only the first problem of a text is told. Slots are compared as sets, so a
            // translation may reorder or repeat them: "{[1]}: {[0]}" fits "{[0]} of {[1]}".
            if (!_english.TryGetValue(key, out var english)) Tell("is unknown in English: nobody asks for it");
            else if (!Parts(Slot(), text).SetEquals(Parts(Slot(), english))) Tell($"must have the slots of the English text: {english}");
            else if (!Parts(Tag(), text).SetEquals(Parts(Tag(), english))) Tell($"must have the tags of the English text: {english}");
            else if (!Numbers(text).IsSupersetOf(Numbers(english))) Tell($"must have the numbers of the English text: {english}");

            // The texts of all areas lie in one dictionary here, so the file is derived from the
            // key: "TUTORIAL/x" leads to TUTORIAL.json.
            void Tell(string problem) => report($"texts/{language}/{key.Split('/')[0]}.json", 0, key, problem);
        }

        // Each language parts and groups them in its own way.
        static HashSet<string> Numbers(string text) => [.. Number().Matches(Tag().Replace(Slot().Replace(text, ""), "")).Select(match => string.Concat(match.Value.Where(char.IsAsciiDigit)))];
        static HashSet<string> Parts(Regex kind, string text) => [.. kind.Matches(text).Select(match => match.Value)];
    }

    void MustHave(string start, IEnumerable<string> names)
    {
        foreach (var key in names.Select(name => start + name).Where(key => !_english.ContainsKey(key))) report("texts/en", 0, "", $"needs the text {key}: the game shows it");
    }

    void CheckFile(string language, string area, string text, Dictionary<string, string> known)
    {
        JObject texts;
        // Without this setting a later duplicate would silently replace the earlier text.
        try { texts = JObject.Parse(text, new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error }); }
        catch (JsonException error)
        {
            report($"texts/{language}/{area}.json", 0, "", $"can't be read: {error.Message}");
            return;
        }

        foreach (var (key, value) in texts)
        {
            // A JSON null becomes an empty text, which the rule about blanks then reports.
            var sentence = known[key] = (string?)value ?? "";
            if (!key.StartsWith(area + "/")) Tell("must begin with the name of its file and a slash, or it is never found");
            // The first half is needed for the empty text, which equals its own trimmed form.
            if (sentence.Trim() == "" || sentence != sentence.Trim()) Tell("must hold a text without blanks around it");
            // Whatever brace is left once the proper slots are gone is a fault, as in "{0}" or
            // "{[0}".
            if (key != PlainSlots && Slot().Replace(sentence, "").IndexOfAny(['{', '}']) >= 0) Tell("must write its slots as {[0]}, {[1]} ...");
            foreach (var sprite in SpriteTag().Matches(sentence).Select(match => match.Groups[1].Value).Where(sprite => !Sprites.Has(sprite))) Tell($"shows the sprite \"{sprite}\", which is not in content/art/sprites");
            // The [=>] after the name keeps <br> from counting as <b>, yet lets <color=red> count.
            // Only the numbers of tags are compared, not their nesting.
            foreach (var tag in new[] { "b", "i", "color", "size" })
                if (Count($"<{tag}[=>]") != Count($"</{tag}>")) Tell($"must close each <{tag}> that it opens");
            // Goes by runes, so that a letter made of two chars is looked up as one.
            var foreign = string.Concat(sentence.EnumerateRunes().Where(letter => letter.Value != '\n' && !Fonts.Has(Face.Title, letter)).Distinct());
            if (foreign != "") Tell($"has letters that no font of the game can show: {foreign}");

            void Tell(string problem) => report($"texts/{language}/{area}.json", 0, key, problem);
            int Count(string pattern) => Regex.Count(sentence, pattern);
        }
    }

    /// <summary>
    /// Takes exactly one digit: "{[9]}" is a slot, while "{[10]}" is none and CheckFile reports its
    /// braces.
    /// </summary>
    [GeneratedRegex(@"\{\[\d\]\}")]
    private static partial Regex Slot();

    /// <summary>
    /// Takes a grouped number as one match, so "1,000" and "1.000" both become "1000" in Numbers.
    /// An ordinary space ends the match: "1 000" gives "1" and "000".
    /// </summary>
    [GeneratedRegex(@"\d+(?:[.,\u00a0]\d+)*")]
    private static partial Regex Number();

    /// <summary>Lines may end elsewhere in each language.</summary>
    [GeneratedRegex("</?(?!br>)[a-z][^<>]*>")]
    private static partial Regex Tag();

    /// <summary>
    /// The name is everything up to the closing bracket, so quotes would become part of it.
    /// </summary>
    [GeneratedRegex("<sprite(?: name)?=([^>]+)>")]
    private static partial Regex SpriteTag();
}
