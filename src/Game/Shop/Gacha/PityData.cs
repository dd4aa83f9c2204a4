namespace Game.Shop;

/// <summary>Promises an entry of its pool after a number of draws.</summary>
public class PityData
{
    /// <summary>Place among the chest's pities, and of its counter in the profile.</summary>
    public int Index { get; init; }
    public string Description { get; init; } = "";
    public int Attempt { get; init; }
    /// <summary>The very entries of the chest's common pool, not copies.</summary>
    public List<ItemData> PityPool { get; init; } = [];
}
