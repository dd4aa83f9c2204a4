using Newtonsoft.Json;

namespace Game;

/// <summary>The picture of each stat.</summary>
public class StatIconConfig(IReadOnlyDictionary<int, string> icons)
{
    static StatIconConfig? _default;

    public static StatIconConfig Default => _default ??= Load();

    /// <summary>Name of a sprite, or null.</summary>
    public string? GetIcon(int id) => icons.GetValueOrDefault(id);

    static StatIconConfig Load() =>
        new(JsonConvert.DeserializeObject<Dictionary<int, string>>(Assets.Text("StatIconConfig") ?? "{}") ?? []);
}
