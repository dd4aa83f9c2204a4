/*
 * Keeps one instance for each type T and stores it as JSON in the preferences. Load has to come
 * first: until it has read or created the instance, Instance is null and Save does nothing. Saves
 * go through CallSave, which writes at once or after a delay, both by CallForceSave.
 */
using Newtonsoft.Json;

namespace _Game.Events.Model;

/// <summary>One saved object of a feature. Ordinary saves wait half a minute, so that many changes become one write.</summary>
public abstract class BaseUserData<T> where T : BaseUserData<T>, new()
{
    const float SaveDelay = 30;

    static T? instance;
    static Work? _pendingSave;

    static BaseUserData() => Engine.Changed += static () => (instance, _pendingSave) = (null, null);

    protected abstract string SaveKey { get; }

    public static T? Instance => instance;

    public static void Load()
    {
        // The object made here only lends its SaveKey; CallLoad puts a different one into
        // instance.
        if (instance is null) new T().CallLoad();
    }

    public static void Save(bool force) => instance?.CallSave(force);

    protected void CallLoad()
    {
        if (instance is not null) return;
        try { if (Preferences.Has(Key)) instance = JsonConvert.DeserializeObject<T>(Preferences.GetText(Key)); }
        catch (JsonException error) { Log.Error($"[{typeof(T).Name}] Unreadable, beginning anew: {error.Message}"); }
        // Still null if nothing was saved or the text was unreadable; then a new object is made
        // and its first save scheduled.
        if (instance is not null) return;
        instance = new T();
        instance.CallSave(false);
    }

    protected void CallSave(bool force)
    {
        // Drops the waiting write, so the delay counts from the latest save: saves at 0 and 20
        // seconds give one write at 50.
        _pendingSave?.Stop();
        _pendingSave = null;
        if (force) CallForceSave();
        else _pendingSave = Frame.Run(async () =>
        {
            await Frame.Seconds(SaveDelay);
            CallForceSave();
        });
    }

    protected void CallForceSave()
    {
        if (instance is null) return;
        Preferences.Set(Key, JsonConvert.SerializeObject(instance));
        Preferences.Flush();
    }

    string Key => $"{SaveKey}_UserData";
}
