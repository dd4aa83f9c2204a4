namespace Game.Shop;

/// <summary>The day on which something was last bought, and how often since its last lucky find, for each promise.</summary>
public class ShopItemTrackPurchase(int id)
{
    public int Id { get; } = id;
    public DateTime LastDayPurchase { get; private set; } = NetworkTime.Today;
    public int[] PurchaseNoPityCounts { get; private set; } = [];

    public void TrackPurchaseDay() => LastDayPurchase = NetworkTime.Today;

    public int GetNoPityCount(int index) => index >= 0 && index < PurchaseNoPityCounts.Length ? PurchaseNoPityCounts[index] : 0;

    public void IncrementNoPityCount(int index)
    {
        if (index < 0) return;
        if (index >= PurchaseNoPityCounts.Length) PurchaseNoPityCounts = [.. PurchaseNoPityCounts, .. new int[index + 1 - PurchaseNoPityCounts.Length]];
        PurchaseNoPityCounts[index]++;
    }

    public void ResetNoPityCount(int index)
    {
        if (index >= 0 && index < PurchaseNoPityCounts.Length) PurchaseNoPityCounts[index] = 0;
    }
}
