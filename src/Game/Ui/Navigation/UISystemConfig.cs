namespace Game;

/// <summary>The table of all screens.</summary>
public sealed record UISystemConfig(List<UIInfo> UIInfos);
