namespace Game;

/// <summary>What lies in the area of an effect. Angles are degrees, counter-clockwise.</summary>
public static class DrovikMath
{
    const float ToRadians = MathF.PI / 180;

    public static Vector2 Rotate(Vector2 v, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * ToRadians);
        return new(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
    }

    /// <summary>Above 0 when the point lies to the left of the line from a to b.</summary>
    public static float IsLeft(Vector2 a, Vector2 b, Vector2 point) => (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X);

    /// <summary>The rectangle is turned about its centre. A point on its edge is outside.</summary>
    public static bool PointInRectangle(Vector2 origin, Vector2 size, float degrees, Vector2 point)
    {
        // Turning the point back is the same as turning the rectangle.
        var local = Rotate(point - origin, -degrees);
        return MathF.Abs(local.X) < size.X / 2 && MathF.Abs(local.Y) < size.Y / 2;
    }

    /// <param name="angleSize">The whole opening of the cone.</param>
    /// <param name="degrees">Where it points.</param>
    public static bool PointInCone(Vector2 origin, float radius, float angleSize, float degrees, Vector2 point)
    {
        var way = point - origin;
        var distance = way.Length();
        if (distance > radius) return false;
        if (distance < 1e-15f) return angleSize >= 0;
        var cos = Vector2.Dot(way, Rotate(Vector2.UnitX, degrees)) / distance;
        return MathF.Acos(Math.Clamp(cos, -1, 1)) <= angleSize / 2 * ToRadians;
    }
}
