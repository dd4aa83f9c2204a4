namespace Mislaid.ArtPacker;

/// <summary>One thing in a landscape: X is its place across the picture from 0 to 1, Height in canvas units, Lift how far its foot hangs above the ground.</summary>
readonly record struct Prop(string Art, float X, float Height, float Turn = 0, float Lift = 0);
