namespace Game;

// Who plays the run. The scene of the fight registers them while it is open.
public static partial class Globals
{
    static readonly Dictionary<int, PlayerProfile> _players = [];

    public static void AddPlayer(PlayerProfile profile) => _players[profile.Id] = profile;
    public static void RemovePlayer(int id) => _players.Remove(id);

    public static PlayerProfile? GetPlayer(int id)
    {
        if (_players.TryGetValue(id, out var profile)) return profile;
        Log.Error($"No player {id}!.");
        return null;
    }
}
