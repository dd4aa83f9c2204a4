namespace Game;

// Currencies and their refill over time.
public partial class PlayerInfo
{
    static readonly TimeSpan LongestRefill = TimeSpan.FromDays(100);

    OwnedResourceEntity? _goldCaveGoldCoin;

    /// <summary>The change is what really came or went, below 0 for what was spent.</summary>
    public event Action<OwnedResourceEntity, int>? OnResourceChangedEvent;
    public event Action<OwnedResourceEntity, int, string>? OnResourceChangedWithPlacementEvent;
    public static event Action<(int Id, int Change)>? OnRewardReceivedGlobal;
    /// <summary>A pack was drawn and granted.</summary>
    public event Action<RewardPack>? OnRewardReceive;

    /// <summary>The coins of a run through the gold cave. They are no gold of the player's yet.</summary>
    public OwnedResourceEntity GoldCaveGoldCoin => _goldCaveGoldCoin ??= new(ResourceId.Gold);
    public OwnedResourceEntity CombatGold => GetResource(ResourceId.CombatGold);
    public OwnedResourceEntity Energy => GetResource(ResourceId.Energy);
    public OwnedResourceEntity SilverKey => GetResource(ResourceId.SilverKey);
    public OwnedResourceEntity GoldKey => GetResource(ResourceId.GoldKey);
    public OwnedResourceEntity Exp => GetResource(ResourceId.Exp);

    /// <summary>The one entry of a currency, made with its default at first. Whoever keeps it sees every change. For an id that is no currency a passing entry of 0.</summary>
    public OwnedResourceEntity GetResource(int id)
    {
        if (FindResource(id) is { } owned) return owned;
        if (Database.GetResource<CurrencyData>(id) is not { } currency) return new(id);
        owned = new(id, currency.Default);
        PlayerDataResources.OwnedResources.Add(owned);
        return owned;
    }

    public int GetOwnedResourceValue(int id) => FindResource(id)?.Value ?? 0;
    public bool HasResource(int id, int value) => GetResource(id).Value >= value;
    public IReadOnlyList<OwnedResourceEntity> GetAllOwnedResources() => PlayerDataResources.OwnedResources;

    /// <param name="source">Where it comes from or what it is spent on, for the statistics.</param>
    public void ReceiveResource(int id, int amount, string source) => ReceiveResource(GetResource(id), amount, source);

    /// <summary>Every gain and every spending passes here. Never goes below 0: who must not overspend asks first.</summary>
    public void ReceiveResource(OwnedResourceEntity resource, int amount, string source)
    {
        var before = resource.Value;
        var after = (int)Math.Clamp((long)before + amount, 0, int.MaxValue);
        var change = after - before;
        SendTrackResourceChanges(resource.ResourceId, change, before, source);
        resource.Value = after;
        OnResourceChangedEvent?.Invoke(resource, change);
        OnResourceChangedWithPlacementEvent?.Invoke(resource, change, source);
        TrackResourceSpent(resource.ResourceId, change);
        OnRewardReceivedGlobal?.Invoke((resource.ResourceId, change));
        if (resource.ResourceId != ResourceId.CombatGold) SaveResources();
    }

    void IResourceProfile.ReceiveManyItems(int itemId, int number, string source) => ReceiveManyItems(itemId, number, source);

    public void InvokeRewardReceivedEvent(RewardPack pack) => OnRewardReceive?.Invoke(pack);

    public int GetCurrentAdsTicket() => GetOwnedResourceValue(ResourceId.AdsTicket);
    public void CostAdsTicket() => ReceiveResource(ResourceId.AdsTicket, -1, "none");

    /// <summary>True when a ticket was spent: the reward is due without an advert.</summary>
    public bool TryUsingAdsTicket()
    {
        if (GetCurrentAdsTicket() <= 0) return false;
        CostAdsTicket();
        return true;
    }

    /// <summary>Until the next unit of a currency. Zero when it doesn't refill.</summary>
    public TimeSpan GetCurrencyRefillRemainTime(int id)
    {
        var refill = PlayerDataResources.RefillDatas.Find(refill => refill.Id == id);
        if (refill is null || Database.GetResource<CurrencyData>(id) is not { } currency) return TimeSpan.Zero;
        return TypeConverter.ConvertEpochToDateTime(refill.LatestRefillTime).AddMinutes(currency.AutoRefillTime) - NetworkTime.TimeNow;
    }

    void InitializeAutoRefillUpdate()
    {
        var refills = PlayerDataResources.RefillDatas;
        refills.RemoveAll(refill => Database.GetResource<CurrencyData>(refill.Id) is not { Refillable: true });
        foreach (var currency in Database.AllResources.Values.OfType<CurrencyData>())
            if (currency.Refillable && !refills.Exists(refill => refill.Id == currency.Id))
                refills.Add(new() { Id = currency.Id, LatestRefillTime = GetTimeNowInLong() });
        Observable.Interval(TimeSpan.FromSeconds(1), Engine.Current.GameTime).Subscribe(_ => Refill()).AddTo(_disposableBag);
    }

    void Refill()
    {
        var now = GetTimeNowInLong();
        foreach (var refill in PlayerDataResources.RefillDatas)
        {
            var currency = Database.GetResource<CurrencyData>(refill.Id)!;
            var owned = GetResource(refill.Id);
            var missing = currency.GetLimit() - owned.Value;
            if (missing <= 0)
            {
                // The wait for the first unit begins when there is room for it.
                refill.LatestRefillTime = now;
                continue;
            }
            var period = currency.AutoRefillTime * 60;
            var units = (int)(Math.Min(now - refill.LatestRefillTime, (long)LongestRefill.TotalSeconds) / period);
            if (units < 1) continue;
            refill.LatestRefillTime += (long)units * period;
            ReceiveResource(owned, Math.Min(missing, units), "regen");
        }
    }

    internal static void SendTrackResourceChanges(int id, int change, int before, string source)
    {
        if (id == ResourceId.Gold) TrackingServices.SendSoftCurrency(change, before, source);
        else if (id == ResourceId.Gems) TrackingServices.SendHardCurrency(change, before, source);
        else if (id == ResourceId.Energy) TrackingServices.SendEnergy(change, before, source);
    }

    OwnedResourceEntity? FindResource(int id)
    {
        foreach (var owned in PlayerDataResources.OwnedResources)
            if (owned.ResourceId == id) return owned;
        return null;
    }
}
