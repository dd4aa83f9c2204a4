namespace Game;

/// <summary>A manager that finds or makes itself on first use and survives every scene change. A second one destroys itself.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    static T? _instance;

    static Singleton() => Engine.Changed += Reset;

    public static T Instance
    {
        get
        {
            if (Exists()) return _instance!;
            _instance = Scenes.Find<T>();
            if (_instance is null)
            {
                var home = new SceneObject(typeof(T).Name);
                Scenes.Persistent.Add(home);
                home.Add(new T()); // its creation stores it
            }
            _instance!.Object.SetParent(Scenes.Persistent.Root);
            return _instance;
        }
    }

    public static bool Exists() => _instance is { IsDestroyed: false };
    public static void Reset() => _instance = null;

    protected override void OnCreate()
    {
        if (Exists() && _instance != this)
        {
            Object.Destroy();
            return;
        }
        _instance = (T)this;
        Object.SetParent(Scenes.Persistent.Root);
        OnAwake();
    }

    /// <summary>The start-up work of the one instance.</summary>
    protected virtual void OnAwake() { }
}
