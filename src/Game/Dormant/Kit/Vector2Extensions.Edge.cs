namespace Game;

public static partial class Vector2Extensions
{
    /// <summary>Where the way from a point inside leaves the rectangle.</summary>
    public static Vector2 FindClosetPointToEdgeFromInnerPosition(Vector2 position, Vector2 direction, Vector2 min, Vector2 max) =>
        RayRectFirstHit(position, direction, min, max, out var edge, eps: 0) ? edge : position;
}
