namespace Toybox;

/// <summary>What is compared first, side by side in memory: a collider's box along the world's axes, and what it is and looks for.</summary>
readonly record struct Bounds(float MinX, float MaxX, float MinY, float MaxY, int LayerBit, int Seeks, Collider Collider);
