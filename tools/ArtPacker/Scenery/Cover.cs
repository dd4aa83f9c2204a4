using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>What lies on the ground. Weave lays bands in perspective (tiles, tartan); Spots are flat and wide (puddles, plates, coins).</summary>
record Cover(SKColor? Tuft = null, bool Flowers = false, SKColor? Spot = null, float SpotSize = 40, SKColor? Weave = null);
