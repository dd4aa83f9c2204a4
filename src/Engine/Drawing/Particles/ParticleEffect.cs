using Newtonsoft.Json;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// How an effect of many small sprites looks. Effects are data: files in the content folder "Particles", with these
/// names. Lengths are world units, in the interface hundredths of canvas units; times are seconds, angles degrees.
/// </summary>
public sealed record ParticleEffect
{
    /// <summary>One of them for each particle, by chance. Those that begin with "soft-" are the engine's own.</summary>
    public string[] Sprites { get; init; } = ["soft-dot"];
    /// <summary>Born at once when it begins.</summary>
    public int Burst { get; init; }
    /// <summary>Born in each second while it lasts.</summary>
    public float Rate { get; init; }
    public float Duration { get; init; } = 1;
    public bool Loops { get; init; }

    /// <summary>Ranges, from and to.</summary>
    public float[] Life { get; init; } = [.5f, 1];
    public float[] Speed { get; init; } = [1, 2];
    public float[] Size { get; init; } = [.2f, .4f];
    public float[] Spin { get; init; } = [0, 0];
    /// <summary>Of the sprite at birth.</summary>
    public float[] Turn { get; init; } = [0, 0];

    /// <summary>Where they fly: 90 is up, the spread goes to both sides together.</summary>
    public float Angle { get; init; } = 90;
    public float Spread { get; init; } = 360;
    /// <summary>The angle counts from where its object looks, as for a jet.</summary>
    public bool Aims { get; init; }
    /// <summary>They are born within this distance.</summary>
    public float Radius { get; init; }
    /// <summary>Upwards acceleration, so mostly below 0.</summary>
    public float Gravity { get; init; }
    /// <summary>The part of its speed that a particle loses in a second.</summary>
    public float Drag { get; init; }
    /// <summary>Whether sprites point where they fly.</summary>
    public bool Points { get; init; }

    /// <summary>Evenly spaced over a life, as shares of the size.</summary>
    public float[] Sizes { get; init; } = [1];
    /// <summary>Evenly spaced over a life, as #RRGGBB or #AARRGGBB.</summary>
    public string[] Colours { get; init; } = ["#FFFFFF"];
    /// <summary>One for each particle, by chance, over the colours of its life.</summary>
    public string[] Tints { get; init; } = ["#FFFFFF"];
    /// <summary>Adds light instead of covering.</summary>
    public bool Glows { get; init; }

    static readonly JsonSerializerSettings Strict = new() { MissingMemberHandling = MissingMemberHandling.Error, ObjectCreationHandling = ObjectCreationHandling.Replace };
    static readonly Dictionary<string, ParticleEffect> Loaded = [];

    static ParticleEffect() => Engine.Changed += Loaded.Clear;

    [JsonIgnore]
    internal SKColor[] ColourKeys => field ??= [.. Colours.Select(SKColor.Parse)];

    [JsonIgnore]
    internal SKColor[] TintKeys => field ??= [.. Tints.Select(SKColor.Parse)];

    /// <summary>The effect of that name, read once in a game. A missing or damaged one is logged, and nothing shows.</summary>
    public static ParticleEffect Load(string name)
    {
        if (Loaded.TryGetValue(name, out var effect)) return effect;
        return Loaded[name] = Read(name);
    }

    static ParticleEffect Read(string name)
    {
        try
        {
            if (Assets.Text("Particles/" + name) is { } text) return JsonConvert.DeserializeObject<ParticleEffect>(text, Strict) ?? new();
            Log.Error($"[Particles] There is no effect \"{name}\"");
        }
        catch (JsonException error) { Log.Error($"[Particles] {name}.json is damaged: {error.Message}"); }
        return new() { Duration = 0 };
    }
}
