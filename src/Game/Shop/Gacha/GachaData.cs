namespace Game.Shop;

/// <summary>A chest of the shop from which rewards are drawn.</summary>
public class GachaData
{
    public int ChestId { get; init; }
    public ChestType Type { get; init; }
    public string ChestName { get; init; } = "";
    public string ChestDescription { get; init; } = "";
    public List<ItemData> CommonPool { get; init; } = [];
    public List<PityData> Pities { get; init; } = [];
    /// <summary>Hours between two free draws.</summary>
    public float FreePurchaseCooldown { get; init; }
    public int AdsPurchasePerDay { get; init; }
    /// <summary>Always three: the key, one draw, ten draws.</summary>
    public ResourceRequireData[] Costs { get; init; } = [new(0, 0), new(0, 0), new(0, 0)];
    public string Banner { get; init; } = "";
    public DateTime StartTime { get; init; }
    public DateTime EndTime { get; init; }
    public int LoopInDay { get; init; }

    /// <summary>How often each entry comes in the long run, promises included. Together they are 1.</summary>
    public IReadOnlyDictionary<ItemData, double> Chances => field ??= GachaChances.Of(this);

    public string GetPlacement() => Type switch { ChestType.Standard => "gacha", ChestType.ShopBanner => "gacha_banner", _ => "none" };

    public string LocalizedChestName => Texts.Get(ChestName);
    public string LocalizedChestDescription => Texts.Get(ChestDescription);
}
