namespace Toybox;

sealed class TemplateList
{
    readonly Dictionary<string, (Func<SceneObject> Build, string[] Labels)> _templates = [];

    public IEnumerable<string> Keys => _templates.Keys;
    public bool Has(string key) => _templates.ContainsKey(key);
    public void Register(string key, Func<SceneObject> build, string[] labels) => _templates[key] = (build, labels);
    public IReadOnlyList<string> Labelled(string label) => [.. _templates.Where(t => t.Value.Labels.Contains(label)).Select(t => t.Key)];

    public SceneObject Instantiate(string key, SceneObject? parent)
    {
        if (!_templates.TryGetValue(key, out var template)) throw new ArgumentException($"There is no template \"{key}\"");
        var built = SceneObject.Build(template.Build);
        if (built.Name == "") built.Name = key;
        if (parent is not null) built.SetParent(parent, keepWorld: false);
        return built;
    }
}
