namespace Mislaid.ArtPacker;

/// <summary>How many cells of the bag a gear covers across and down.</summary>
readonly record struct Footprint(int Width, int Height);
