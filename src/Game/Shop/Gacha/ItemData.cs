namespace Game.Shop;

/// <summary>An entry of a chest's pool.</summary>
public class ItemData : IHasWeight<ItemData>
{
    public bool IsPity { get; init; }
    public RewardPack RewardPack { get; init; } = new(0);
    public float Weight { get; init; }

    ItemData IHasWeight<ItemData>.Value => this;
}
