/*
 * Holds one shop row without logic. PurchaseMax, PurchaseMaxInDay and IngameCurrencyCost are text,
 * unlike the whole numbers AdsPurchasePerDay and FreePurchasePerDay, so code that counts with them
 * has to parse them first.
 */
namespace Game.Data;

/// <summary>A row of ShopConfig: its fields are the columns.</summary>
public sealed class ExcelShopData
{
    public bool Active;
    public int Id;
    public int GroupId;
    public string Name = "";
    public string Description = "";
    public string Icon = "";
    public string Category = "";
    public string PurchaseMax = "";
    public string PurchaseMaxInDay = "";
    public string IngameCurrencyCost = "";
    public string Reward = "";
    public int GachaChestId;
    public string RefreshType = "";
    public string FakeMultipeValue = "";
    public int AdsPurchasePerDay;
    public int FreePurchasePerDay;
    public int UnlockAtChapter;
    public string ProductType = "";
    public bool IsIap;
    public string IapProductId = "";
    public int Duration;
    public string DailyBonus = "";
    public string SubscriptionIds = "";
}
