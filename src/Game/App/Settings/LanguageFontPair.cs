namespace Game;

/// <param name="Code">That of its folder of texts.</param>
/// <param name="FontAsset">A file of the content folder "fonts" for letters that the game's own faces lack; null when they have all.</param>
public sealed record LanguageFontPair(string LanguageName, string Code, string? FontAsset = null);
