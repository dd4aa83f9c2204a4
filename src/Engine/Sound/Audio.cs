namespace Toybox;

/// <summary>The running engine's sound.</summary>
public static class Audio
{
    static AudioMixer Mixer => Engine.Current.Mixer;

    public static IEnumerable<string> Names => Mixer.Sounds.Clips.Keys;

    public static bool Has(string name) => Mixer.Sounds.Clips.ContainsKey(name);

    /// <summary>The clip of that name, or null.</summary>
    public static SoundClip? Find(string name) => Mixer.Sounds.Clips.GetValueOrDefault(name);

    /// <summary>What plays or is paused, in the order in which it was started.</summary>
    public static IReadOnlyList<Voice> Playing => Mixer.Playing;

    /// <summary>Adds all that play or are paused with this clip, in the order in which they were started.</summary>
    public static void Collect(SoundClip clip, List<Voice> into) => Mixer.Collect(clip, into);

    /// <summary>An unknown name is silence, and one line in the log.</summary>
    public static Voice Play(string name, PlayOptions? options = null) => Mixer.Play(name, options);

    public static Voice Play(SoundClip clip, PlayOptions? options = null) => Mixer.Play(clip, options);

    public static float GetVolume(SoundTrack track) => Mixer.GetVolume(track);

    public static void SetVolume(SoundTrack track, float volume) => Mixer.SetVolume(track, volume);

    public static bool IsMuted(SoundTrack track) => Mixer.IsMuted(track);

    public static void Mute(SoundTrack track, bool muted) => Mixer.Mute(track, muted);

    /// <summary>Pauses what plays now; a sound that starts later is heard.</summary>
    public static void PauseAll() => Mixer.PauseAll();

    public static void ResumeAll() => Mixer.ResumeAll();

    public static void StopAll() => Mixer.StopAll();
}
