namespace Game;

/// <summary>How messages of a type look.</summary>
/// <param name="Icons">Sprites by name, the name with only its first letter in upper case.</param>
public sealed record ToastType(GameMessageType Type, Tone Tone, IReadOnlyDictionary<string, string> Icons)
{
    /// <summary>The sprite that belongs to a name in any letter case, or null.</summary>
    public string? FindIcon(string name) =>
        name == "" ? null : Icons.GetValueOrDefault(char.ToUpperInvariant(name[0]) + name[1..].ToLowerInvariant());
}
