using Newtonsoft.Json;

namespace _Game.Events.Model;

/// <summary>Keeps each event's own state, in memory and in the profile.</summary>
public static class EventStorage
{
    static readonly Dictionary<string, object> Cache = [];

    static EventStorage() => Engine.Changed += Cache.Clear;

    public static void Save<T>(string eventId, T data) where T : class
    {
        Cache[eventId] = data;
        EventTexts.Set(Key(eventId), JsonConvert.SerializeObject(data));
    }

    public static bool TryGet<T>(string eventId, [NotNullWhen(true)] out T? data) where T : class
    {
        data = Cache.GetValueOrDefault(eventId) as T;
        if (data is not null) return true;
        if (EventTexts.Find(Key(eventId)) is not { } text) return false;
        try { data = JsonConvert.DeserializeObject<T>(text); }
        catch (JsonException error) { Log.Error($"Event '{eventId}' failed to load its data. \n{error}"); }
        if (data is null) return false;
        Cache[eventId] = data;
        return true;
    }

    public static void Delete(string eventId)
    {
        Cache.Remove(eventId);
        EventTexts.Delete(Key(eventId));
    }

    /// <exception cref="JsonException">The event's state among these texts can't be read.</exception>
    internal static void Verify<T>(IReadOnlyDictionary<string, string> texts, string eventId) where T : class
    {
        if (texts.TryGetValue(Key(eventId), out var text) && JsonConvert.DeserializeObject<T>(text) is null) throw new JsonSerializationException($"Nothing is left of '{eventId}'");
    }

    /// <summary>Forgets what is in memory; for a new game in the same process.</summary>
    internal static void Reset() => Cache.Clear();

    static string Key(string eventId) => "event_payload_" + eventId;
}
