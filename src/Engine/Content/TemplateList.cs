/*
 * Maps keys to builders of scene objects, either key by key or for a whole family by prefix.
 * Instantiate gets the builder from Find, then names the result and places it below the parent.
 * Keys and Labelled cover only templates registered by their full key, not families.
 */
namespace Toybox;

sealed class TemplateList
{
    readonly Dictionary<string, (Func<SceneObject> Build, string[] Labels)> _templates = [];

    /// <summary>
    /// The order counts: with "a/" registered before "a/b/", the key "a/b/c" goes to "a/".
    /// </summary>
    readonly List<(string Prefix, Func<string, SceneObject> Build)> _families = [];

    public IEnumerable<string> Keys => _templates.Keys;
    public bool Has(string key) => _templates.ContainsKey(key) || _families.Exists(family => key.StartsWith(family.Prefix, StringComparison.Ordinal));
    public void Register(string key, Func<SceneObject> build, string[] labels) => _templates[key] = (build, labels);
    public void RegisterFamily(string prefix, Func<string, SceneObject> build)
    {
        // Registering a prefix again replaces its builder and moves it to the end.
        _families.RemoveAll(family => family.Prefix == prefix);
        _families.Add((prefix, build));
    }

    public IReadOnlyList<string> Labelled(string label) => [.. _templates.Where(t => t.Value.Labels.Contains(label)).Select(t => t.Key)];

    public SceneObject Instantiate(string key, SceneObject? parent)
    {
        var built = SceneObject.Build(Find(key) ?? throw new ArgumentException($"There is no template \"{key}\""));
        if (built.Name == "") built.Name = key;
        if (parent is not null) built.SetParent(parent, keepWorld: false);
        return built;
    }

    Func<SceneObject>? Find(string key)
    {
        // An exact key wins over a family.
        if (_templates.TryGetValue(key, out var template)) return template.Build;
        var family = _families.Find(family => key.StartsWith(family.Prefix, StringComparison.Ordinal));
        // Without a match the found tuple is the default one, whose Build is null.
        return family.Build is { } build ? () => build(key) : null;
    }
}
