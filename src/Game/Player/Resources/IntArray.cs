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
}
