/*
 * A rectangle that follows its object: each call derives the box anew from size, offset and the
 * object's world matrix.
 */
using System.Numerics;

namespace Toybox;

public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set; } = Vector2.One;

    internal override Shape CurrentShape()
    {
        ref readonly var world = ref Object.World;
        if (world is { M12: 0, M21: 0 })
            return Shape.Box(Vector2.Transform(Offset, world), new(Size.X * MathF.Abs(world.M11) / 2, Size.Y * MathF.Abs(world.M22) / 2), Vector2.UnitX);
        var (x, y) = (new Vector2(world.M11, world.M12), new Vector2(world.M21, world.M22));
        var (width, height) = (x.Length(), y.Length());
        // The x axis alone gives the direction; one scaled to nothing falls back to UnitX, which
        // avoids dividing by zero.
        return Shape.Box(Vector2.Transform(Offset, world), new(Size.X * width / 2, Size.Y * height / 2), width > 0 ? x / width : Vector2.UnitX);
    }
}
