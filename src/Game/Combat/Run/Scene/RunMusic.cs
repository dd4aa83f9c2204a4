namespace Game.Combat;

/// <summary>Packing and fighting are one song: it grows with the danger, and comes down only between the waves.</summary>
public sealed class RunMusic : Component
{
    const int Crowd = 12, LateWave = 6, LastWave = 10;
    const float Danger = 1 / 3f;
    static readonly string[] Tunes = ["Music_Pack", "Music_Fight_1", "Music_Fight_2", "Music_Fight_3", "Music_Boss"];
    /// <summary>Where it is cold, foggy or dark, fights begin softly.</summary>
    static readonly int[] ColdChapters = [5, 9, 11, 12];
    const string ColdTune = "Music_Fight_1_Cold";

    const int Boss = 4;
    const double Entrance = 2.2;

    double _bossTuneAt;
    int _strength = -1;
    bool _isBossHere, _isFight;

    protected override void OnUpdate()
    {
        if (LoadingScreen.Visible) return;
        var isFight = Globals.GamePhase == GamePhase.Fight && FightPhase.Instance is { InCombat: true };
        if (!isFight) _isBossHere = false;
        if (isFight != _isFight)
        {
            _isFight = isFight;
            DefaultSoundConfig.PlaySound(isFight ? "Sound_Combat_WaveStart" : "Sound_Combat_WaveEnd", volume: .5f);
        }
        // Between the last monster and the next packing the song goes on.
        var wanted = isFight ? MeasureFight() : Globals.GamePhase == GamePhase.Fight ? Math.Max(_strength, 0) : 0;
        if (isFight) wanted = Math.Max(wanted, _strength);
        if (wanted == _strength) return;
        if (wanted == Boss)
        {
            // Its entrance has a key of its own; the tune begins when that has ended.
            if (_bossTuneAt == 0)
            {
                MusicPlayer.Instance.Stop(.3f);
                _bossTuneAt = Time.UnscaledNow + Entrance;
            }
            if (Time.UnscaledNow < _bossTuneAt) return;
        }
        _bossTuneAt = 0;
        _strength = wanted;
        MusicPlayer.Instance.Play(wanted == 1 && ColdChapters.Contains(Globals.GetCurrentCampaign()?.Index ?? 0) ? ColdTune : Tunes[wanted]);
    }

    int MeasureFight()
    {
        _isBossHere |= BossManager.Instance is { HasBoss: true };
        if (_isBossHere) return 4;
        var health = Globals.GetPlayerUnit(1)?.Unit.health;
        if (Globals.Wave + 1 >= LastWave || health is not null && health.CurrentHP < health.MaxHP * Danger) return 3;
        return Globals.Wave + 1 >= LateWave || ListUnits.GetByTeam(Team.TeamB).Units.Count > Crowd ? 2 : 1;
    }
}
