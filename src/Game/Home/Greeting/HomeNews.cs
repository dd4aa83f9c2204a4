namespace Game;

/// <summary>
/// Keeps the home calm: only so much is put before the player in one visit. What finds no room comes with a later one, and
/// its button tells of it meanwhile. Who sells or asks for something waits for a visit without news, and for a day of its own.
/// </summary>
public static class HomeNews
{
    const int MostInVisit = 2;
    /// <summary>Newcomers are left in peace until they have won the chapters before this one.</summary>
    const int FirstOfferAt = 4;
    const string LatestOfferDay = "latest_offer_day";

    static readonly List<Func<bool>> Waiting = [];
    static int _told;

    static HomeNews() => Engine.Changed += static () =>
    {
        Waiting.Clear();
        _told = 0;
    };

    public static bool HasRoom => _told < MostInVisit;

    /// <summary>Today the player may still be offered or asked something.</summary>
    public static bool IsOfferDue => Globals.PlayerInfo.GetMainCampaignProgress() >= FirstOfferAt && Preferences.GetInt(LatestOfferDay) != Today;
    public static bool HasRoomForOffer => _told == 0 && IsOfferDue && !Waiting.Exists(static isWaiting => isWaiting());

    static int Today => DateOnly.FromDateTime(NetworkTime.TimeNow).DayNumber;

    /// <summary>For the class of a feature that has more to tell than a price.</summary>
    /// <param name="isWaiting">Whether it has something to announce.</param>
    public static void Register(Func<bool> isWaiting) => Waiting.Add(isWaiting);

    /// <summary>Something stands before the player.</summary>
    public static void Tell() => _told++;

    /// <summary>An offer or a question stands before the player: that is enough for this visit.</summary>
    public static void TellOffer()
    {
        _told = MostInVisit;
        Preferences.Set(LatestOfferDay, Today);
    }

    internal static void BeginVisit() => _told = 0;
}
