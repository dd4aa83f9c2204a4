using Newtonsoft.Json;

namespace Game;

/// <summary>A grid cell as it is stored: [x, y].</summary>
[method: JsonConstructor]
public class IntArray(int[] values)
{
    public IntArray(Vector2Int position) : this([position.X, position.Y])
    {
    }

    public int[] Values { get; } = values;

    [JsonIgnore] public Vector2Int Vector2Int => new(Values[0], Values[1]);

    /// <summary>A file may hold anything: what is no cell, or one twice, doesn't count.</summary>
    public static Vector2Int[] Cells(IEnumerable<IntArray>? saved) =>
        [.. (saved ?? []).Where(static cell => cell is { Values.Length: 2 }).Select(static cell => cell.Vector2Int).Distinct()];
}
