namespace Game;

/// <summary>
/// All sounds by the names of their clips. The resource of this name lists those that aren't simply played as they are.
/// </summary>
public sealed class DefaultSoundConfig
{
    static DefaultSoundConfig? _instance;

    readonly Dictionary<string, SoundData> _soundDatas;
    readonly Dictionary<string, double> _soundCooldowns = [];

    static DefaultSoundConfig() => Engine.Changed += static () => _instance = null;

    public DefaultSoundConfig(string buttonClickSound, IEnumerable<SoundData> soundDatas)
    {
        ButtonClickSound = Audio.Find(buttonClickSound);
        _soundDatas = soundDatas.ToDictionary(data => data.Clip!.Name);
    }

    /// <summary>Read at the first use and kept for as long as the game runs.</summary>
    public static DefaultSoundConfig Instance => _instance ??= Load();

    /// <summary>The usual click.</summary>
    public SoundClip? ButtonClickSound { get; }

    public static SoundClip? GetSound(string? soundName) => GetSoundData(soundName)?.Clip;

    public static SoundData? GetSoundData(string? soundName) => string.IsNullOrEmpty(soundName) ? null : Instance._soundDatas.GetValueOrDefault(soundName);

    /// <summary>The way to play a sound by its name: on its track, with its pitch and cooldown, and never in too many copies at once.</summary>
    /// <param name="audioSource">Plays one sound at a time: this one takes the place of its last.</param>
    /// <param name="cooldown">Seconds of game time in which the same name stays silent after this; it begins also when there is no such sound.</param>
    /// <param name="pitch">Of this one time, on top of the sound's own.</param>
    public static Voice PlaySound(string soundName, AudioSource? audioSource = null, float cooldown = 0, float pitch = 1, float volume = 1)
    {
        if (soundName == "" || Time.Now < Instance._soundCooldowns.GetValueOrDefault(soundName)) return default;
        if (cooldown > 0) Instance._soundCooldowns[soundName] = Time.Now + cooldown;
        // The mixer tells of an unknown name, once.
        if (GetSoundData(soundName) is not { } data) return Audio.Play(soundName);
        var options = data.Options.GetOption();
        if (pitch != 1 || volume != 1) options = options with { Pitch = options.Pitch * pitch, Volume = options.Volume * volume };
        return audioSource is null ? SoundManager.Instance.PlaySound(data.Clip, options) : audioSource.Play(data.Clip!, options);
    }

    static DefaultSoundConfig Load()
    {
        var file = DataAsset.Load<ConfigFile>(nameof(DefaultSoundConfig));
        var options = new Dictionary<string, SoundPlayOption>();
        foreach (var group in file.Groups)
            foreach (var name in group.Sounds)
            {
                if (!Audio.Has(name)) Log.Error($"[DefaultSoundConfig] There is no sound \"{name}\"");
                if (!options.TryAdd(name, group.Options)) Log.Error($"[DefaultSoundConfig] \"{name}\" stands in two groups");
            }
        var plain = new SoundPlayOption();
        return new(file.ButtonClickSound, Audio.Names.Select(name => new SoundData(Audio.Find(name), options.GetValueOrDefault(name, plain))));
    }

    sealed record ConfigFile
    {
        public string ButtonClickSound { get; init; } = Style.ClickSound;
        public SoundGroup[] Groups { get; init; } = [];
    }

    sealed record SoundGroup(string[] Sounds, SoundPlayOption Options);
}
