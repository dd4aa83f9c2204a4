/*
 * Sells a welcome and pays out its three days. Build assembles the popup around one component,
 * Show or ShowDefault picks an offer, and ActiveTab fills the card from the player's NewbieData.
 * While the popup is active, a loop renews the times each second, or calls ActiveTab when the
 * number of open days has changed. Claim and Buy change the player's state and then call ActiveTab
 * themselves. These paths share _current, the index of the offer on show, and _openDays.
 */
namespace Game.Offers;

/// <summary>A warm welcome: bought once, it pays on three days.</summary>
public sealed class NewbiePopup : Component
{
    const float Width = 920, Edge = 38;

    /// <summary>
    /// Taken once, when the popup is made: welcomes the player has and that aren't done. One that
    /// gets done meanwhile keeps its place. The index in this array is also the index of the tab,
    /// so both must keep the same order.
    /// </summary>
    readonly GeneralPackData[] _offers = [.. HomeOffers.Of(GeneralFeature.NewbiePack).Where(static offer => Globals.PlayerInfo.NewbieFindByGroupId(offer.GroupID, out var welcome) && !welcome.IsDone())];
    readonly TabStrip? _tabs;
    readonly Ribbon _title = new("") { Rect = new(140, -62, 640, 116) };
    readonly Note _time = new("", 56) { Anchor = Anchor.Top, Y = -366 };
    readonly Label textDescription = new("", Style.Quiet with { Size = 36 }) { Anchor = Anchor.StretchTop, Margin = new(60, 0), Height = 100, Y = -436 };
    /// <summary>
    /// Position 0 is day 1. ActiveTab and UpdateTime match tiles to days by position.
    /// </summary>
    readonly NewbieDailyItem[] dailyItems = [new(1), new(2), new(3)];
    readonly Button buttonPurchase = new(Tone.Green) { Name = "Buy", Anchor = Anchor.Bottom, Y = 44, Size = new(520, 150), Radius = 46 };
    readonly Label textPricePurchase = new("", Style.Button with { Size = 60, Lower = Palette.TitleOnGreen }) { Y = 6, Wraps = false };
    readonly Label _thanks = new("OFFER/Bought", Style.Quiet with { Size = 38 }) { Anchor = Anchor.Bottom, Y = 90, Width = 700 };
    /// <summary>
    /// _openDays is the count at the last ActiveTab; the loop compares it with the present one.
    /// </summary>
    int _current, _openDays;

    NewbiePopup()
    {
        // With one offer or none _tabs stays null, which Build, ActiveTab and the layout have to
        // allow for.
        if (_offers.Length > 1) _tabs = new([.. _offers.Select(static offer => new TabStrip.Tab(offer.Name))]) { Anchor = Anchor.StretchTop, Margin = new(Edge, 0), Y = -546, Height = 92 };
    }

    public static SceneObject Build()
    {
        var popup = new NewbiePopup();
        var close = new CloseButton(popup.Close) { Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-16, 8) };
        // Without tabs the days move up by 108, and the card below is 110 shorter.
        var days = new Row("Days", 28) { Anchor = Anchor.Top, Y = popup._tabs is null ? -560 : -668, Size = new(Width - 2 * Edge, NewbieDailyItem.TileHeight) };
        foreach (var day in popup.dailyItems) days.Add(day);
        popup.buttonPurchase.Add(popup.textPricePurchase);
        popup.buttonPurchase.OnClick = () => popup.Run(popup.Buy);
        var card = new Panel("Card", Style.Sheet)
        {
            Size = new(Width, popup._tabs is null ? 1130 : 1240),
            Children = [Picture(), popup._title, close, popup._time, popup.textDescription, days, popup.buttonPurchase, popup._thanks],
        };
        if (popup._tabs is { } tabs)
        {
            tabs.Chosen += popup.ActiveTab;
            card.Add(tabs);
        }
        return new Popup(nameof(UINameType.Page_NewbiePopup), card) { CloseButton = close, ClosesOutside = true, ReturnsTo = static () => OfferButton.Find<NewbiePackageButton>(), Components = [popup] };
    }

    /// <param name="group">The offer's.</param>
    public void Show(int group) => ActiveTab(Math.Max(0, Array.FindIndex(_offers, offer => offer.GroupID == group)));

    /// <summary>First what can be claimed, then what was paid for, then what can be bought.</summary>
    public void ShowDefault()
    {
        // Ranks an offer 2 when a day can be claimed, 1 when it is only bought, 0 otherwise. The
        // sort is stable, so ranks 0, 2, 2 open the second tab.
        if (_offers.Length > 0) Show(_offers.OrderByDescending(static offer => WelcomeOf(offer) is { IsPurchased: true } welcome ? IsClaimable(welcome) ? 2 : 1 : 0).First().GroupID);
    }

    protected override void OnCreate() => ShowDefault();

    // The last offer may have ended just before the button went.
    protected override void OnStart()
    {
        if (_offers.Length == 0) Close();
    }

    protected override void OnEnable() => RunWhileActive(async () =>
    {
        // Days open while one looks at them.
        while (true)
        {
            await Frame.RealSeconds(1);
            // With no offers there is no _offers[_current] to read.
            if (_offers.Length == 0) continue;
            // ActiveTab builds all reward slots anew, so it runs only when a day has opened;
            // otherwise new texts are enough.
            if (OpenDaysOf(WelcomeOf(_offers[_current])) != _openDays) ActiveTab(_current);
            else UpdateTime();
        }
    });

    /// <summary>
    /// What was claimed or bought here changes the home's buttons; this renews them at once, the
    /// inactive ones too.
    /// </summary>
    protected override void OnDestroy() => OfferButton.RefreshAll();

    void ActiveTab(int tab)
    {
        // Show passes 0 for a group it can't find, and that is out of range when there are no
        // offers.
        if (tab >= _offers.Length) return;
        _current = tab;
        if (_tabs is not null) _tabs.Current = tab;
        var offer = _offers[tab];
        (_title.Text, textDescription.Text) = (offer.Name, offer.Description);
        var (welcome, pack) = (WelcomeOf(offer), NewbieManager.PackOf(offer.GroupID));
        _openDays = OpenDaysOf(welcome);
        // Zip stops at the shorter side, so a fourth day in the data would get no tile.
        foreach (var (item, data) in dailyItems.Zip(NewbieManager.DaysOf(offer.GroupID)))
        {
            // The data counts days from 1, NewbieData from 0: day 3 is index 2.
            var day = data.Day - 1;
            // Locked stands both for a welcome that isn't bought and for a day that isn't open
            // yet. Claimable is left for a day that is bought, open and not claimed.
            var state = !welcome.IsPurchased || !welcome.IsUnlockedDay(day) ? ResourcesState.Locked : welcome.IsClaimedDay(day) ? ResourcesState.Claimed : ResourcesState.Claimable;
            item.Initialize(data.RewardPack.Rewards, state, welcome.IsPurchased ? welcome.UntilDay(day) : 0, () => Claim(welcome, day, data.RewardPack));
        }
        (buttonPurchase.Active, _thanks.Active) = (!welcome.IsPurchased && pack is not null, welcome.IsPurchased);
        if (pack is not null) textPricePurchase.Text = Texts.Compose(() => $"<size=36>{Texts.Get("SHOP/Pretend")}</size> {IAPManager.GetPriceString(pack.IapProductId)}");
        // Goes over all offers, not just the one on show, since another may have a day to claim.
        for (var i = 0; i < _offers.Length; i++) _tabs?.SetBadge(i, IsClaimable(WelcomeOf(_offers[i])));
        UpdateTime();
    }

    void UpdateTime()
    {
        var welcome = WelcomeOf(_offers[_current]);
        // The end matters only before the purchase. A remaining time of 0 or less, or of
        // int.MaxValue, hides the note.
        _time.Active = !welcome.IsPurchased && welcome.RemainDuration() is > 0 and < int.MaxValue;
        if (welcome.IsPurchased)
            foreach (var (day, item) in dailyItems.Index()) item.ShowWait(welcome.UntilDay(day));
        if (_time.Active) _time.Text = Texts.Get("OFFER/Ends", TimeUtils.FormatSmartTimeText(welcome.RemainDuration()));
    }

    void Claim(NewbieData welcome, int day, RewardPack pack)
    {
        // Asked again at the tap, because the tile shows the state of the last ActiveTab.
        if (!welcome.IsPurchased || !welcome.IsUnlockedDay(day) || welcome.IsClaimedDay(day)) return;
        // Marked as claimed before the reward is given, so that a second call meanwhile stops at
        // the check above.
        welcome.Claim(day);
        RewardManager.Instance.Reward(pack.GetReward(), null, "newbie_pack", claim: true, showRewardPopup: true);
        ActiveTab(_current);
    }

    async Task Buy()
    {
        // The pack is settled before the wait, so another tab chosen meanwhile doesn't change what
        // is bought. ActiveTab then redraws the tab that is current by that time.
        if (_offers.Length == 0 || NewbieManager.PackOf(_offers[_current].GroupID) is not { } pack) return;
        buttonPurchase.Interactable = false;
        var isBought = await StorePurchase.Buy(pack);
        buttonPurchase.Interactable = true;
        if (!isBought) return;
        DefaultSoundConfig.PlaySound("UI_Purchase");
        ActiveTab(_current);
    }

    void Close() => UINagivator.Instance?.Close(this);

    /// <summary>
    /// Without a record the offer gets a temporary one from its id and duration, so callers needn't
    /// handle null. Nothing here stores it with the player.
    /// </summary>
    static NewbieData WelcomeOf(GeneralPackData offer) => Globals.PlayerInfo.NewbieFindByGroupId(offer.GroupID, out var welcome) ? welcome : new(offer.GroupID, offer.Duration, 0);
    static int OpenDaysOf(NewbieData welcome) => Enumerable.Range(0, 3).Count(welcome.IsUnlockedDay);
    static bool IsClaimable(NewbieData welcome) => welcome.IsPurchased && Enumerable.Range(0, 3).Any(day => welcome.IsUnlockedDay(day) && !welcome.IsClaimedDay(day));

    static UiObject Picture() => new Group("Picture")
    {
        Anchor = Anchor.StretchTop, Margin = new(18, 0), Y = -18, Height = 376, Clips = true, ClipRadius = 34,
        Children =
        [
            new UiObject("Sky", static (c, box) =>
            {
                using (var ground = Paints.Vertical(0, box.Height, Palette.Hex("6FC9F5"), Palette.Hex("BFEBFF"))) c.DrawRect(box, ground);
                c.Rays(box.MidX, box.MidY + 60, 620, SKColors.White.Fade(.5f));
            }) { Anchor = Anchor.Stretch },
            new Stage { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom, Children = [Actor.Build(Heroes.Picture("-cheer"), 270, -60, 24)] },
            new Image("wrapped-gift", 150) { Anchor = Anchor.Bottom, Position = new(210, 20), IsLifted = true },
            new Image("wrapped-gift", 100) { Anchor = Anchor.Bottom, Position = new(-260, 20), IsLifted = true },
        ],
    };
}
