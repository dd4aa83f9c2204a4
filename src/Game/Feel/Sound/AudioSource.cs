namespace Game;

/// <summary>Plays one sound at a time: a new one takes the place of the last.</summary>
public sealed class AudioSource
{
    public Voice Voice { get; private set; }

    public Voice Play(SoundClip clip, PlayOptions? options = null) => Voice = Audio.Play(clip, (options ?? PlayOptions.Default) with { Replaces = Voice });

    public void Stop() => Voice.Stop();
}
