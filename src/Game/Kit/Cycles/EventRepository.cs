using Newtonsoft.Json;

namespace _Game.Events.Model;

/// <summary>Keeps the seasons in the preferences.</summary>
public sealed class EventRepository : IEventRepository
{
    public bool TryGet(string eventId, out CycleLifeSnapshot snapshot)
    {
        snapshot = default;
        if (!Preferences.Has(Key(eventId))) return false;
        try
        {
            snapshot = JsonConvert.DeserializeObject<CycleLifeSnapshot>(Preferences.GetText(Key(eventId)));
            return true;
        }
        catch (JsonException error)
        {
            Log.Error($"[EventRepository] The season of '{eventId}' is unreadable and begins anew: {error.Message}");
            return false;
        }
    }

    public void Save(string eventId, CycleLifeSnapshot snapshot)
    {
        Preferences.Set(Key(eventId), JsonConvert.SerializeObject(snapshot));
        Preferences.Flush();
    }

    public void Remove(string eventId) => Preferences.Delete(Key(eventId));

    static string Key(string eventId) => "event_cycle_" + eventId;
}
