using Newtonsoft.Json;

namespace Game;

/// <summary>How much the player owns of a resource.</summary>
[method: JsonConstructor]
public class OwnedResourceEntity(int resourceId, int value)
{
    int _value = value;

    public OwnedResourceEntity(int resourceId) : this(resourceId, 0)
    {
    }

    /// <summary>Raised at every assignment, also if the amount stays the same.</summary>
    public event Action<int>? OnValueChanged;

    public int ResourceId { get; private set; } = resourceId;

    public int Value
    {
        get => _value;
        set
        {
            _value = value;
            OnValueChanged?.Invoke(value);
        }
    }

    public ResourceEntity? GetResourceEntity() => Database.GetResource(ResourceId);
    public T? GetResourceEntity<T>() where T : ResourceEntity => Database.GetResource<T>(ResourceId);
}
