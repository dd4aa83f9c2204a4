namespace Game.Testing;

/// <summary>Writes down how the player grows.</summary>
public sealed class CheatLog : Component
{
    PlayerInfo? _player;

    // The profile comes later than the first scenes.
    protected override void OnUpdate()
    {
        if (_player is not null || !Globals.IsProfileLoaded) return;
        _player = Globals.PlayerInfo;
        _player.OnPlayerLevelUp += Log;
    }

    protected override void OnDestroy()
    {
        if (_player is not null) _player.OnPlayerLevelUp -= Log;
    }

    static void Log(int level) => Toybox.Log.Info($"[CheatLog] Player level up to {level}");
}
