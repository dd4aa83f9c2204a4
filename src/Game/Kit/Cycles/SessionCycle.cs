/*
 * Hands the question to the given ICycleParseTime; if that is null or fails, -1 overwrites
 * whatever it left in the three results.
 */
namespace _Game.Events.Imp;

/// <summary>The usual definition: the feature's own times decide.</summary>
public class SessionCycle : ICycleDefinition
{
    public bool TryGetCycle(string eventId, ICycleParseTime? parseTime, long nowUtc, out int seasonId, out long cycleStartUtc, out long cycleEndUtc)
    {
        if (parseTime is not null && parseTime.TryParse(eventId, nowUtc, out seasonId, out cycleStartUtc, out cycleEndUtc)) return true;
        (seasonId, cycleStartUtc, cycleEndUtc) = (-1, -1, -1);
        return false;
    }
}
