namespace Game;

/// <summary>Plays one sound at a time: a new one takes the place of the last.</summary>
public sealed class AudioSource
{
    public Voice Voice { get; private set; }

    public Voice Play(SoundClip clip, SoundOptions? options = null) => Voice = SoundManager.Instance.PlaySound(clip, (options ?? SoundOptions.Default) with { Replaces = Voice });

    public void Stop() => Voice.Stop();
}
