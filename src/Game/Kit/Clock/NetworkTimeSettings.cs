using Newtonsoft.Json;

namespace Game;

/// <summary>The public servers that tell the clock the time, from the data asset of this name.</summary>
public sealed class NetworkTimeSettings
{
    /// <summary>Tried in this order; HTTPS only.</summary>
    public string[] Endpoints { get; init; } = [];
    public float TimeoutSeconds { get; init; } = 10;

    public static NetworkTimeSettings Load()
    {
        if (Assets.Text(nameof(NetworkTimeSettings)) is not { } text) return new();
        var settings = JsonConvert.DeserializeObject<NetworkTimeSettings>(text) ?? new();
        return new() { TimeoutSeconds = settings.TimeoutSeconds, Endpoints = [.. settings.Endpoints.Where(url => url.StartsWith("https://", StringComparison.Ordinal))] };
    }
}
