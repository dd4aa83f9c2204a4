namespace Game;

/// <summary>One sound of the interface: its own, else the one of its name, else the usual click.</summary>
public class UISound : Component
{
    public SoundClip? _overrideSound, _negativeOverrideSound;
    public string _soundName = "", _negativeSoundName = "";
    /// <summary>Whether each sound takes the place of the last instead of joining it.</summary>
    public bool _hasAudioSource;
    public bool _playSound = true, _playOnEnable, _stopPreviousSound;
    public SoundOptions _options = SoundOptions.Default;

    Voice _usedAudioSource;

    /// <summary>Plays the sound that says no.</summary>
    public bool Negative { get; set; }

    public void PlaySound()
    {
        if (!_playSound) return;
        if (_stopPreviousSound) StopAudioSource();
        var (own, name) = Negative ? (_negativeOverrideSound, _negativeSoundName) : (_overrideSound, _soundName);
        if ((own ?? DefaultSoundConfig.GetSound(name) ?? DefaultSoundConfig.Instance.ButtonClickSound) is not { } clip)
        {
            Log.Warning("UISound.PlaySound: audioClip is null");
            return;
        }
        _usedAudioSource = SoundManager.Instance.PlaySound(clip, _options with { Track = SoundTrack.UI, Replaces = _hasAudioSource ? _usedAudioSource : default });
    }

    public void StopAudioSource() => _usedAudioSource.Stop();
    public void EnableSFX(bool enable) => _playSound = enable;

    protected override void OnEnable()
    {
        if (_playOnEnable) PlaySound();
    }
}
