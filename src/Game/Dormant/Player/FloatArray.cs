using Newtonsoft.Json;

namespace Game;

/// <summary>A point as it is stored: [x, y, z].</summary>
[method: JsonConstructor]
public class FloatArray(float[] values)
{
    public FloatArray(Vector3 position) : this([position.X, position.Y, position.Z])
    {
    }

    public float[] Values { get; } = values;

    [JsonIgnore] public Vector3 Vector3 => new(Values[0], Values[1], Values[2]);
}
