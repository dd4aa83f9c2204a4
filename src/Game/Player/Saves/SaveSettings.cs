using Newtonsoft.Json;

namespace Game;

/// <summary>
/// What locks the save files. A data asset of this name may set others; files of one pair can't be read with another.
/// Never logged, never shown.
/// </summary>
public sealed class SaveSettings
{
    public string EncryptionKey { get; init; } = "plumvat";
    public string SaltText { get; init; } = "BrineCodeMixHold";

    public static SaveSettings Load() => Assets.Text(nameof(SaveSettings)) is { } text ? JsonConvert.DeserializeObject<SaveSettings>(text) ?? new() : new();
}
