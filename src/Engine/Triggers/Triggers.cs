using System.Numerics;

namespace Toybox;

/// <summary>Questions about the shapes in the world, as they stand right now. Answers come front first: lower z, then older.</summary>
public static class Triggers
{
    public const int All = ~0;

    static TriggerWorld World => Engine.Current.Triggers;

    public static List<Collider> At(Vector2 point, int mask = All) => World.Touching(Shape.Circle(point, 0), mask);
    /// <summary>The same into a list of the caller's, for those who ask in every frame.</summary>
    public static void At(Vector2 point, int mask, List<Collider> found) => World.Touching(Shape.Circle(point, 0), mask, found);
    public static List<Collider> InCircle(Vector2 centre, float radius, int mask = All) => World.Touching(Shape.Circle(centre, radius), mask);

    public static List<Collider> InBox(Vector2 centre, Vector2 size, float rotation = 0, int mask = All)
    {
        var (sin, cos) = MathF.SinCos(rotation * MathF.PI / 180);
        return World.Touching(Shape.Box(centre, size / 2, new(cos, sin)), mask);
    }

    /// <summary>The first shape that a line enters.</summary>
    public static RayHit? Cast(Vector2 from, Vector2 to, int mask = All) => World.Cast(from, to, mask);
}
