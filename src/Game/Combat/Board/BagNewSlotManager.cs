namespace Game.Combat;

/// <summary>Keeps the pieces of the bag that are still for sale, and picks the one that a purchase opens.</summary>
public class BagNewSlotManager : Component
{
    /// <summary>Until the new cells pop up, in seconds.</summary>
    const float AnimationSlotAppearDelay = .2f;

    readonly List<NewSlot> _allGearSlots = [];
    List<NewSlot> _buyableGearSlots = [];
    int _lowestPrice, _discount;

    static OwnedResourceEntity Gold => Globals.PlayerInfo.CombatGold;

    /// <summary>Other pieces, or other prices.</summary>
    public event Action? OnUpdatedEvent;

    public virtual void AddNewSlots(NewSlot slot) => _allGearSlots.Add(slot);

    public void Initialize()
    {
        _allGearSlots.Sort(NewSlot.CompareOrder);
        _discount = NewSlot.Discount;
        UpdateBuyableSlots();
        Gold.OnValueChanged -= OnGoldChanged;
        Gold.OnValueChanged += OnGoldChanged;
    }

    public void UpdateBuyableSlots()
    {
        _buyableGearSlots = Globals.FreeNewSlotUnlock ? Gifts() : InOrder(_allGearSlots.FindAll(static slot => slot.CurrentState == NewSlot.State.EnoughMoney));
        _lowestPrice = _buyableGearSlots.Count > 0 ? _buyableGearSlots[0].SlotPrice() : _allGearSlots.Count > 0 ? _allGearSlots[0].SlotPrice() : int.MaxValue;
        OnUpdatedEvent?.Invoke();
    }

    /// <summary>Lets those pieces look open that the luggage tag may sell next.</summary>
    /// <param name="isGift">It sells for an advert.</param>
    public void ShowNext(bool isGift)
    {
        var next = isGift ? CheapestOf(Gifts()) : GetCheapestBuyableSlots();
        foreach (var slot in _allGearSlots) slot.IsNext = next.Contains(slot);
    }

    public bool IsMax() => _allGearSlots.Count == 0;
    public float GetLowestSlotPrice() => IsMax() ? 1L << 31 : _lowestPrice;

    /// <summary>Opens one of the cheapest, by chance.</summary>
    public virtual bool BuySlot()
    {
        var cheapest = GetCheapestBuyableSlots();
        if (cheapest.Count == 0) return false;
        var pick = cheapest[Rng.Range(0, cheapest.Count)];
        // It isn't for sale any more while the others hear of the purchase; unpaid, it comes back.
        var at = _allGearSlots.IndexOf(pick);
        _allGearSlots.RemoveAt(at);
        var isBought = pick.Unlock(AnimationSlotAppearDelay);
        if (!isBought) _allGearSlots.Insert(at, pick);
        UpdateBuyableSlots();
        return isBought;
    }

    public List<NewSlot> GetCheapestBuyableSlots() => CheapestOf(_buyableGearSlots);

    protected override void OnUpdate()
    {
        // A purse in the hand may lie in the Bag again in a moment.
        if (Gear.DraggingGear is not null || NewSlot.Discount == _discount) return;
        _discount = NewSlot.Discount;
        foreach (var slot in _allGearSlots) slot.UpdateInfo(-1);
        UpdateBuyableSlots();
    }

    protected override void OnDestroy() => Gold.OnValueChanged -= OnGoldChanged;

    // A gift may be any of them, but one apart from the others only when nothing else is left.
    List<NewSlot> Gifts() => InOrder(_allGearSlots.FindAll(static slot => slot.CurrentState != NewSlot.State.NoUnlockedSlotNearby) is { Count: > 0 } near ? near : _allGearSlots);

    static List<NewSlot> InOrder(List<NewSlot> slots) => [.. slots.OrderBy(static slot => slot.OrderValue())];

    static List<NewSlot> CheapestOf(List<NewSlot> ordered) => ordered.FindAll(slot => slot.OrderValue() == ordered[0].OrderValue());

    void OnGoldChanged(int gold) => Run(async () =>
    {
        await Frame.Next();
        UpdateBuyableSlots();
    });
}
