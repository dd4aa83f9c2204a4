/*
 * Gives out assets by type and key, so that all handles for the same pair share one AssetEntry and
 * one load. A type first needs a maker from Provide; Load then finds or creates the entry, and the
 * handle made from it adds a claim and starts the loading. ReleaseUnused drops the entries without
 * claims. Texts bypass the entries and are read from the disk at each call.
 */
namespace Toybox;

sealed class AssetCache(ContentRoot content, BackgroundWork work)
{
    // Tables name templates with the ending that the designers' tool gives them.
    const string TemplateEnding = ".prefab";

    readonly Dictionary<Type, Func<AssetEntry, Task<object?>>> _makers = [];
    readonly Dictionary<(Type, string), AssetEntry> _entries = [];

    public int HeldCount => _entries.Values.Count(e => e.Claims > 0);

    public string? Text(string path) =>
        (content.FindFile(path, ".json", ".txt") ?? content.FindFile("Resources/" + path, ".json", ".txt")) is { } file ? File.ReadAllText(file) : null;

    public IReadOnlyList<(string, string)> Texts(string folder) =>
        [.. content.FindFiles(folder, ".json").Concat(content.FindFiles("Resources/" + folder, ".json"))
            .Select(file => (Path.GetFileNameWithoutExtension(file), File.ReadAllText(file)))];

    public void Provide<T>(Func<string, T?> make, bool background) where T : class => _makers[typeof(T)] = entry =>
        background ? work.Run(() => Make(entry, make)) : Task.FromResult(Make(entry, make));

    public AssetHandle<T> Load<T>(string key) where T : class
    {
        // "Hero.prefab" and "Hero" become the same key, and so the same entry.
        if (key.EndsWith(TemplateEnding, StringComparison.Ordinal)) key = key[..^TemplateEnding.Length];
        if (!_entries.TryGetValue((typeof(T), key), out var entry))
        {
            // An entry keeps the maker it was created with; a later Provide counts only for new
            // entries.
            var maker = _makers.GetValueOrDefault(typeof(T)) ?? throw new InvalidOperationException($"Nobody provides assets of type {typeof(T).Name}");
            _entries[(typeof(T), key)] = entry = new(key, maker);
        }
        return new(entry);
    }

    public void ReleaseUnused()
    {
        foreach (var (key, entry) in _entries.ToArray())
            if (entry.Claims <= 0) _entries.Remove(key);
    }

    static object? Make<T>(AssetEntry entry, Func<string, T?> make) where T : class
    {
        // A failure becomes null with a reason in the entry, so awaiting it doesn't throw. The
        // failed entry is kept like any other until ReleaseUnused finds it without claims.
        try
        {
            var made = make(entry.Key);
            if (made is null) entry.Error = $"There is no {typeof(T).Name} \"{entry.Key}\"";
            return made;
        }
        catch (Exception error)
        {
            entry.Error = error.Message;
            Log.Error(error, $"Loading {typeof(T).Name} \"{entry.Key}\"");
            return null;
        }
    }
}
