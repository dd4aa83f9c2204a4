/*
 * Drives listeners that register themselves, with one list for frames and one for fixed steps. The
 * singleton's OnUpdate and OnFixedUpdate pass the matching time to each list, so a listener
 * needing both must be added to and removed from both.
 */
namespace Game.Tools;

/// <summary>Calls the many short-lived things of a fight each frame and each fixed step, the newest first.</summary>
public sealed class GlobalUpdater : Singleton<GlobalUpdater>
{
    readonly UpdaterList<IUpdater> _updaters = new(static (listener, dt) => listener.CustomUpdate(dt));
    readonly UpdaterList<IFixedUpdater> _fixedUpdaters = new(static (listener, dt) => listener.CustomFixedUpdate(dt));

    public static void AddListener(IUpdater updater) => Instance._updaters.Add(updater);
    public static void RemoveListener(IUpdater updater)
    {
        // Instance is used only while the singleton exists, so removal during teardown does
        // nothing.
        if (Exists()) Instance._updaters.Remove(updater);
    }

    public static void AddListenerFix(IFixedUpdater updater) => Instance._fixedUpdaters.Add(updater);

    public static void RemoveListenerFix(IFixedUpdater updater)
    {
        if (Exists()) Instance._fixedUpdaters.Remove(updater);
    }

    protected override void OnUpdate() => _updaters.Call(Time.Delta);
    protected override void OnFixedUpdate() => _fixedUpdaters.Call(Time.FixedStep);
}
