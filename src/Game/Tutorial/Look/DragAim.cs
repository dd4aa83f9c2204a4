using Game.Combat;

namespace Game;

/// <summary>A gear, and the place to which it should be pulled.</summary>
/// <param name="To">Where its middle would lie, in the world.</param>
/// <param name="Result">What comes out there, if it falls on its twin.</param>
public sealed record DragAim(Gear Gear, Vector2 To, float Cell, GearData? Result = null);
