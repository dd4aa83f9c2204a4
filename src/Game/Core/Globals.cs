namespace Game;

/// <summary>The one way to the profile and to the run that is being played. Each area has a file of its own.</summary>
public static partial class Globals
{
    static PlayerInfo? _playerInfo;

    /// <summary>The player's profile. It stays the same while the game runs.</summary>
    public static PlayerInfo PlayerInfo
    {
        get => _playerInfo ?? throw new InvalidOperationException("No profile is loaded yet.");
        private set
        {
            _playerInfo?.Dispose();
            _playerInfo = value;
            IResourceProfile.Current = value;
        }
    }
}
