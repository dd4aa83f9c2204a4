/*
 * Gives features static access to seasons and payloads. Season calls go through the processor,
 * which exists only after CreateProcessor and is dropped on Engine.Changed; payload calls go
 * straight to EventStorage and work without it.
 */
namespace _Game.Events.Model;

/// <summary>What features call.</summary>
public static class EventService
{
    static EventProcessor? processor;

    static EventService() => Engine.Changed += static () => processor = null;

    public static void CreateProcessor(EventConfig[] configs) => processor = new(configs, new EventRepository());

    public static void ProcessCycleEvent(string eventId, Action<CycleLifeSnapshot>? onInitPayload)
    {
        if (processor is null) Log.Error("Process cycle is null or empty");
        else processor.ProcessCycleEvent(eventId, onInitPayload);
    }

    public static bool TryGetSnapshot(string eventId, out CycleLifeSnapshot snapshot)
    {
        snapshot = default;
        // Without a processor the call is skipped and never sets the out value, so the default
        // assigned above is what the caller gets.
        return processor?.TryGetSnapshot(eventId, out snapshot) ?? false;
    }

    public static void SavePayload<T>(string eventId, T payload) where T : class => EventStorage.Save(eventId, payload);
    public static T? TryGetPayload<T>(string eventId) where T : class => EventStorage.TryGet<T>(eventId, out var payload) ? payload : null;
    public static void DeletePayload(string eventId) => EventStorage.Delete(eventId);
    public static DateTime Now() => NetworkTime.TimeNow;
}
