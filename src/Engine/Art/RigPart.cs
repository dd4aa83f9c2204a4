namespace Toybox;

/// <summary>One part that moves on its own around its pivot.</summary>
/// <param name="Parent">Index of the part that carries it, or -1.</param>
/// <param name="X">Place of the pivot in canvas units from the creature's feet, y up.</param>
/// <param name="Turn">Degrees counter-clockwise at rest.</param>
/// <param name="Back">The dark shape behind that makes the outline.</param>
/// <param name="Rim">The gold rim of elites, outside the outline.</param>
public sealed record RigPart(string Name, int Parent, float X, float Y, float Turn, Sprite Face, Sprite? Back, Sprite? Rim);
