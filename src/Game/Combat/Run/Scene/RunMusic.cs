namespace Game.Combat;

/// <summary>Packing and fighting are one song: it grows with the danger, and comes down only between the waves.</summary>
public sealed class RunMusic : Component
{
    const int Crowd = 12, LateWave = 6, LastWave = 10;
    const float Danger = 1 / 3f;
    static readonly string[] Tunes = ["Music_Pack", "Music_Fight_1", "Music_Fight_2", "Music_Fight_3"];
    /// <summary>From here on the second song plays.</summary>
    const int FarChapter = 7;
    /// <summary>Where it is cold, foggy or dark, fights begin softly; at some other places a band of their own begins.</summary>
    static readonly int[] ColdChapters = [5, 9, 11, 12], BandChapters = [3, 7, 10];

    const int Boss = 4;
    const double Entrance = 2.2;

    double _bossTuneAt;
    int _strength = -1;
    bool _isBossHere, _isFight, _isInDanger;

    protected override void OnCreate() => Engine.Current.Mixer.Sounds.PrepareSong(TuneOf(Globals.GetCurrentCampaign()?.Index ?? 0, 0));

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
        MusicPlayer.Instance.Play(wanted == Boss ? "Music_Boss" : TuneOf(Globals.GetCurrentCampaign()?.Index ?? 0, wanted));
    }

    static string TuneOf(int chapter, int strength)
    {
        var tune = Tunes[strength] + (chapter >= FarChapter ? "_Far" : "");
        return strength != 1 ? tune : ColdChapters.Contains(chapter) ? tune + "_Cold" : BandChapters.Contains(chapter) ? tune + "_Band" : tune;
    }

    int MeasureFight()
    {
        _isBossHere |= BossManager.Instance is { HasBoss: true };
        var wasInDanger = _isInDanger;
        _isInDanger = Globals.GetPlayerUnit(1)?.Unit.health is { } health && health.CurrentHP < health.MaxHP * Danger;
        if (_isInDanger && !wasInDanger) DefaultSoundConfig.PlaySound("Sound_Player_LowHealth", cooldown: 5);
        if (_isBossHere) return Boss;
        if (Globals.Wave + 1 >= LastWave || _isInDanger) return 3;
        return Globals.Wave + 1 >= LateWave || ListUnits.GetByTeam(Team.TeamB).Units.Count > Crowd ? 2 : 1;
    }
}
