/*
 * Reads the destinations from a JSON text on first use and keeps them until the engine reports a
 * change, after which the next access reads them again.
 */
using Newtonsoft.Json;

namespace Game;

/// <summary>All destinations of shortcuts.</summary>
public sealed class FeatureNavigationConfig(IReadOnlyList<FeatureNavigationData> items)
{
    static FeatureNavigationConfig? _default;

    static FeatureNavigationConfig() => Engine.Changed += static () => _default = null;

    /// <summary>
    /// Without the text the list is empty, and GetData then returns null.
    /// </summary>
    public static FeatureNavigationConfig Default => _default ??=
        new(JsonConvert.DeserializeObject<FeatureNavigationData[]>(Assets.Text(nameof(FeatureNavigationConfig)) ?? "[]")!);

    public IReadOnlyList<FeatureNavigationData> Items => items;

    public FeatureNavigationData? GetData(FeatureNavigationType type) => items.FirstOrDefault(item => item.Type == type);
}
