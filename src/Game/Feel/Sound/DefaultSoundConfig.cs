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

    /// <param name="audioSource">What plays it instead of the sound manager.</param>
    /// <param name="cooldown">Seconds of game time in which the same name stays silent after this; it begins also when there is no such sound.</param>
    public static void PlaySound(string soundName, AudioSource? audioSource = null, float cooldown = 0)
    {
        if (soundName == "" || Time.Now < Instance._soundCooldowns.GetValueOrDefault(soundName)) return;
        Instance._soundCooldowns[soundName] = Time.Now + cooldown;
        if (GetSound(soundName) is not { } clip) return;
        if (audioSource is null) SoundManager.Instance.PlaySound(clip);
        else audioSource.Play(clip);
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
