namespace Mislaid.Tables;

/// <summary>A picture within a sprite of 32 by 32 units: the place of its middle, and how large and which way it lies. Left out, it fills the sprite.</summary>
public sealed record SpriteLayer(string Source, double X = 16, double Y = 16, double Size = 1, double Hue = 0);
