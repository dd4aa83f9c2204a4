namespace _Game.Events.Imp;

/// <summary>Where a feature's season times come from.</summary>
public interface ICycleParseTime
{
    bool TryParse(string eventId, long nowUtc, out int seasonId, out long cycleStartUtc, out long cycleEndUtc);
}
