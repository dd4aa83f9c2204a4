using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;
using Toybox;

namespace Mislaid.Desktop.Services;

/// <summary>
/// What the stand-ins know and how they behave. The game brings its own; a file of the same name in the player's folder
/// replaces single values.
/// </summary>
public sealed record ServiceSettings
{
    public const string FileName = "services.json";

    static readonly JsonSerializer Reader = JsonSerializer.Create(new() { MissingMemberHandling = MissingMemberHandling.Error, NullValueHandling = NullValueHandling.Ignore, Converters = { new StringEnumConverter() } });

    public string AppKey { get; init; } = "";
    /// <summary>A web address for players who need help; empty when there is none.</summary>
    public string SupportAddress { get; init; } = "";
    /// <summary>Where to ask for the publisher's other apps; empty when there are none.</summary>
    public string PromotionAddress { get; init; } = "";
    /// <summary>Whether the player has a consent to withdraw.</summary>
    public bool ConsentApplies { get; init; } = true;
    public double AdvertSeconds { get; init; } = 5;
    /// <summary>Entries by name, such as "game_settings".</summary>
    public JObject RemoteConfig { get; init; } = [];

    /// <summary>The publisher's start. Anything but a yes never ends.</summary>
    public ServiceRule Start { get; init; } = new();
    /// <summary>What the account stands on. Anything but a yes fails, and the game tries again.</summary>
    public ServiceRule Cloud { get; init; } = new();
    public ServiceRule Config { get; init; } = new();
    public ServiceRule Adverts { get; init; } = new();
    public ServiceRule Store { get; init; } = new();

    public static ServiceSettings Load(string dataFolder)
    {
        var settings = new JObject();
        var known = new ServiceSettings();
        Add("content/" + FileName, static () => Assets.Text("services") ?? throw new FileNotFoundException("it is missing"));
        var own = Path.Combine(dataFolder, FileName);
        if (File.Exists(own)) Add(own, () => File.ReadAllText(own));
        return known;

        // A broken file costs only what it says.
        void Add(string file, Func<string> read)
        {
            try
            {
                var merged = (JObject)settings.DeepClone();
                merged.Merge(JObject.Parse(read()), new() { PropertyNameComparison = StringComparison.OrdinalIgnoreCase });
                (known, settings) = (merged.ToObject<ServiceSettings>(Reader)!, merged);
            }
            catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException) { Log.Error($"[Services] {file} doesn't count: {error.Message}"); }
        }
    }
}
