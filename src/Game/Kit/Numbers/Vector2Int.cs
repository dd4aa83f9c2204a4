/*
 * Pairs whole numbers that compare and hash by value, so equal cells meet in the sets and searches
 * of Vector2IntExtensions.
 */
namespace Game;

/// <summary>A grid cell, or a distance between two.</summary>
public readonly record struct Vector2Int(int X, int Y)
{
    public static readonly Vector2Int Zero = new(0, 0);

    public Vector2 ToVector2() => new(X, Y);

    public static Vector2Int operator +(Vector2Int a, Vector2Int b) => new(a.X + b.X, a.Y + b.Y);
    public static Vector2Int operator -(Vector2Int a, Vector2Int b) => new(a.X - b.X, a.Y - b.Y);

    public override string ToString() => $"({X}, {Y})";
}
