namespace Game;

/// <summary>A gain as it is stored.</summary>
public class ResourceRewardDataRef
{
    public int Id { get; set; }
    public int Value { get; set; }

    public ResourceRewardData ToResourceRewardData() => new(Id, Value);
}
