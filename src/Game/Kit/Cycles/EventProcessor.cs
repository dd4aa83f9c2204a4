/*
 * Moves the player from one season of an event to the next and keeps the joined one in the
 * repository. ProcessCycleEvent sets the stored season against the one the event's config yields
 * for the game's time, in Unix seconds. It saves and announces a season only when none is joined
 * or the joined one has ended.
 */
namespace _Game.Events.Model;

/// <summary>Decides when the player joins a season, and when the next one takes its place.</summary>
public sealed class EventProcessor(EventConfig[] configs, IEventRepository repository)
{
    public EventConfig? GetConfig(string eventId) => configs.FirstOrDefault(c => c.cycleDefinition is not null && c.eventId == eventId && c.enable);

    public DateTime GetNow(string eventId) => NetworkTime.TimeNow;

    /// <summary>The stored season, else the one that could be joined now.</summary>
    public bool TryGetSnapshot(string eventId, out CycleLifeSnapshot snapshot) =>
        repository.TryGet(eventId, out snapshot) || TryGetCycle(eventId, out snapshot);

    /// <param name="onInitPayload">Called when a season begins for the player: time for a fresh state.</param>
    public void ProcessCycleEvent(string eventId, Action<CycleLifeSnapshot>? onInitPayload)
    {
        if (!TryGetSnapshot(eventId, out var snapshot)) return;
        var now = TimeUtils.ToUnix(GetNow(eventId));
        // A joined season lasts through its end second: with end 100 it stays at 100 and gives way
        // at 101. Without a current season nothing changes, even if the stored one is over.
        if (!TryGetCycle(eventId, out var current) || (snapshot.hasJoined && snapshot.cycleEndUtc >= now))
        {
            Log.Info($"[EventProcessor] Event running <color=green>{eventId}</color> [joined={snapshot.hasJoined}, start={snapshot.cycleStartUtc}, end={snapshot.cycleEndUtc}, delta={snapshot.cycleEndUtc - now}]");
            return;
        }
        var next = snapshot.hasJoined ? current : snapshot;
        next.hasJoined = true;
        // Stored before the callback, which therefore runs with the joined season already handed
        // to the repository.
        repository.Save(eventId, next);
        onInitPayload?.Invoke(next);
        Log.Info(snapshot.hasJoined
            ? $"[EventProcessor] switched to a new cycle <color=green>{eventId}</color>, {Dates(snapshot)}"
            : $"[EventProcessor] initialised a new cycle <color=green>{eventId}</color>, season <color=green>{next.seasonId}</color>, {Dates(next)}");
    }

    bool TryGetCycle(string eventId, out CycleLifeSnapshot cycle)
    {
        cycle = default;
        if (GetConfig(eventId) is { } config
            && config.cycleDefinition!.TryGetCycle(eventId, config.cycleParseTime, TimeUtils.ToUnix(GetNow(eventId)), out cycle.seasonId, out cycle.cycleStartUtc, out cycle.cycleEndUtc)) return true;
        // The definition writes straight into these fields even when it returns false, so they are
        // cleared again.
        cycle = default;
        return false;
    }

    static string Dates(CycleLifeSnapshot cycle) => $"start={TimeUtils.FromUnix(cycle.cycleStartUtc)}, end={TimeUtils.FromUnix(cycle.cycleEndUtc)}";
}
