namespace Game;

// Who plays the run. The scene of the fight registers them while it is open.
public static partial class Globals
{
    static readonly Dictionary<int, PlayerProfile> _players = [];

    /// <summary>That of the run's scene, or null.</summary>
    public static BenchSlot? BenchSlot { get; set; }

    public static void AddPlayer(PlayerProfile profile) => _players[profile.Id] = profile;
    public static void RemovePlayer(int id) => _players.Remove(id);

    /// <summary>Another one of the same number stays: it belongs to a newer scene.</summary>
    public static void RemovePlayer(PlayerProfile profile)
    {
        if (_players.GetValueOrDefault(profile.Id) == profile) _players.Remove(profile.Id);
    }

    public static PlayerProfile? GetPlayer(int id)
    {
        if (_players.TryGetValue(id, out var profile)) return profile;
        Log.Error($"No player {id}!.");
        return null;
    }

    public static Bag? GetBag(int id) => GetPlayer(id)?.Bag;
    public static PlayerUnit? GetPlayerUnit(int id) => GetPlayer(id)?.PlayerUnit;
    public static PlayerPassiveManager? GetPassiveManager(int id) => GetPlayer(id)?.PassiveManager;
}
