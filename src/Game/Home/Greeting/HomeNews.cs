namespace Game;

/// <summary>
/// Keeps the home calm: only so much is put before the player in one visit. What finds no room comes with a later one, and
/// its button tells of it meanwhile. Offers take what room the others leave.
/// </summary>
public static class HomeNews
{
    const int MostInVisit = 2;

    static readonly List<Func<bool>> Waiting = [];
    static int _told;

    static HomeNews() => Engine.Changed += static () =>
    {
        Waiting.Clear();
        _told = 0;
    };

    public static bool HasRoom => _told < MostInVisit;
    public static bool HasRoomForOffer => HasRoom && !Waiting.Exists(static isWaiting => isWaiting());

    /// <summary>For the class of a feature that has more to tell than a price.</summary>
    /// <param name="isWaiting">Whether it has something to announce.</param>
    public static void Register(Func<bool> isWaiting) => Waiting.Add(isWaiting);

    /// <summary>Something stands before the player.</summary>
    public static void Tell() => _told++;

    internal static void BeginVisit() => _told = 0;
}
