/*
 * Shows one chest with its picture, texts, promises and a row of buttons for the ways to pay. The
 * constructor builds what stays; the buttons come from UpdateState, which Clock calls from its
 * first update on. A button draws through GachaChestService, whose event hands the finds to
 * OnGachaPerformed while the draw is still running. That grants them, opens the popup and empties
 * _state, so that the next update builds buttons and promises anew.
 */
namespace Game.Shop;

/// <summary>A chest in the shop: what it promises, and the cheapest way to open it now.</summary>
public sealed class GachaChest : Panel
{
    public const float Tall = 440;

    /// <summary>
    /// Names the place of the advert only. Costs and rewards are booked under
    /// GachaData.GetPlacement.
    /// </summary>
    const string Placement = "shop_gacha_chest";

    readonly GachaData _gachaData;
    readonly GachaChestService _gachaChestService;
    readonly Row _buttons = new("Buttons", 20) { Anchor = Anchor.StretchBottom, Margin = new(30, 0, 30, 0), Y = 34, Height = 112 };
    readonly Label _pityTexts = new("", Style.Small with { Size = 30, Align = SKTextAlign.Left }) { Rect = new(330, 164, 640, 120), Vertical = VerticalAlign.Top };
    /// <summary>
    /// What the buttons were last built from. Empty asks for a new build; a state made by
    /// UpdateState contains blanks at least, so the two can't be confused.
    /// </summary>
    string _state = "";
    /// <summary>
    /// Null while the free button shows and for a chest without free draws; the countdown is
    /// skipped then.
    /// </summary>
    Label? _nextFreePurchaseTimeText;

    public GachaChest(GachaData chest) : base($"Chest{chest.ChestId}", static (c, box) => c.Panel(box, 36))
    {
        (_gachaData, _gachaChestService, Size) = (chest, new(chest), new(1008, Tall));
        _gachaChestService.OnGachaPerformedEvent += OnGachaPerformed;
        var picture = Templates.Has(chest.Banner) ? (UiObject)Templates.Instantiate(chest.Banner) : new("Box", JumbleBox.Small(chest.ChestId));
        picture.Rect = new(26, 22, 280, 230);
        Add(picture);
        Add(new Label(chest.ChestName, Style.Heading with { Size = 46, Align = SKTextAlign.Left }) { Rect = new(330, 26, 560, 60), Wraps = false });
        Add(new Label(chest.ChestDescription, Style.Quiet with { Size = 32, Align = SKTextAlign.Left }) { Rect = new(330, 84, 570, 82), Vertical = VerticalAlign.Top });
        Add(_pityTexts);
        Add(new Button("i", Tone.Sky, Style.Caption with { Size = 38 }) { Name = "Chances", Anchor = Anchor.TopRight, Position = new(-26, -24), Size = new(64), Radius = 32, OnClick = () => GachaPoolUI.Show(chest) });
        Add(_buttons);
        Add(new Clock(this));
    }

    public GachaData GetGachaData() => _gachaData;

    public void UpdateState()
    {
        var (isFree, adverts, keys) = (_gachaChestService.HasFreeDrawAvailable(), _gachaChestService.GetRemainingAdsDraws(), _gachaChestService.GetOwnedKeys());
        // Whatever changes the look of the buttons has to be in here, or they stay as they are
        // until something else changes. The language belongs to it because texts are translated
        // when they are set.
        var state = $"{Texts.Language} {isFree} {adverts} {keys} {_gachaData.Costs[1].IsEnough} {_gachaData.Costs[2].IsEnough}";
        if (state == _state)
        {
            // Time runs on though the state is the same, so the label alone is written.
            UpdateNextFreePurchaseTimeText();
            return;
        }
        _state = state;
        _pityTexts.Text = string.Join("\n", _gachaData.Pities.Select((pity, i) => Texts.Get(pity.Description, _gachaChestService.GetRemainPityAttempt(i))));
        foreach (var old in _buttons.Children.ToArray()) old.Destroy();
        _nextFreePurchaseTimeText = null;
        if (isFree)
        {
            // An even ChestId gets a delay of 2, an odd one 4. With a repeat time of 4 for both,
            // their shakes lie half a round apart.
            _buttons.Add(new Button("SHOP/FreeDraw", Tone.Green) { Name = "FreeDraw", Size = new(520, 112), Radius = 36, OnClick = () => OneTrade.Try(() => _gachaChestService.DrawFree()), Components = [new ButtonCTA { _delay = 2 + _gachaData.ChestId % 2 * 2, _repeateTime = 4, _shakeStrength = 3, _vibrationDuration = .6f }] });
            return;
        }
        if (_gachaData.FreePurchaseCooldown > 0) _buttons.Add(_nextFreePurchaseTimeText = new("", Style.Quiet with { Size = 32 }) { Size = new(220, 112) });
        UpdateNextFreePurchaseTimeText();
        // Reached only when the buttons are built anew, so the offer isn't reported at every tick
        // of Clock.
        if (adverts > 0) TrackingServices.SendAdsRewardOffer(Placement);
        if (_gachaData.AdsPurchasePerDay > 0) _buttons.Add(Price("Advert", "clapper-board", $"{adverts}/{_gachaData.AdsPurchasePerDay}", adverts > 0, WatchAdvert));
        // With 25 keys it reads 25/10 and pays for ten draws, with 3 it reads 3/3 and pays for
        // three. The price of a single draw shows only when there is no key.
        if (keys > 0) _buttons.Add(Price("Keys", IconOf(_gachaData.Costs[0]), $"{keys}/{Math.Min(keys, GachaChestService.MaxKeyCost)}", true, () => _gachaChestService.DrawForKeys()));
        else _buttons.Add(Price("One", IconOf(_gachaData.Costs[1]), LargeNumberFormatterFloat.Format(_gachaData.Costs[1].Value), _gachaData.Costs[1].IsEnough, () => Pay(isTen: false)));
        // From ten keys on, the key button gives ten draws already.
        if (_gachaData.Type == ChestType.ShopBanner && keys < GachaChestService.MaxKeyCost) _buttons.Add(Price("Ten", IconOf(_gachaData.Costs[2]), Texts.Get("SHOP/Ten", LargeNumberFormatterFloat.Format(_gachaData.Costs[2].Value)), _gachaData.Costs[2].IsEnough, () => Pay(isTen: true), width: 400));
    }

    void UpdateNextFreePurchaseTimeText()
    {
        if (_nextFreePurchaseTimeText is { } text) text.Text = Texts.Get("SHOP/FreeIn", TimeUtils.FormatSmartTimeText((long)_gachaChestService.GetNextFreeDrawTime().TotalSeconds));
    }

    void WatchAdvert()
    {
        // Asked again at the tap, since the buttons may lag behind by a tick. DrawForAdvert checks
        // once more after the advert.
        if (_gachaChestService.GetRemainingAdsDraws() <= 0) ToastNotification.Show(GameMessageType.Toast, Texts.Get("SHOP/NoAds", Helper.FormatTimeHM(Globals.PlayerInfo.GetGachaAdsDrawRemainTime(_gachaData.ChestId))), 2);
        else AdvertOrTicket.Earn(Placement, () => _gachaChestService.DrawForAdvert());
    }

    void Pay(bool isTen)
    {
        // False means that nothing was paid or drawn.
        if (_gachaChestService.DrawForGems(isTen)) return;
        DefaultSoundConfig.PlaySound("UI_ButtonClick_Negative");
        ToastNotification.Show(GameMessageType.Toast, "TALENTVIEW/Toast_NotEnoughResources", 1);
    }

    void OnGachaPerformed(RewardPack pack)
    {
        OneTrade.Done();
        // Granted in the frame in which it was paid.
        RewardManager.Instance.Reward(pack.Rewards, null, _gachaData.GetPlacement(), claim: true, showRewardPopup: false);
        RewardGachaPopup.Show(pack, _gachaData.ChestId);
        // Gacha has steps left when this runs, so the build waits for Clock, which skips its half
        // second when the state is empty.
        _state = "";
    }

    static string IconOf(ResourceRequireData cost) => Database.GetResource<ResourceEntityHasVisual>(cost.Id)?.IconName ?? "";

    /// <summary>
    /// canPay picks the colour alone. The button can be tapped either way, and Pay or WatchAdvert
    /// then says why there is no draw.
    /// </summary>
    static Button Price(string name, string icon, string text, bool canPay, Action onClick, float width = 330) => new(canPay ? Tone.Gold : Tone.Slate)
    {
        Name = name, Size = new(width, 112), Radius = 36, OnClick = () => OneTrade.Try(onClick),
        Children = [new Row(8) { Y = 5, Children = [new Image(icon, 62), new Label(text, Style.Cost with { Size = 44 })] }],
    };

    sealed class Clock(GachaChest chest) : Component
    {
        double _next;

        protected override void OnUpdate()
        {
            if (chest._state != "" && Time.UnscaledNow < _next) return;
            _next = Time.UnscaledNow + .5;
            chest.UpdateState();
        }
    }
}
