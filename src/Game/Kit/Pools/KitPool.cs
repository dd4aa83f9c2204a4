namespace _KIT;

/// <summary>
/// Copies of templates, pooled for the whole process under the template's name. What is given back waits, switched off,
/// below this object.
/// </summary>
public sealed class KitPool : Component
{
    const int MostKept = 10_000;

    static KitPool? _instance;
    static readonly Dictionary<string, Pool> Pools = [];

    static KitPool() => Engine.Changed += static () =>
    {
        _instance = null;
        Pools.Clear();
    };

    /// <summary>Empties all pools whenever a scene is loaded.</summary>
    public bool releaseOnLoadScene;

    public static KitPool Instance
    {
        get
        {
            if (_instance.Exists()) return _instance;
            Pools.Clear(); // what they hold went with it
            var home = new SceneObject(nameof(KitPool));
            Scenes.Persistent.Add(home);
            return _instance = home.Add<KitPool>();
        }
    }

    /// <param name="numberOfPreload">Copies made at once, to be handed out first.</param>
    public static void RegisterPool(SceneObject? ins, int numberOfPreload = 0)
    {
        if (!ins.Exists() || Find(ins.Name) is not null) return;
        Pools[ins.Name] = new(ins, numberOfPreload);
    }

    public static void UnRegisterPool(SceneObject ins)
    {
        if (Pools.Remove(ins.Name, out var pool)) pool.Dispose();
    }

    /// <summary>A pooled copy, or a plain one when the template has no pool.</summary>
    public static SceneObject Instantiate(SceneObject ins)
    {
        if (Find(ins.Name) is { } pool) return pool.Reuse();
        var copy = ins.Copy(Scenes.Active.Root);
        copy.Name = ins.Name;
        return copy;
    }

    /// <param name="active">Switches the copy on, whatever its template was.</param>
    public static SceneObject Instantiate(SceneObject ins, bool active)
    {
        var copy = Instantiate(ins);
        if (active) copy.Active = true;
        return copy;
    }

    public static T Instantiate<T>(T component, bool active) where T : Component => Instantiate(component.Object, active).Require<T>();
    public static T? Instantiate<T>(SceneObject ins) where T : class => Instantiate(ins).Get<T>();
    public static T Instantiate<T>(T component) where T : Component => Instantiate(component.Object).Require<T>();

    public static T Instantiate<T>(T component, SceneObject parent) where T : Component
    {
        var copy = Instantiate(component.Object);
        copy.SetParent(parent);
        return copy.Require<T>();
    }

    /// <summary>Gives back whatever bears a registered template's name; anything else is destroyed.</summary>
    public static void Destroy(SceneObject? ins)
    {
        if (!ins.Exists()) return;
        if (Find(ins.Name) is { } pool) pool.Release(ins);
        else ins.Destroy();
    }

    protected override void OnEnable() => Scenes.SceneLoaded += OnSceneLoaded;
    protected override void OnDisable() => Scenes.SceneLoaded -= OnSceneLoaded;

    // A pool whose template went with its scene can make nothing more: it counts as not registered.
    static Pool? Find(string name)
    {
        _ = Instance;
        if (!Pools.TryGetValue(name, out var pool)) return null;
        if (pool.Template.Exists()) return pool;
        pool.Dispose();
        Pools.Remove(name);
        return null;
    }

    void OnSceneLoaded(Scene scene)
    {
        if (!releaseOnLoadScene) return;
        foreach (var pool in Pools.Values) pool.Dispose();
        foreach (var child in Object.Children.ToArray()) child.Destroy();
        Pools.Clear();
    }

    sealed class Pool : IDisposable
    {
        readonly ObjectPool<SceneObject> _pool;

        public Pool(SceneObject template, int numberOfPreload)
        {
            Template = template;
            _pool = new(Create, MostKept);
            foreach (var copy in Enumerable.Range(0, numberOfPreload).Select(_ => Create()).ToArray()) Release(copy);
        }

        public SceneObject Template { get; }

        public SceneObject Reuse()
        {
            var copy = _pool.Take()!;
            copy.Active = true;
            return copy;
        }

        public void Release(SceneObject target)
        {
            if (!_pool.Release(target, Instance.Object)) throw new InvalidOperationException($"{target} is in the pool already");
        }

        public void Dispose() => _pool.Clear();

        SceneObject Create()
        {
            var copy = Template.Copy(Scenes.Active.Root);
            copy.Name = Template.Name;
            return copy;
        }
    }
}
