using System.Text;
using System.Text.Json;

namespace Mislaid.Tables;

/// <summary>Collects rows, texts and sprites, and turns them into the files of the folder "content".</summary>
public sealed class ContentFiles
{
    readonly Dictionary<string, string> _tables = [];
    readonly Dictionary<string, Dictionary<string, string>> _maps = [];

    public int Count => _tables.Count + _maps.Count;

    /// <summary>
    /// A whole table, one row a line. A row is any object: its public properties and fields are the columns, in order.
    /// Columns at their default (0, false, empty) are left out, since the loader fills them in.
    /// </summary>
    public void Table<TRow>(string name, IEnumerable<TRow> rows) =>
        _tables.Add($"ExcelData/{name}Config.json", "[\n" + string.Join(",\n", rows.Select(row => "  " + Json.Row(row!))) + "\n]\n");

    /// <summary>An English text. The part of the key before the slash names the file.</summary>
    public void Text(string key, string text)
    {
        var slash = key.IndexOf('/');
        if (slash < 1 || key[..slash] != key[..slash].ToUpperInvariant())
            throw new ArgumentException($"The text key \"{key}\" must begin with an area in capitals and a slash.");
        AddTo($"texts/en/{key[..slash]}.json", key, Json.Value(text));
    }

    /// <summary>How the art packer makes a sprite; see the list's neighbours for the forms of a recipe.</summary>
    public void Sprite(string list, string key, string recipe) => AddTo($"art/sprites/{list}.json", key, Json.Value(recipe));

    /// <summary>The same with a place for each layer, back to front.</summary>
    public void Sprite(string list, string key, IEnumerable<SpriteLayer> layers) =>
        AddTo($"art/sprites/{list}.json", key, $"[{string.Join(", ", layers.Select(layer => Json.Row(layer)))}]");

    /// <summary>Has the sprites of a list made for cards, too, where they stand twice as large.</summary>
    public void Enlarge(string list) => AddTo($"art/sprites/{list}.json", "$large", "true");

    /// <summary>An entry of a data asset that is a list by key. Its properties are those of the game's type.</summary>
    public void Asset(string name, string key, object entry) => AddTo($"Resources/{name}.json", key, Json.Row(entry));

    /// <summary>What a product of the store costs, for the local store that only pretends.</summary>
    public void Price(string product, double price) => AddTo("store/prices.json", product, Json.Value(price));

    /// <summary>Writes what differs and says how many files that were.</summary>
    public int WriteTo(string content)
    {
        var (all, stale) = (All(content), FindStale(content));
        foreach (var path in stale)
        {
            var full = Path.Combine(content, path);
            Directory.CreateDirectory(Path.GetDirectoryName(full)!);
            Translations.Follow(content, path, all[path]);
            File.WriteAllText(full, all[path]);
        }

        return stale.Count;
    }

    public List<string> FindStale(string content) =>
        [.. All(content).Where(file => !File.Exists(Path.Combine(content, file.Key)) || File.ReadAllText(Path.Combine(content, file.Key)) != file.Value).Select(file => file.Key)];

    Dictionary<string, string> All(string content)
    {
        var all = new Dictionary<string, string>(_tables);
        foreach (var (path, entries) in _maps)
        {
            var text = new StringBuilder("{\n");
            text.AppendJoin(",\n", entries.Concat(WrittenByHand(Path.Combine(content, path), entries)).Select(entry => $"  {Json.Value(entry.Key)}: {entry.Value}"));
            all.Add(path, text.Append("\n}\n").ToString());
        }

        return all;
    }

    // Screens have texts of their own, in the file of their area.
    static IEnumerable<KeyValuePair<string, string>> WrittenByHand(string file, Dictionary<string, string> made)
    {
        if (!file.Contains("texts") || !File.Exists(file)) return [];
        using var json = JsonDocument.Parse(File.ReadAllText(file));
        return [.. json.RootElement.EnumerateObject().Where(entry => !made.ContainsKey(entry.Name)).Select(entry => KeyValuePair.Create(entry.Name, Json.Value(entry.Value.GetString()!)))];
    }

    /// <param name="value">As JSON.</param>
    void AddTo(string path, string key, string value)
    {
        if (!_maps.TryGetValue(path, out var entries)) _maps.Add(path, entries = []);
        if (!entries.TryAdd(key, value) && entries[key] != value)
            throw new ArgumentException($"{path} has two values for \"{key}\": {entries[key]} and {value}.");
    }
}
