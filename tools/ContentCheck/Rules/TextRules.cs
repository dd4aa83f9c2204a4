using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Mislaid.ContentCheck.Rules;

/// <summary>The text files themselves.</summary>
sealed partial class TextRules(DataReport report)
{
    /// <summary>This one is filled as code does it, with {0}.</summary>
    const string PlainSlots = "POPUPGENERIC/Timer";

    readonly HashSet<string> _keys = [];

    /// <summary>Of all texts that can be read.</summary>
    public IReadOnlyCollection<string> Keys => _keys;

    public void Check()
    {
        foreach (var (area, text) in Assets.Texts("texts/en")) CheckFile(area, text);
        MustHave("EQMGENERIC/Type_", Enum.GetNames<EquipmentPart>().Except([nameof(EquipmentPart.None)]));
        MustHave("EQMGENERIC/Rarity_", Enum.GetNames<Rarity>());
    }

    void MustHave(string start, IEnumerable<string> names)
    {
        foreach (var key in names.Select(name => start + name).Where(key => !_keys.Contains(key))) report("texts/en", 0, "", $"needs the text {key}: the game shows it");
    }

    void CheckFile(string area, string text)
    {
        JObject texts;
        try { texts = JObject.Parse(text, new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error }); }
        catch (JsonException error)
        {
            report($"texts/en/{area}.json", 0, "", $"can't be read: {error.Message}");
            return;
        }

        foreach (var (key, value) in texts)
        {
            _keys.Add(key);
            var sentence = (string?)value ?? "";
            if (!key.StartsWith(area + "/")) Tell("must begin with the name of its file and a slash, or it is never found");
            if (sentence.Trim() == "" || sentence != sentence.Trim()) Tell("must hold a text without blanks around it");
            if (key != PlainSlots && Slot().Replace(sentence, "").IndexOfAny(['{', '}']) >= 0) Tell("must write its slots as {[0]}, {[1]} ...");
            foreach (var sprite in SpriteTag().Matches(sentence).Select(match => match.Groups[1].Value).Where(sprite => !Sprites.Has(sprite))) Tell($"shows the sprite \"{sprite}\", which is not in content/art/sprites");
            foreach (var tag in new[] { "b", "i", "color", "size" })
                if (Count($"<{tag}[=>]") != Count($"</{tag}>")) Tell($"must close each <{tag}> that it opens");

            void Tell(string problem) => report($"texts/en/{area}.json", 0, key, problem);
            int Count(string pattern) => Regex.Count(sentence, pattern);
        }
    }

    [GeneratedRegex(@"\{\[\d\]\}")]
    private static partial Regex Slot();

    [GeneratedRegex("<sprite(?: name)?=([^>]+)>")]
    private static partial Regex SpriteTag();
}
