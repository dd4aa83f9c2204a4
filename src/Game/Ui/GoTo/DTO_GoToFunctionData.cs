namespace Game;

/// <summary>One shortcut to show.</summary>
/// <param name="ExtraData">The part of the shop or the kind of dungeon to open.</param>
public sealed record DTO_GoToFunctionData(FeatureNavigationType FeatureType, string ExtraData = "", bool IsUnlocked = true);
