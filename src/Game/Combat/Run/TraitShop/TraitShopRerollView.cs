/*
 * Lays the reroll and take-all buttons in a row and turns taps into OnReroll, OnTakeAll and
 * OnTakeAllByAds, while the dealing and taking is left to the listeners. The owner sets prices and
 * visibility. The priced take-all exists twice, affordable and too dear, and
 * ShowTakeAllByAffordability picks the one to show. A tap must pass IsInteractable, then is free,
 * paid for or sent through ForAdvert, and only then raises its event. A short cooldown and
 * _inAdvert keep further taps out meanwhile.
 */
namespace Game.Combat;

/// <summary>The buttons below the offer: other traits, or all of them.</summary>
public sealed class TraitShopRerollView : Component
{
    const float ButtonInteractableCooldown = .2f, Height = 150, Letters = 56;

    readonly Button _rerollButton = Large("RerollTraits", Tone.Gold), _takeAllByAdsButton = Large("TakeAllByAdvert", Tone.Green);
    readonly Button _takeAllButton = Large("TakeAll", Tone.Green), _takeAllNotEnoughtButton = Large("TakeAllTooDear", Tone.Slate);
    readonly Button _buttonTakeAllPlainText = Large("TakeAllPlain", Tone.Green);
    readonly Label _rerollFreeUi = Quiet("BATTLEBUFF/Reroll_Free"), _rerollAdsCountText = Quiet(""), _takeAllAdsCountText = Quiet("");
    readonly PriceTag _takeAllPriceView = new(), _takeAllNotEnoughPriceView = new();
    readonly AdvertMark _rerollAdsUi = new(84) { Anchor = Anchor.Left, X = 38 };
    readonly Image _die = new("game-die", 92) { Anchor = Anchor.Left, X = 38 };
    readonly UiObject _gemBar;
    double _interactableTime;
    /// <summary>
    /// _showsTakeAll holds whether a priced take-all is wanted at all; which of its two buttons is
    /// active follows from the cost. _forceHideButtons overrules SetButtonVisibility.
    /// </summary>
    bool _inAdvert, _forceHideButtons, _showsTakeAll;

    TraitShopRerollView(UiObject gemBar)
    {
        _gemBar = gemBar;
        _rerollButton.Add(_die);
        _rerollButton.Add(_rerollAdsUi);
        _rerollButton.Add(BigButton.Words("BATTLEBUFF/Reroll", Letters, 134, new Column { _rerollFreeUi, _rerollAdsCountText }));
        _takeAllButton.Add(BigButton.Words("BATTLEBUFF/TakeAll", Letters, 20, _takeAllPriceView));
        _takeAllNotEnoughtButton.Add(BigButton.Words("BATTLEBUFF/TakeAll", Letters, 20, _takeAllNotEnoughPriceView));
        _takeAllByAdsButton.Add(new AdvertMark(84) { Anchor = Anchor.Left, X = 38 });
        _takeAllByAdsButton.Add(BigButton.Words("BATTLEBUFF/TakeAll", Letters, 134, _takeAllAdsCountText));
        _buttonTakeAllPlainText.Add(BigButton.Words("BATTLEBUFF/TakeAll", "", Letters));
        _rerollButton.OnClick = ClickReroll;
        // These share one handler, which checks the cost afresh at the tap, whichever of them was
        // shown.
        _takeAllButton.OnClick = _takeAllNotEnoughtButton.OnClick = _buttonTakeAllPlainText.OnClick = ClickTakeAll;
        _takeAllByAdsButton.OnClick = ClickTakeAllByAds;
        Buttons = [_rerollButton, _takeAllButton, _takeAllNotEnoughtButton, _takeAllByAdsButton, _buttonTakeAllPlainText];
        foreach (var button in Buttons) button.Active = false;
    }

    public event Action? OnReroll, OnTakeAll, OnTakeAllByAds;

    /// <summary>Whether all cards lie open; until then nothing can be pressed.</summary>
    public Func<bool> IsFinishAnimation { get; set; } = static () => true;
    public ResourceRequireData? TakeAllCost { get; private set; }

    Button[] Buttons { get; }
    bool IsInteractable => !_inAdvert && Time.UnscaledNow >= _interactableTime && IsFinishAnimation();
    /// <summary>
    /// Without a cost, taking all counts as affordable.
    /// </summary>
    bool IsAffordable => TakeAllCost?.IsEnough ?? true;

    /// <param name="gemBar">Shown while gems can be spent.</param>
    public static UiObject Build(UiObject gemBar)
    {
        var view = new TraitShopRerollView(gemBar);
        var row = new Row(nameof(TraitShopRerollView), 40) { Rect = new(0, 1214, Screen.Width, Height), Components = [view] };
        foreach (var button in view.Buttons) row.Add(button);
        return row;
    }

    public void HideButtons() => SetButtonVisibility(false, false, false);

    public void SetButtonVisibility(bool reroll, bool takeAll, bool takeAllAds)
    {
        var shown = !_forceHideButtons;
        _showsTakeAll = takeAll && shown;
        _rerollButton.Active = reroll && shown;
        _takeAllByAdsButton.Active = takeAllAds && shown;
        // Each call drops the plain button, so a lesson has to ask for it again afterwards.
        _buttonTakeAllPlainText.Active = false;
        _gemBar.Active = _showsTakeAll;
        ShowTakeAllByAffordability();
        SendOffers();
    }

    /// <param name="adsCount">Adverts that are left for this run.</param>
    public void SetRerollPrice(bool free, int adsCount, int totalAds)
    {
        // The active label is also the state: ClickReroll reads it to choose between free and
        // advert, and SendOffers reads the advert mark. Set the price before SetButtonVisibility,
        // so that the offer sent there fits it.
        _rerollFreeUi.Active = _die.Active = free;
        _rerollAdsUi.Active = _rerollAdsCountText.Active = !free;
        _rerollAdsCountText.Text = $"{adsCount}/{totalAds}";
    }

    public void SetTakeAllPrice(ResourceRequireData cost)
    {
        TakeAllCost = cost;
        _takeAllPriceView.Show(cost);
        _takeAllNotEnoughPriceView.Show(cost);
        ShowTakeAllByAffordability();
    }

    public void SetTakeAllAds(int adsCount)
    {
        _takeAllAdsCountText.Text = "BATTLEBUFF/UsesLeft";
        _takeAllAdsCountText.Values = [adsCount];
    }

    // ---- for lessons ----

    public void ActiveButtons(bool value)
    {
        // False also holds for later calls of SetButtonVisibility, which then show nothing. True
        // brings back the two buttons below, while the priced take-all waits for the next such
        // call.
        _forceHideButtons = !value;
        _takeAllByAdsButton.Active = _rerollButton.Active = value;
        SendOffers();
    }

    /// <summary>A button without a price, for the first time.</summary>
    public void ActiveTakeAllPlainTextButton(bool value)
    {
        // Swaps the priced pair and the gem bar for the plain button, or back.
        _buttonTakeAllPlainText.Active = value;
        _showsTakeAll = _gemBar.Active = !value;
        ShowTakeAllByAffordability();
    }

    public Button GetFakeTakeAllButton() => _buttonTakeAllPlainText;

    protected override void OnUpdate()
    {
        // IsFinishAnimation is left out here, so the buttons stay interactable while cards are
        // dealt, and it is IsInteractable that turns the tap down.
        var on = !_inAdvert && Time.UnscaledNow >= _interactableTime;
        foreach (var button in Buttons) button.Interactable = on;
    }

    /// <summary>
    /// The override is global and would outlive this view.
    /// </summary>
    protected override void OnDestroy() => Globals.OverrideTakeAllBuffCost = null;

    void ShowTakeAllByAffordability()
    {
        _takeAllButton.Active = _showsTakeAll && IsAffordable;
        _takeAllNotEnoughtButton.Active = _showsTakeAll && !IsAffordable;
    }

    void ClickReroll()
    {
        if (!IsInteractable) return;
        if (_rerollFreeUi.Active) Reroll();
        else ForAdvert(AdsService.PLACEMENT_RW_GAMEPLAY_BUFF_REROLL, Reroll);
    }

    void Reroll()
    {
        // Needed again after an advert, as the cooldown from the tap may have run out. It comes
        // before the event, so that a second tap is refused at once.
        CoolDown();
        OnReroll?.Invoke();
    }

    void ClickTakeAll()
    {
        if (!IsInteractable) return;
        if (!IsAffordable)
        {
            _takeAllNotEnoughtButton.DoFailureAnimation();
            return;
        }
        // Paid before the event, so listeners run with the price already spent. When TakeAllCost
        // is null, nothing is paid.
        TakeAllCost?.Cost(Globals.IsEventDungeonCampaign ? "dungeon_takeall_buff" : "campaign_takeall_buff");
        CoolDown();
        OnTakeAll?.Invoke();
    }

    void ClickTakeAllByAds()
    {
        if (!IsInteractable) return;
        ForAdvert(AdsService.PLACEMENT_RW_GAMEPLAY_BUFF_TAKEALL, () =>
        {
            CoolDown();
            OnTakeAllByAds?.Invoke();
        });
    }

    /// <summary>
    /// The first callback grants the reward, the second lifts _inAdvert. Until then the buttons
    /// stay shut however long the advert takes, which the cooldown of .2 alone couldn't ensure.
    /// </summary>
    void ForAdvert(string placement, Action grant)
    {
        CoolDown();
        _inAdvert = true;
        AdvertOrTicket.Earn(placement, () =>
        {
            // The run may have been left meanwhile.
            if (this.Exists()) grant();
        }, () => _inAdvert = false);
    }

    /// <summary>
    /// Unscaled, so it also runs out while game time stands still. A tap at 10.0 opens the buttons
    /// again at 10.2.
    /// </summary>
    void CoolDown() => _interactableTime = Time.UnscaledNow + ButtonInteractableCooldown;

    void SendOffers()
    {
        // A reroll counts as an advert offer only while it isn't free, and hidden buttons send
        // nothing.
        if (_rerollButton.Active && _rerollAdsUi.Active) TrackingServices.SendAdsRewardOffer(AdsService.PLACEMENT_RW_GAMEPLAY_BUFF_REROLL);
        if (_takeAllByAdsButton.Active) TrackingServices.SendAdsRewardOffer(AdsService.PLACEMENT_RW_GAMEPLAY_BUFF_TAKEALL);
    }

    static Button Large(string name, Tone tone) => new(tone) { Name = name, Size = new(460, Height), Radius = 42 };
    static Label Quiet(string text) => new(text, Style.Caption with { Size = 38, Leading = 1 }) { Wraps = false };
}
