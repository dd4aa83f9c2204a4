namespace Mislaid.ArtPacker;

/// <summary>A finished file of the packed art and where the cache keeps it.</summary>
sealed record Product(string File, string Kind, string Stamp);
