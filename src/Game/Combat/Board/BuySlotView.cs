/*
 * Sells further cells through a tag that shows one of four faces: complete, gold, advert or not
 * enough gold. A change of gold runs Refresh, which has the manager look again; the manager's
 * OnUpdatedEvent then leads to UpdateStates, where the face is chosen. The tag takes no gold and
 * adds no cell itself: a tap ends in one of its two events, and whoever listens does the buying.
 * The manager must be set before OnCreate, which subscribes to it.
 */
namespace Game.Combat;

/// <summary>The luggage tag that sells cells: for gold, or for an advert when gold is short.</summary>
public class BuySlotView : Component
{
    const string Placement = AdsService.PLACEMENT_RW_GAMEPLAY_SLOT_BUY;

    readonly Button _slotBuyBtn = Tag("Buy", Tone.Gold), _slotBuyAdsBtn = Tag("BuyForAdvert", Tone.Gold), _notEnoughGoldButton = Tag("NotEnoughGold", Tone.Slate);
    readonly Button _alreadyMaxSlotButton = Tag("Complete", Tone.Green);
    readonly Badge _buySlotCTA = new() { Rect = new(82, -16, 46, 46), Active = false };
    /// <summary>
    /// Filled by Price while Build runs; UpdateStates writes the current price into each entry, so
    /// both priced faces agree.
    /// </summary>
    readonly List<Label> _slotBuyTxts = [];

    public required BagNewSlotManager BagNewSlotManager { get; init; }

    /// <summary>A purchase was asked for. Whoever hears it buys.</summary>
    public event Action? OnBuySlotEvent;
    public event Action? OnBuySlotAdsTicketEvent;

    static OwnedResourceEntity CombatGold => Globals.PlayerInfo.CombatGold;

    /// <summary>Gold is short, and an advert may help out once more.</summary>
    public bool AdsBuySlotAvailable => GetOffetGold() < 0 && Globals.GetCurrentCampaign() is { } campaign
        && (IRunHost.Current?.AdsSlotBuyUsedCount ?? 0) < campaign.AdSlotAddLimit && Globals.Wave >= campaign.AdSlotAddUnlock;

    /// <summary>The element that holds the tag's four faces.</summary>
    internal Group Build()
    {
        _slotBuyBtn.Add(new UiObject("Cell", BoardArt.NewCell) { Size = new(58), Y = 12 });
        _slotBuyAdsBtn.Add(new Image("clapper-board", 62) { Y = 12 });
        _slotBuyAdsBtn.Add(new HoverHint("ADVERT/For_gameplay_slot_buy"));
        _notEnoughGoldButton.Add(new UiObject("Cell", BoardArt.NewCell) { Size = new(58), Y = 12, Alpha = .5f });
        _alreadyMaxSlotButton.Add(new Label("BATTLE/Button_BuySlot_Maxed", Style.Cost with { Size = 36 }));
        foreach (var tag in (ReadOnlySpan<Button>)[_slotBuyBtn, _notEnoughGoldButton]) tag.Add(new HoverHint("BATTLE/Explain_Cell"));
        _slotBuyBtn.Add(Price(SKColors.White));
        _notEnoughGoldButton.Add(Price(Palette.Coral));
        _slotBuyAdsBtn.Add(new Label("+1", Style.Cost with { Size = 36, Outline = 7 }) { Y = -46 });
        return new Group("BuyCell")
        {
            Components = [this],
            Children =
            [
                new UiObject("Content")
                {
                    Rect = new(938, 1200, 112, 164),
                    Children = [_notEnoughGoldButton, _alreadyMaxSlotButton, _slotBuyAdsBtn, _slotBuyBtn, _buySlotCTA],
                },
                new UiObject("String", BoardArt.TagString) { Rect = new(982, 1150, 66, 84) },
            ],
        };
    }

    /// <summary>The manager looks at its pieces anew, and tells.</summary>
    public void Refresh() => BagNewSlotManager.UpdateBuyableSlots();

    /// <summary>
    /// The cases are tried in order, so exactly one face is active: complete, then gold, then
    /// advert, and not enough gold for the rest. With 20 gold and a price of 30 the gap is -10,
    /// which gives the advert face if AdsBuySlotAvailable holds, else the slate one.
    /// </summary>
    public void UpdateStates()
    {
        var isMax = BagNewSlotManager.IsMax();
        var isEnough = !isMax && EnoughSlotGold();
        var isForAdvert = !isMax && !isEnough && AdsBuySlotAvailable;
        (_alreadyMaxSlotButton.Active, _slotBuyBtn.Active, _slotBuyAdsBtn.Active, _notEnoughGoldButton.Active) = (isMax, isEnough, isForAdvert, !isMax && !isEnough && !isForAdvert);
        BagNewSlotManager.ShowNext(isForAdvert);
        foreach (var text in _slotBuyTxts) text.Text = BagNewSlotManager.GetLowestSlotPrice().ToString("0", CultureInfo.InvariantCulture);
        // Only ever puts the badge out here; OnEnable is what lights it.
        if (!isEnough) OnOffCTA(false);
        if (isForAdvert) TrackingServices.SendAdsRewardOffer(Placement);
    }

    public void BuySlot()
    {
        OnBuySlotEvent?.Invoke();
        // The tag may have another face by now.
        OneTrade.Done(isSameNext: _slotBuyBtn.Active);
    }

    /// <summary>
    /// The two callbacks part ways: ReceiveFreeSlot raises the buy event under the free flag, while
    /// the other only raises the ticket event and leaves the rest to its listener.
    /// </summary>
    public void BuySlotAds() => AdsOptionPopupHolder.Show(_slotBuyAdsBtn, ReceiveFreeSlot, () => OnBuySlotAdsTicketEvent?.Invoke(), null, Placement, "");

    public void OnOffCTA(bool isOn) => _buySlotCTA.Active = isOn;

    /// <summary>
    /// Below zero when gold is short; exactly zero still buys.
    /// </summary>
    public float GetOffetGold() => CombatGold.Value - BagNewSlotManager.GetLowestSlotPrice();
    public bool EnoughSlotGold() => GetOffetGold() >= 0;
    /// <summary>
    /// Rounded up to whole gold: a price of 25 and a factor of .5 would give 13.
    /// </summary>
    public int GetGoldGapAdsThresold() => (int)MathF.Ceiling(BagNewSlotManager.GetLowestSlotPrice() * GlobalConfigs.BuySlotAdsThresold);

    protected override void OnCreate()
    {
        _slotBuyBtn.OnClick = () => OneTrade.Try(BuySlot);
        _slotBuyAdsBtn.OnClick = () => OneTrade.Try(BuySlotAds);
        _notEnoughGoldButton.OnClick = static () => OneTrade.Try(CoinSupplyPopup.Show);
        CombatGold.OnValueChanged += OnGoldChanged;
        BagNewSlotManager.OnUpdatedEvent += UpdateStates;
    }

    /// <summary>
    /// Gold and bag are looked at after the second has passed, not before, so the badge fits what
    /// holds by then.
    /// </summary>
    protected override void OnEnable() => RunWhileActive(async () =>
    {
        await Frame.Seconds(1);
        OnOffCTA(!BagNewSlotManager.IsMax() && EnoughSlotGold());
    });

    protected override void OnDestroy() => CombatGold.OnValueChanged -= OnGoldChanged;

    void OnGoldChanged(int gold) => Refresh();

    /// <summary>
    /// The flag stands only while the manager updates and the listeners buy, and finally lowers it
    /// even if one of them throws; left up, it would outlast this one cell. The last Refresh comes
    /// after that, so that the tag is worked out without the flag.
    /// </summary>
    void ReceiveFreeSlot()
    {
        IRunHost.Current?.IncrementAdsSlotBuyUsed();
        Globals.FreeNewSlotUnlock = true;
        try
        {
            BagNewSlotManager.UpdateBuyableSlots();
            OnBuySlotEvent?.Invoke();
        }
        finally { Globals.FreeNewSlotUnlock = false; }
        Refresh();
    }

    /// <summary>
    /// Each call makes a label of its own, empty until the next UpdateStates.
    /// </summary>
    Row Price(SKColor colour)
    {
        var text = new Label("", Style.Cost with { Size = 36, Outline = 7, Color = colour });
        _slotBuyTxts.Add(text);
        return new(3) { Name = "Price", Y = -46, Align = Anchor.Center, Children = [new Image("coin", 37), text] };
    }

    /// <summary>
    /// Green is the complete face, which has nothing to sell and so takes no tap.
    /// </summary>
    static Button Tag(string name, Tone tone) => new(tone) { Name = name, Anchor = Anchor.Stretch, Radius = 30, Interactable = tone != Tone.Green };
}
