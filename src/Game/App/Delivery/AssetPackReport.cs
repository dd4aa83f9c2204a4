namespace Game;

/// <param name="Size">In bytes; 0 while it is unknown.</param>
public readonly record struct AssetPackReport(string Name, AssetPackStatus Status, ulong Size = 0, ulong Downloaded = 0);
