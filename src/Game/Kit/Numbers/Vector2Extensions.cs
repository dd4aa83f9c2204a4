namespace Game;

public static partial class Vector2Extensions
{
    /// <summary>Where a ray leaves a rectangle.</summary>
    /// <returns>False when it passes by. Without a direction the point is where the ray begins.</returns>
    public static bool RayRectFirstHit(Vector2 p0, Vector2 dir, Vector2 min, Vector2 max, out Vector2 hitPoint, float eps)
    {
        hitPoint = Vector2.Zero;
        if (dir.LengthSquared() < 1e-10f)
        {
            hitPoint = p0;
            return false;
        }

        var best = float.MaxValue;
        if (MathF.Abs(dir.X) > eps)
        {
            var t = ((dir.X > 0 ? max.X : min.X) - p0.X) / dir.X;
            var y = p0.Y + t * dir.Y;
            if (t > eps && y >= min.Y - eps && y <= max.Y + eps) best = t;
        }
        if (MathF.Abs(dir.Y) > eps)
        {
            var t = ((dir.Y > 0 ? max.Y : min.Y) - p0.Y) / dir.Y;
            var x = p0.X + t * dir.X;
            if (t > eps && t < best && x >= min.X - eps && x <= max.X + eps) best = t;
        }
        if (best == float.MaxValue) return false;
        hitPoint = p0 + best * dir;
        return true;
    }
}
