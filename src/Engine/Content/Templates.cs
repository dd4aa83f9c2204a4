namespace Toybox;

/// <summary>Builders of object trees, registered under the keys by which the game asks for them.</summary>
public static class Templates
{
    static TemplateList List => Engine.Current.Templates;

    public static IEnumerable<string> Keys => List.Keys;
    public static bool Has(string key) => List.Has(key);

    /// <param name="labels">Groups by which several can be asked for at once.</param>
    public static void Register(string key, Func<SceneObject> build, params string[] labels) => List.Register(key, build, labels);

    /// <summary>All templates whose keys begin alike, where the rest of the key says what to build.</summary>
    public static void RegisterFamily(string prefix, Func<string, SceneObject> build) => List.RegisterFamily(prefix, build);

    public static IReadOnlyList<string> Labelled(string label) => List.Labelled(label);

    /// <summary>Builds one below <paramref name="parent"/>; without a parent it stays detached and asleep.</summary>
    public static SceneObject Instantiate(string key, SceneObject? parent = null) => List.Instantiate(key, parent);
}
