using System.Numerics;

namespace Toybox;

public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set; } = Vector2.One;

    internal override Shape CurrentShape()
    {
        ref readonly var world = ref Object.World;
        var (x, y) = (new Vector2(world.M11, world.M12), new Vector2(world.M21, world.M22));
        var (width, height) = (x.Length(), y.Length());
        return Shape.Box(Vector2.Transform(Offset, world), new(Size.X * width / 2, Size.Y * height / 2), width > 0 ? x / width : Vector2.UnitX);
    }
}
