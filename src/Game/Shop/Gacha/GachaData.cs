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

    /// <summary>A draw costs nothing now.</summary>
    public bool HasFree() => new GachaChestService(this).HasFreeDrawAvailable();
    /// <summary>The player owns a key to it.</summary>
    public bool HasKey() => new GachaChestService(this).GetOwnedKeys() > 0;

    public int GetDrawCount() => Globals.PlayerInfo.GetGachaDrawCount(ChestId);
    public void IncreaseDrawCount() => Globals.PlayerInfo.IncreaseGachaDrawCount(ChestId);

    /// <summary>Whether its time has come. A chest of a banner has a few days, again and again if it loops.</summary>
    public bool InTime()
    {
        if (Type != ChestType.ShopBanner) return Type == ChestType.Standard;
        var now = NetworkTime.TimeNow;
        if (now < StartTime) return false;
        // That of the round which is nearest to now.
        var shift = TimeSpan.FromDays(LoopInDay > 0 ? MathF.Round((float)(now - StartTime).TotalDays / LoopInDay) * LoopInDay : 0);
        return now >= StartTime + shift && now < EndTime + shift;
    }

    public string LocalizedChestName => Texts.Get(ChestName);
    public string LocalizedChestDescription => Texts.Get(ChestDescription);
}
