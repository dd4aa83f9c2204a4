namespace Game.AssetManager;

/// <summary>Holds one template by key and looks after the copies made of it.</summary>
public class PrefabAddressable : Component
{
    readonly List<SceneObject> _instances = [];
    AssetHandle<SceneObject>? _handle;
    SceneObject? _parent;

    // Not by a callback: one that never came into a scene hears none.
    public PrefabAddressable() => DestroyToken.Register(Unload);

    public event Action<SceneObject?>? OnPrefabLoaded;

    public string Path { get; private set; } = "";
    /// <summary>Null until it has been loaded.</summary>
    public SceneObject? Prefab => _handle?.Result;
    public IReadOnlyList<SceneObject> Instances => _instances;

    public static bool IsValidPath([NotNullWhen(true)] string? path) => !string.IsNullOrEmpty(path) && !path.Equals("None", StringComparison.OrdinalIgnoreCase);

    /// <summary>Another key ends all copies of the last one.</summary>
    public void SetPrefab(string? prefabPath)
    {
        prefabPath ??= "";
        if (prefabPath == Path) return;
        Path = prefabPath;
        Unload();
        if (IsValidPath(prefabPath)) Run(Load);
    }

    /// <summary>Where copies go that are given no parent.</summary>
    public void SetParent(SceneObject? parent) => _parent = parent;

    public SceneObject? SpawnInstance(SceneObject? parent = null, float scale = 1)
    {
        if (Prefab is not { } prefab)
        {
            Log.Warning("[PrefabAddressable] Prefab not yet loaded. Call SetPrefab first.");
            return null;
        }
        var copy = prefab.CopyAsleep();
        copy.Scale *= scale;
        copy.SetParent(parent ?? _parent ?? Scenes.Active.Root, keepWorld: false);
        _instances.Add(copy);
        return copy;
    }

    public void Unload()
    {
        if (_handle is not { } handle) return;
        _handle = null;
        OnUnloaded();
        handle.Release();
    }

    protected virtual void OnLoaded(SceneObject prefab) => OnPrefabLoaded?.Invoke(prefab);

    protected virtual void OnUnloaded()
    {
        foreach (var copy in _instances)
            if (copy.Exists()) copy.Destroy();
        _instances.Clear();
        OnPrefabLoaded?.Invoke(null);
    }

    async Task Load()
    {
        var handle = _handle = Assets.Load<SceneObject>(Path);
        var prefab = await handle;
        if (handle != _handle || IsDestroyed) return;
        if (prefab is not null)
        {
            OnLoaded(prefab);
            return;
        }
        Log.Error($"[PrefabAddressable] Failed to load prefab at path: {handle.Key}");
        handle.Release();
        _handle = null;
    }
}
