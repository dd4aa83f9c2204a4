using System.Text.Json;

namespace Mislaid.ArtPacker;

/// <summary>The icon set from its npm package: one JSON file of a hundred megabytes, read only when something is drawn anew.</summary>
sealed class IconPackage(string modules)
{
    readonly Lazy<JsonElement> _file = new(() =>
        JsonDocument.Parse(File.ReadAllBytes(Path.Combine(modules, "@iconify-json/fluent-emoji/icons.json"))).RootElement);

    public IEnumerable<string> Names => _file.Value.GetProperty("icons").EnumerateObject().Select(icon => icon.Name);

    /// <summary>The icon's SVG without its outer element, or null.</summary>
    public string? Find(string name)
    {
        if (_file.Value.GetProperty("icons").TryGetProperty(name, out var icon)) return icon.GetProperty("body").GetString();
        if (!_file.Value.GetProperty("aliases").TryGetProperty(name, out var alias)) return null;
        var body = Find(alias.GetProperty("parent").GetString()!);
        return alias.TryGetProperty("hFlip", out var flip) && flip.GetBoolean() ? $"<g transform='translate(32 0) scale(-1 1)'>{body}</g>" : body;
    }
}
