namespace Game;

/// <summary>Plays sounds by name, for clips and feedbacks that call it.</summary>
public sealed class PlayDefaultSound : Component
{
    public AudioSource? _audioSource;
    /// <summary>Seconds in which the same name stays silent.</summary>
    public float _cooldown;

    public void Play(string name) => DefaultSoundConfig.PlaySound(name, _audioSource, _cooldown);
    public void Stop() => _audioSource?.Stop();
}
