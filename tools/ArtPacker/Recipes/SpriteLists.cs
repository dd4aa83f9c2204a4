using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mislaid.ArtPacker;

/// <summary>
/// Reads content/art/sprites/AREA.json: "key": recipe. An empty recipe packs the picture of that name as it is. The entry
/// "$large": true makes the sprites of a file for cards too, where they stand twice as large. Each file has atlas pages of
/// its own, so that a screen's sprites lie together.
/// </summary>
/// <param name="taken">Keys of sprites that the packer makes anyway.</param>
sealed class SpriteLists(Drawings drawings, IReadOnlySet<string> taken)
{
    const string Large = "$large";

    static readonly JsonSerializerOptions Reading = new() { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, RespectRequiredConstructorParameters = true };
    static readonly JsonDocumentOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>Which file has asked for each key first, and with what: two may list the same icon, but not two different ones.</summary>
    readonly Dictionary<string, (string Area, Layer[] Layers, bool Large)> _listed = [];

    /// <returns>The recipes of all files, and what is wrong in them, one message each.</returns>
    public (IReadOnlyList<Recipe> Recipes, IReadOnlyList<string> Faults) Read(string folder)
    {
        List<string> faults = [];
        foreach (var file in Directory.EnumerateFiles(folder, "*.json").Order(StringComparer.Ordinal)) Read(file, faults);
        return ([.. _listed.Select(l => new Recipe(l.Key, l.Value.Area, l.Value.Layers, l.Value.Large ? Sizes.Card : Sizes.Icon))], faults);
    }

    void Read(string file, List<string> faults)
    {
        void Fault(string key, string message) => faults.Add($"{file}: error ART1: \"{key}\": {message}");
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(file), Lenient);
            var large = json.RootElement.TryGetProperty(Large, out var wanted) && wanted.GetBoolean();
            foreach (var entry in json.RootElement.EnumerateObject().Where(entry => entry.Name != Large))
            {
                // Gears, creatures and other things of ours are packed anyway; a list may name them all the same.
                if (taken.Contains(entry.Name) && entry.Value.ValueKind == JsonValueKind.String && entry.Value.GetString() == "") continue;
                try { Add(Path.GetFileNameWithoutExtension(file), entry.Name, Layers(entry), large); }
                catch (Exception error) when (error is ArtException or JsonException) { Fault(entry.Name, error.Message); }
            }
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException) { faults.Add($"{file}: error ART1: {error.Message}"); }
    }

    void Add(string area, string key, Layer[] layers, bool large)
    {
        if (key.Length == 0 || key.Any(char.IsWhiteSpace) || key.StartsWith("part/")) throw new ArtException("a key is one word");
        if (taken.Contains(key)) throw new ArtException("the game draws a sprite of this name itself: choose another");
        if (layers.Length == 0) throw new ArtException("a recipe needs at least one layer");
        foreach (var layer in layers)
            if (!drawings.Has(layer.Source)) throw new ArtException($"there is no icon \"{layer.Source}\"{Guess(layer.Source)}");
        if (_listed.TryGetValue(key, out var known))
        {
            if (!known.Layers.SequenceEqual(layers)) throw new ArtException($"{known.Area}.json has another recipe for it");
            (area, large) = (known.Area, known.Large || large);
        }
        _listed[key] = (area, layers, large);
    }

    Layer[] Layers(JsonProperty entry)
    {
        if (entry.Value.ValueKind == JsonValueKind.Array)
            return [.. entry.Value.Deserialize<ListedLayer[]>(Reading)!.Select(l => Layer.At(l.Source, l.X, l.Y, l.Size, l.Turn, l.Hue, l.Tint, l.Light))];
        if (entry.Value.ValueKind != JsonValueKind.String) throw new ArtException("a recipe is a text or a list of layers");
        var text = entry.Value.GetString()!;
        return text != "" ? RecipeText.Parse(text) : [Layer.At(entry.Name)];
    }

    string Guess(string name)
    {
        var near = drawings.Names.Select(n => (Name: n, Far: Distance(n, name))).MinBy(n => n.Far);
        return near.Far <= Math.Max(2, name.Length / 3) ? $"; do you mean \"{near.Name}\"?" : "";
    }

    /// <summary>How many letters must be changed, added or taken away.</summary>
    static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var before = row[0]++;
            for (var j = 1; j <= b.Length; j++)
                (before, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1, before + (a[i - 1] == b[j - 1] ? 0 : 1)));
        }
        return row[^1];
    }

    sealed record ListedLayer(string Source, float X = 16, float Y = 16, float Size = 1, float Turn = 0, float Hue = 0, float Tint = 1, float Light = 1);
}
