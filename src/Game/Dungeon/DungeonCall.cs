namespace Game.EventDungeon;

/// <summary>What badges say of dungeons.</summary>
public static class DungeonCall
{
    /// <summary>"!" while one of them can be played, else how many tickets can still be bought today.</summary>
    public static void Show(Badge badge, params IReadOnlyCollection<EventDungeonUnlockViewState> dungeons)
    {
        var canPlay = dungeons.Any(static dungeon => dungeon.HasNotification());
        var buys = dungeons.Sum(static dungeon => dungeon.CountRemainBuyAdsTicket() + dungeon.CountRemainBuyCurrencyTicket());
        (badge.Calm, badge.Text, badge.Active) = (!canPlay, canPlay ? "!" : buys.ToString(CultureInfo.InvariantCulture), canPlay || buys > 0);
    }
}
