namespace Game;

/// <summary>A clip and how it is played. Without a clip it is the usual click.</summary>
public sealed record SoundData(SoundClip? Clip, SoundPlayOption Options)
{
    public Voice Play() => SoundManager.Instance.PlaySound(Clip ?? DefaultSoundConfig.Instance.ButtonClickSound, Options.GetOption());
}
