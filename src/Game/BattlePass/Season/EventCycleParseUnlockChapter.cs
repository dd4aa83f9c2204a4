namespace Game.BattlePass;

/// <summary>A season begins for the player when its chapter is won and the one before is over, and lasts its days.</summary>
public sealed class EventCycleParseUnlockChapter : ICycleParseTime
{
    public const long Day = 86400;

    public bool TryParse(string eventId, long nowUtc, out int seasonId, out long cycleStartUtc, out long cycleEndUtc)
    {
        (seasonId, cycleStartUtc, cycleEndUtc) = (-1, -1, -1);
        if (eventId != EventIds.BattlePass) return false;
        var won = Globals.PlayerInfo.GetMainCampaignProgress() - 1;
        foreach (var season in Database.AllBattlePassBundleData)
        {
            if (Database.GetCampaign(season.Chapter_Unlock) is not { } chapter || chapter.Index > won || EventEntry.IsEventLogger(eventId, season.Pass_ID)) continue;
            (seasonId, cycleStartUtc, cycleEndUtc) = (season.Pass_ID, nowUtc, nowUtc + season.Duration * Day);
            return true;
        }
        return false;
    }
}
