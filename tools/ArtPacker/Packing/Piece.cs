
namespace Mislaid.ArtPacker;

/// <summary>One finished picture on its way to an atlas page. Its place there isn't known yet.</summary>
sealed record Piece(string Page, SpriteIndex.Entry Entry, byte[] Png);
