/*
 * Answers questions about groups of grid cells: which cells surround them, and whether two groups
 * touch the same cell or are equal. The neighbour search adds fixed offsets to each cell and lets
 * a set drop duplicates.
 */
namespace Game;

public static class Vector2IntExtensions
{
    static readonly Vector2Int[] Sides = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];
    static readonly Vector2Int[] Corners = [new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)];

    /// <summary>The neighbours of all cells together.</summary>
    /// <param name="includeSelf">Keeps those of the cells that neighbour another one.</param>
    public static HashSet<Vector2Int> GetArounds(this IReadOnlyCollection<Vector2Int> positions, bool includeDiagonal, bool includeSelf)
    {
        var arounds = new HashSet<Vector2Int>();
        foreach (var position in positions)
        {
            foreach (var side in Sides) arounds.Add(position + side);
            if (includeDiagonal) foreach (var corner in Corners) arounds.Add(position + corner);
        }
        // Removed only after all cells are done, as one cell's neighbour may be another cell. For
        // (0,0) and (1,0) without diagonals, 8 cells are found and 6 remain.
        if (!includeSelf) arounds.ExceptWith(positions);
        return arounds;
    }

    public static bool IsOverlap(this Vector2Int[] array, Vector2Int[] other)
    {
        // Compares cell by cell and stops at the first match; an empty array on either side gives
        // false.
        foreach (var cell in array)
            if (Array.IndexOf(other, cell) >= 0) return true;
        return false;
    }

    /// <summary>The same cells in the same order.</summary>
    public static bool IsSame(this Vector2Int[] array, Vector2Int[] other) => array.AsSpan().SequenceEqual(other);
}
