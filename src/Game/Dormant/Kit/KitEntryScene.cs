/*
 * Applies the engine settings and moves its object under the persistent root on creation; on start
 * it runs the hooks for a first launch, for services and for the subclass, in that order. A scene
 * change takes two calls: ChangeSceneAsync begins the load, and StopChangeScene waits until it is
 * ready and activates it. Both share _load and isLoading.
 */
namespace _KIT;

/// <summary>Base of an entry scene's controller: first-start hook, service hook and one scene change at a time.</summary>
public class KitEntryScene : Component
{
    const string NewGameKey = "app_new_game";

    /// <summary>Whether the game writes a log.</summary>
    public bool enableDebug { get; init; } = true;

    SceneLoad? _load;
    bool isLoading;

    public static KitEntryScene? Instance { get; private set; }

    protected override void OnCreate()
    {
        var engine = Engine.Current;
        (engine.TargetFrameRate, engine.RunsInBackground, engine.VerticalSync) = (Boot.FrameRate, true, false);
        Log.IsOn = enableDebug;
        Object.SetParent(Scenes.Persistent.Root);
        Instance = this;
        OnAwake();
    }

    protected override void OnStart()
    {
        if (!Preferences.Has(NewGameKey))
        {
            // Set before the hook, so that OnNewGame isn't called a second time even if it throws.
            Preferences.Set(NewGameKey, 1);
            OnNewGame();
        }
        InitService();
        OnStarted();
    }

    protected override void OnDestroy() => Instance = null;

    protected virtual void OnAwake() { }
    protected virtual void OnStarted() { }
    protected virtual void OnNewGame() { }
    protected virtual void InitService() { }
    protected virtual void CloseLoadingScene() { }

    /// <summary>Begins to load; the scene appears with <see cref="StopChangeScene"/>.</summary>
    public virtual void ChangeSceneAsync(string sceneName)
    {
        // A request during a load is dropped, not queued. The flag falls only when StopChangeScene
        // has seen the load ready.
        if (isLoading) return;
        _load = Scenes.Load(sceneName);
        isLoading = true;
    }

    public virtual void StopChangeScene()
    {
        if (_load is not { } load) return;
        // Emptied before the wait, so a second call returns above and can't activate the same load
        // twice.
        _load = null;
        Run(async () =>
        {
            await Frame.Until(() => load.Ready);
            isLoading = false;
            load.Activate();
        });
    }
}
