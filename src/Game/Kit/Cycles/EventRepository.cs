/*
 * Stores one season snapshot per event as JSON in EventTexts, under a key built from the event id.
 * Save and Remove write through at once, and TryGet turns unreadable JSON into a logged false,
 * while Verify lets the JsonException out so that a set of texts can be checked.
 */
using Newtonsoft.Json;

namespace _Game.Events.Model;

/// <summary>Keeps the seasons in the profile.</summary>
public sealed class EventRepository : IEventRepository
{
    public bool TryGet(string eventId, out CycleLifeSnapshot snapshot)
    {
        snapshot = default;
        if (EventTexts.Find(Key(eventId)) is not { } text) return false;
        try
        {
            snapshot = JsonConvert.DeserializeObject<CycleLifeSnapshot>(text);
            return true;
        }
        catch (JsonException error)
        {
            Log.Error($"[EventRepository] The season of '{eventId}' is unreadable and begins anew: {error.Message}");
            return false;
        }
    }

    public void Save(string eventId, CycleLifeSnapshot snapshot) => EventTexts.Set(Key(eventId), JsonConvert.SerializeObject(snapshot));

    public void Remove(string eventId) => EventTexts.Delete(Key(eventId));

    /// <exception cref="JsonException">The event's season among these texts can't be read.</exception>
    internal static void Verify(IReadOnlyDictionary<string, string> texts, string eventId)
    {
        if (texts.TryGetValue(Key(eventId), out var text)) JsonConvert.DeserializeObject<CycleLifeSnapshot>(text);
    }

    /// <summary>
    /// The prefix keeps a season apart from the same event's payload, which EventStorage puts into
    /// the same texts; changing it orphans saved seasons.
    /// </summary>
    static string Key(string eventId) => "event_cycle_" + eventId;
}
