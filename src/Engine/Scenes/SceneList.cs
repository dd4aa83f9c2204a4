/*
 * Maps names to scene builders and keeps built scenes in load order. Load passes Build to a
 * SceneLoad with the optional preparation. Persistent is never in the loaded list, so Unload
 * ignores it.
 */
namespace Toybox;

sealed class SceneList
{
    readonly Dictionary<string, (Func<SceneObject> Build, Func<IProgress<float>, Task>? Prepare)> _known = [];
    readonly List<Scene> _loaded = [];
    Scene? _active;

    public SceneList()
    {
        Persistent = new("Persistent", new("Persistent"));
    }

    public event Action<Scene>? SceneLoaded;

    public Scene Persistent { get; }
    public Scene Active { get => _active ?? Persistent; set => _active = value; }
    public IReadOnlyList<Scene> Loaded => _loaded;

    public void Register(string name, Func<SceneObject> build, Func<IProgress<float>, Task>? prepare) => _known[name] = (build, prepare);
    public bool IsRegistered(string name) => _known.ContainsKey(name);

    public SceneLoad Load(string name) => new(name, Known(name).Prepare, () => Build(name));

    public Scene Build(string name)
    {
        var scene = new Scene(name, Known(name).Build());
        _loaded.Add(scene);
        // After the listing, so that code run by this call already finds the scene in Loaded.
        scene.Root.RefreshActive();
        SceneLoaded?.Invoke(scene);
        return scene;
    }

    public void Unload(Scene scene)
    {
        if (!_loaded.Remove(scene)) return;
        // With A, B and C loaded and C active, unloading C makes B active; with none left, Active
        // falls back to Persistent.
        if (_active == scene) _active = _loaded.LastOrDefault();
        scene.Root.Destroy();
    }

    (Func<SceneObject> Build, Func<IProgress<float>, Task>? Prepare) Known(string name) =>
        _known.TryGetValue(name, out var known) ? known : throw new ArgumentException($"There is no scene \"{name}\"");
}
