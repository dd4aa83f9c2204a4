namespace Game;

/// <summary>How a destination of shortcuts is shown.</summary>
/// <param name="LocalizeKey">Of its caption.</param>
/// <param name="Icon">Name of a sprite.</param>
public sealed record FeatureNavigationData(FeatureNavigationType Type, string LocalizeKey, string Icon);
