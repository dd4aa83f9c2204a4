namespace Game;

/// <summary>
/// Plays the game's sounds. When many things trigger the same effect at once, it lets a few copies be heard and fades the
/// oldest: more would only be louder.
/// </summary>
public sealed class SoundManager : Singleton<SoundManager>
{
    static readonly SoundOptions Click = new() { Track = SoundTrack.UI };

    readonly Dictionary<SoundClip, double> _latestPlayTimes = [];
    readonly List<Voice> _copies = [];

    /// <summary>Whether copies of an effect are thinned out at all.</summary>
    public bool NewSoundLogic { get; set; }
    public int MaxDupplicateSoundSameTime { get; set; } = 2;
    /// <summary>Stops the oldest copy dead instead of fading it.</summary>
    public bool KillSoundWhenMoreThanMaxDupplicate { get; set; }
    public float DupplicateSoundFadeDuration { get; set; } = .2f;
    public Curve DupplicateSoundFadeTween { get; set; } = Curve.Linear;
    /// <summary>Copies count as simultaneous when they are younger than this, in seconds. Below 0 all copies count.</summary>
    public float DupplicateDetectThresold { get; set; } = .033f;

    /// <summary>The game's own one, for the start of the game.</summary>
    public static SceneObject Build() => new(nameof(SoundManager)) { new SoundManager { NewSoundLogic = true, KillSoundWhenMoreThanMaxDupplicate = true, DupplicateDetectThresold = .08f } };

    /// <returns>What is heard; also when that is a copy which plays already, or nothing.</returns>
    public Voice PlaySound(SoundClip? clip, SoundOptions? options = null)
    {
        if (clip is null) return default;
        options ??= SoundOptions.Default;
        if (NewSoundLogic && options is { Track: SoundTrack.Sfx, FrequentSound: false })
        {
            CollectCopies(clip);
            if (_latestPlayTimes.TryGetValue(clip, out var last) && Time.Now - last < options.MinimalCooldown) return _copies.FirstOrDefault();
            ThinOut();
        }
        _latestPlayTimes[clip] = Time.Now;
        return Audio.Play(clip, options);
    }

    protected override void OnEnable() => Button.Clicked += PlayClick;
    protected override void OnDisable() => Button.Clicked -= PlayClick;
    protected override void OnStart() => Globals.LoadAudioSettings();

    // Buttons only name their sound.
    void PlayClick(Button button)
    {
        if (button.Sound is { } name) PlaySound(DefaultSoundConfig.GetSound(name) ?? DefaultSoundConfig.Instance.ButtonClickSound, Click);
    }

    void CollectCopies(SoundClip clip)
    {
        _copies.Clear();
        Audio.Collect(clip, _copies);
        if (DupplicateDetectThresold < 0) return;
        for (var i = _copies.Count - 1; i >= 0; i--)
            if (_copies[i].Time >= DupplicateDetectThresold) _copies.RemoveAt(i);
    }

    void ThinOut()
    {
        for (var i = 0; i < _copies.Count - MaxDupplicateSoundSameTime; i++)
        {
            if (KillSoundWhenMoreThanMaxDupplicate) _copies[i].Stop();
            else if (!_copies[i].IsFadingOut) _copies[i].FadeOut(DupplicateSoundFadeDuration, DupplicateSoundFadeTween.At);
        }
    }
}
