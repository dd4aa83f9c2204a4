namespace Toybox;

public sealed record EngineOptions
{
    /// <summary>Searched in order for every content key.</summary>
    public required string[] ContentFolders { get; init; }
    /// <summary>Where the player's files live. A test gives an empty folder.</summary>
    public required string DataFolder { get; init; }
    /// <summary>Where made sounds are kept between two starts; null keeps none.</summary>
    public string? SoundCacheFolder { get; init; }
    /// <summary>Takes the art with half its width and height: a quarter of the memory, and as good where a canvas unit is no more than a pixel.</summary>
    public bool HalfArt { get; init; }
    /// <summary>Codes of the languages that the player reads, the best one first: what texts come in until the player chooses.</summary>
    public IReadOnlyList<string> Languages { get; init; } = [];
    /// <summary>Where chance begins; null begins somewhere else each time.</summary>
    public int? Seed { get; init; }
    public IPlatform Platform { get; init; } = new HeadlessPlatform();
}
