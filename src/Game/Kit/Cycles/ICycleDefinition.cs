namespace _Game.Events.Model;

/// <summary>Says which season applies at a time.</summary>
public interface ICycleDefinition
{
    /// <returns>False, with -1 in all three, when there is none.</returns>
    bool TryGetCycle(string eventId, ICycleParseTime? parseTime, long nowUtc, out int seasonId, out long cycleStartUtc, out long cycleEndUtc);
}
