namespace Game;

/// <summary>A cost in one resource.</summary>
public class ResourceRequireData(int id, int value)
{
    /// <param name="rawData">"id|value"; without a value it is 0.</param>
    public static ResourceRequireData Parse(string? rawData)
    {
        var parts = (rawData ?? "").Split('|');
        return new(TypeConverter.ToInt(parts[0], 0), parts.Length > 1 ? TypeConverter.ParseInt(parts[1]) : 0);
    }

    public int Id { get; } = id;
    public int Value { get; } = value;

    public OwnedResourceEntity Owned => IResourceProfile.Current.GetResource(Id);
    public bool IsEnough => Owned.Value >= Value;

    /// <summary>Takes what there is: ask <see cref="IsEnough"/> first.</summary>
    public void Cost(string source) => IResourceProfile.Current.ReceiveResource(Id, -Value, source);

    public ResourceRequireData Clone() => new(Id, Value);
}
