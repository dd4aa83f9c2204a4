/*
 * A circle that follows its object, computed anew from the world matrix at each call.
 */
using System.Numerics;

namespace Toybox;

public sealed class CircleCollider : Collider
{
    public float Radius { get; set; } = .5f;

    internal override Shape CurrentShape()
    {
        ref readonly var world = ref Object.World;
        var isUpright = world.M12 == 0 && world.M21 == 0;
        // Uneven scale keeps it round: the larger one counts, so radius .5 at scale 2 by 3 becomes
        // 1.5.
        var scale = isUpright ? MathF.Max(MathF.Abs(world.M11), MathF.Abs(world.M22)) : MathF.Max(new Vector2(world.M11, world.M12).Length(), new Vector2(world.M21, world.M22).Length());
        return Shape.Circle(Vector2.Transform(Offset, world), Radius * scale);
    }
}
