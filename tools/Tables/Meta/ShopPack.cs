namespace Mislaid.Tables.Meta;

/// <summary>One line of the shop table, in the order of its columns. Texts and pictures are keys.</summary>
internal sealed record ShopPack(int Id)
{
    public bool Active { get; init; } = true;

    /// <summary>Packs of one group take each other's place; most stand alone.</summary>
    public int GroupId { get; init; } = Id;

    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public string Icon { get; init; } = "";
    public string Category { get; init; } = "";
    public string PurchaseMax { get; init; } = "";
    public string PurchaseMaxInDay { get; init; } = "";
    public string IngameCurrencyCost { get; init; } = "";
    public string Reward { get; init; } = "";
    public string RefreshType { get; init; } = "";
    public string FakeMultipeValue { get; init; } = "";
    public int UnlockAtChapter { get; init; }
    public string ProductType { get; init; } = "";
    public bool IsIap => IapProductId != "";
    public string IapProductId { get; init; } = "";
    public int Duration { get; init; }
    public string DailyBonus { get; init; } = "";
    public string SubscriptionIds { get; init; } = "";
}
