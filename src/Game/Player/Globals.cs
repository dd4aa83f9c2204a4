namespace Game;

/// <summary>The one way to the profile and to the run that is being played. Each area has a file of its own.</summary>
public static partial class Globals
{
    static PlayerInfo? _playerInfo;

    static Globals() => Engine.Changed += static () =>
    {
        _playerInfo?.Dispose();
        (_playerInfo, DontSave) = (null, false);
        ForgetRun();
        ForgetRewards();
        ForgetBars();
        PlayerPassives.Clear();
        _players.Clear();
        (_chunkStartTime, Board, ShouldTrackLevel, InterAdsCount) = (0, null, false, 0);
    };

    /// <summary>The player's profile. It stays the same while the game runs.</summary>
    public static PlayerInfo PlayerInfo => _playerInfo ?? throw new InvalidOperationException("No profile is loaded yet.");

    public static bool IsProfileLoaded => _playerInfo is not null;

    /// <summary>While true nothing is written: testers play without a trace. The changes wait in the queue.</summary>
    public static bool DontSave { get; set; }

    /// <summary>Once, at the start.</summary>
    public static void LoadPlayerInfo()
    {
        _playerInfo?.Dispose();
        // What an earlier profile had brought along.
        PlayerPassives.Clear();
        IResourceProfile.Current = _playerInfo = SaveManager.Instance.LoadPlayerInfo();
        PlayerInfo.Initialize();
    }

    public static bool IsGameplayNow() => Scenes.Active.Name == "Gameplay";
    public static bool IsDungeonGameplayNow() => Scenes.Active.Name == "EventDungeonGameplay";
    public static bool IsHomeNow() => Scenes.Active.Name == "Home";
}
