namespace Toybox;

/// <summary>
/// The scenes of the running game. Scenes are builders registered by name; any number may be loaded side by side,
/// one of them is the active one. What lives in <see cref="Persistent"/> survives every change.
/// </summary>
public static class Scenes
{
    static SceneList List => Engine.Current.Scenes;

    public static Scene Persistent => List.Persistent;
    /// <summary>The scene where new things belong and whose name counts. The persistent one when no other is loaded.</summary>
    public static Scene Active { get => List.Active; set => List.Active = value; }
    public static IReadOnlyList<Scene> Loaded => List.Loaded;

    /// <summary>Raised when everything of a scene is created and enabled, before its first start.</summary>
    public static event Action<Scene>? SceneLoaded { add => List.SceneLoaded += value; remove => List.SceneLoaded -= value; }

    /// <param name="build">Makes the scene's root, detached.</param>
    /// <param name="prepare">Fetches what the scene needs before it is built; its progress is the loading bar's.</param>
    public static void Register(string name, Func<SceneObject> build, Func<IProgress<float>, Task>? prepare = null) => List.Register(name, build, prepare);

    public static bool IsRegistered(string name) => List.IsRegistered(name);

    /// <summary>Starts loading beside what is there. The scene appears when the load is activated.</summary>
    public static SceneLoad Load(string name) => List.Load(name);

    /// <summary>Loads, activates and makes it the active scene in one go.</summary>
    public static Scene Open(string name)
    {
        var scene = List.Build(name);
        Active = scene;
        return scene;
    }

    public static void Unload(Scene scene) => List.Unload(scene);

    /// <summary>The first live component of a type in any loaded scene.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var scene in List.Loaded)
            if (scene.Root.GetInChildren<T>(includeInactive) is { } found) return found;
        return Persistent.Root.GetInChildren<T>(includeInactive);
    }

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class =>
        [.. List.Loaded.Append(Persistent).SelectMany(scene => scene.Root.GetAllInChildren<T>(includeInactive))];

    /// <summary>An active object by a test on it, such as its tag or name.</summary>
    public static SceneObject? FindObject(Func<SceneObject, bool> test)
    {
        foreach (var scene in List.Loaded.Append(Persistent))
            if (Search(scene.Root, test) is { } found) return found;
        return null;
    }

    public static SceneObject? FindTagged(string tag) => FindObject(o => o.Tag == tag);

    static SceneObject? Search(SceneObject at, Func<SceneObject, bool> test)
    {
        if (!at.ActiveInHierarchy || at.IsDestroyed) return null;
        if (test(at)) return at;
        foreach (var child in at.Children)
            if (Search(child, test) is { } found) return found;
        return null;
    }
}
