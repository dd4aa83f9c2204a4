namespace Game.Shop;

/// <summary>A pack that the shop sells or gives.</summary>
public partial class ShopPackData
{
    public bool IsActive { get; init; }
    public int Id { get; init; }
    /// <summary>Packs of a group replace one another.</summary>
    public int GroupId { get; init; }
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public string IconName { get; init; } = "";
    public string Banner { get; init; } = "";
    public ShopCategory Category { get; init; }
    public int PurchaseMax { get; init; }
    public int PurchaseMaxInDay { get; init; }
    /// <summary>Empty for free packs and for those that the store sells.</summary>
    public List<ResourceRequireData> IngameCurrencyCost { get; init; } = [];
    public RewardPack RewardPack { get; init; } = new(0);
    public int GachaChestId { get; init; }
    public RefreshType RefreshType { get; init; }
    public string FakeMultipeValue { get; init; } = "";
    public int AdsPurchasePerDay { get; init; }
    public int FreePurchasePerDay { get; init; }
    /// <summary>0: offered from the beginning.</summary>
    public int UnlockAtChapter { get; init; }
    public PackType PackType { get; init; }
    /// <summary>Sold in the store under <see cref="IapProductId"/>.</summary>
    public bool IsIap { get; init; }
    public string IapProductId { get; init; } = "";
    public int DurationInDays { get; init; }
    public RewardPack DailyBonus { get; init; } = new(0);
    public int[] SubscriptionIds { get; init; } = [];

    /// <summary>Emits the pack after each claim.</summary>
    public Subject<ShopPackData> OnClaimed { get; } = new();

    public int SubscriptionId => SubscriptionIds.Length > 0 ? SubscriptionIds[0] : 0;

    public string NameLocalized => Texts.Get(Name);
    public string DescriptionLocalized => Texts.Get(Description);
    public string FakeMultipleValueLocalized => Texts.Get(FakeMultipeValue);
}
