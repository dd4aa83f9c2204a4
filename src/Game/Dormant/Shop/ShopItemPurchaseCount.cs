namespace Game.Shop;

/// <summary>How often a pack of a group was bought.</summary>
public class ShopItemPurchaseCount(int packId, int groupId)
{
    public int PackId { get; } = packId;
    public int GroupId { get; } = groupId;
    public int PurchaseCount { get; private set; }

    public void IncrementPurchaseCount() => PurchaseCount++;
    public void ResetPurchaseCount() => PurchaseCount = 0;
}
