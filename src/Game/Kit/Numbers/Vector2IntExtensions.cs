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
        if (!includeSelf) arounds.ExceptWith(positions);
        return arounds;
    }

    /// <summary>The nearest cell; halves go to the even neighbour.</summary>
    public static Vector2Int ToVector2Int(this Vector3 vector) => new Vector2(vector.X, vector.Y).ToVector2Int();
    public static Vector2Int ToVector2Int(this Vector2 vector) => new((int)MathF.Round(vector.X), (int)MathF.Round(vector.Y));

    /// <summary>Two numbers with a separator between; who names only one gets the other from the default.</summary>
    /// <exception cref="FormatException">A piece is no number.</exception>
    public static Vector2 ToVector2(this string? str, Vector2 ifNullOfEmpty, char separator)
    {
        if (string.IsNullOrEmpty(str)) return ifNullOfEmpty;
        var pieces = str.Split(separator);
        return new(TypeConverter.ParseFloat(pieces[0]), pieces.Length > 1 ? TypeConverter.ParseFloat(pieces[1]) : ifNullOfEmpty.Y);
    }

    /// <summary>Fills the whole array; there must be as many values.</summary>
    public static void SetArray(this Vector2Int[] array, IReadOnlyList<Vector2Int> values)
    {
        for (var i = 0; i < array.Length; i++) array[i] = values[i];
    }

    public static bool IsOverlap(this Vector2Int[] array, Vector2Int[] other)
    {
        foreach (var cell in array)
            if (Array.IndexOf(other, cell) >= 0) return true;
        return false;
    }

    /// <summary>The same cells in the same order.</summary>
    public static bool IsSame(this Vector2Int[] array, Vector2Int[] other) => array.AsSpan().SequenceEqual(other);
}
