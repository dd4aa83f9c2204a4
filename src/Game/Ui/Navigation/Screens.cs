namespace Game;

/// <summary>Makes screens known to the navigators. Their names begin with their kind: Page_, Modal_, Builtin_ or Sheet_.</summary>
public static class Screens
{
    /// <param name="location">The scene it belongs to, if it belongs to one.</param>
    public static void Register(UINameType name, Func<SceneObject> build, ScreenLocation location = ScreenLocation.None) => Register(name.ToString(), build, location);

    public static void Register(string name, Func<SceneObject> build, ScreenLocation location = ScreenLocation.None)
    {
        Templates.Register(name, build);
        // The tabs' order is their table's, and some sheets lie inside of other screens.
        if (!name.StartsWith("Sheet_")) UISystemLoader.Add(new(name, name, KindOf(name), location));
    }

    static UIType KindOf(string name) => name[..(name.IndexOf('_') + 1)] switch
    {
        "Page_" => UIType.Page,
        "Modal_" => UIType.Modal,
        "Builtin_" => UIType.None,
        _ => throw new ArgumentException($"\"{name}\" must begin with its kind"),
    };
}
