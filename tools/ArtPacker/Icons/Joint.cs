namespace Mislaid.ArtPacker;

/// <summary>The point around which a part turns, in the 32 x 32 box of its own picture, and the part that carries it.</summary>
sealed record Joint(string Part, string? Parent, float X = 16, float Y = 16);
