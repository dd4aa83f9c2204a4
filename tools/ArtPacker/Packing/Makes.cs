/*
 * Chooses whether a bake yields one whole sprite, a rig of separate parts, or both.
 */
namespace Mislaid.ArtPacker;

enum Makes { Whole, Parts, WholeAndParts }
