
namespace Mislaid.ArtPacker;

/// <summary>All that one recipe yields.</summary>
sealed record Bundle(Piece[] Pieces, SpriteIndex.RigEntry[] Rigs);
