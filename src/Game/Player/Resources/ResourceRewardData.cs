namespace Game;

/// <summary>A gain of one resource.</summary>
/// <param name="isUp">A multiplier raised the amount.</param>
public class ResourceRewardData(int id, int value, bool isUp = false)
{
    public ResourceRewardData(ResourceRewardData other) : this(other.Id, other.Value, other.IsUp)
    {
    }

    public int Id { get; } = id;
    public int Value { get; } = value;
    public bool IsUp { get; } = isUp;

    public ResourceEntity ResourceEntity => Database.AllResources[Id];

    public void Reward(string source)
    {
        if (Database.IsResourceItem(Id)) IResourceProfile.Current.ReceiveManyItems(Id, Value, source);
        else IResourceProfile.Current.ReceiveResource(Id, Value, source);
    }

    /// <summary>False when there is nothing to show for it.</summary>
    public bool IsVisualAvailable([NotNullWhen(true)] out ResourceEntityHasVisual? visual)
    {
        visual = Database.GetResource<ResourceEntityHasVisual>(Id);
        return visual is { IconName: not "" };
    }

    /// <summary>The same resource; the amount rounded down.</summary>
    internal ResourceRewardData Multiply(float multiplier, bool markUp)
    {
        var value = (int)MathF.Floor(Value * multiplier);
        return new(Id, value, markUp && value > Value);
    }
}
