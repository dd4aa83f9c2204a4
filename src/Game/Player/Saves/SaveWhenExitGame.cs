/*
 * Drives SaveManager from one component that moves itself to the persistent scene. The timer, a
 * pause and quitting all end in SaveNormally, which starts the minute anew and flushes the queue.
 * Pausing and quitting first save the combat data if a run is on.
 */
namespace Game;

/// <summary>Flushes the save queue once a minute, when the game is paused, and before it closes.</summary>
public class SaveWhenExitGame : Component
{
    const double SAVE_COOLDOWN = 60;

    static SaveWhenExitGame? _instance;

    double _nextSaveTime;

    static SaveWhenExitGame() => Engine.Changed += static () => _instance = null;

    protected override void OnCreate()
    {
        // A second one leaves before it subscribes, which is why OnDestroy has nothing to undo for
        // it.
        if (_instance.Exists())
        {
            Object.Destroy();
            return;
        }
        _instance = this;
        Object.SetParent(Scenes.Persistent.Root);
        Restart();
        Engine.Current.Paused += OnPaused;
        Engine.Current.Quitting += OnQuitting;
    }

    protected override void OnUpdate()
    {
        if (Time.UnscaledNow >= _nextSaveTime) SaveNormally();
    }

    protected override void OnDestroy()
    {
        if (_instance != this) return;
        Engine.Current.Paused -= OnPaused;
        Engine.Current.Quitting -= OnQuitting;
    }

    void OnPaused(bool paused)
    {
        if (paused) SaveWithRun();
    }

    Task OnQuitting()
    {
        SaveWithRun();
        // The task ends only when the queue is empty or saving is switched off; failed writes are
        // tried again.
        return SaveManager.Instance.Finish();
    }

    void SaveWithRun()
    {
        if (Globals.IsGameplayNow()) Globals.PlayerInfo.SaveCombatSaveData();
        SaveNormally();
    }

    void SaveNormally()
    {
        // A save on pause also puts off the timed one: paused at second 30, the next is due at 90.
        Restart();
        SaveManager.Instance.ContinueSaveLocal();
    }

    void Restart() => _nextSaveTime = Time.UnscaledNow + SAVE_COOLDOWN;
}
