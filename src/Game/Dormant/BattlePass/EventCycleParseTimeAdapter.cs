/*
 * Finds the battle pass season that contains a given moment by scanning the database's seasons in
 * their stored order. Other event ids are turned away first, with all three results left at -1.
 */
namespace Game.BattlePass;

/// <summary>Seasons with fixed dates, the same for everybody.</summary>
public sealed class EventCycleParseTimeAdapter : ICycleParseTime
{
    public bool TryParse(string eventId, long nowUtc, out int seasonId, out long cycleStartUtc, out long cycleEndUtc)
    {
        (seasonId, cycleStartUtc, cycleEndUtc) = (-1, -1, -1);
        if (eventId != EventIds.BattlePass) return false;
        foreach (var season in Database.AllBattlePassBundleData)
        {
            // The end is exclusive: at End_Time itself a season is over, so the next may start at
            // that very second.
            if (season.Start_Time > nowUtc || season.End_Time <= nowUtc) continue;
            (seasonId, cycleStartUtc, cycleEndUtc) = (season.Pass_ID, season.Start_Time, season.End_Time);
            return true;
        }
        return false;
    }
}
