/*
 * What a cast reports: the shape, the entry point and the side's direction.
 */
using System.Numerics;

namespace Toybox;

public readonly record struct RayHit(Collider Collider, Vector2 Point, Vector2 Normal);
