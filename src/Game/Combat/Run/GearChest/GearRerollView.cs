/*
 * Runs the reroll button of the packing phase and turns a click into one of its events; it takes
 * no payment itself. Build makes the pair of buttons with this component inside. The chest then
 * passes the free rerolls and the price through UpdateInfo, and OnUpdate derives from them and the
 * player's gold what the button shows. A click passes the gold test, asks once more if gears would
 * be recycled, and ends in Reroll, which raises OnRerollEvent or opens the advert popup.
 */
namespace Game.Combat;

/// <summary>The button that brings other gears: free, for gold, or for an advert when gold is short.</summary>
public sealed class GearRerollView : Component
{
    const float GlowDelay = .4f, ArrivalOfFreeReroll = .6f;
    static readonly SKColor Short = new(255, 90, 82);

    readonly AskingButton _buttons;
    readonly Label _freeRerollCountText = new("", Style.Caption with { Size = 38 }) { Wraps = false };
    readonly Label _priceRerollText = new("", Style.Cost) { Wraps = false };
    readonly Row _priceRerollUI;
    readonly AdvertMark _adsIcon = new(78) { Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(34, -18), Rotation = 10 };
    readonly UiObject _glow = new("Glow", static (c, box) => c.Halo(box, Palette.GoldLight, 42)) { Anchor = Anchor.Stretch, Overhang = 90, Alpha = 0, BlocksHits = false };
    RecyleDropArea? _recycleArea;
    (int Free, int Price)? _shown;
    Work? _rest;
    bool _isRefused;

    GearRerollView()
    {
        _priceRerollUI = new("Price", 8) { new Image("coin", 52), _priceRerollText };
        // Silent by itself, since the click handlers choose the sound: refusal, question or
        // reroll.
        var plain = new Button(Tone.Gold) { Name = "Reroll", Radius = 42, Sound = null, Children = [BigButton.Words("BATTLE/Reroll", 56, 20, new Column { _freeRerollCountText, _priceRerollUI }), _adsIcon] };
        var sure = new Button(Tone.Coral) { Name = "RecycleAndReroll", Radius = 42, Children = [new Image("wastebasket", 84) { Anchor = Anchor.Left, X = 26, Y = 6 }, BigButton.Words("BATTLE/Reroll_Sure", "BATTLE/Recycles", 44, 108)] };
        plain.OnClick = ClickReroll;
        sure.OnClick = ClickSure;
        _buttons = new(nameof(GearRerollView), plain, sure) { Rect = new(40, 1698, 340, 176) };
        _buttons.Add(_glow);
        _glow.MoveToBack();
        // The component sits on the button it drives, so whoever gets the button from Build can
        // find the view on it.
        _buttons.Add(this);
    }

    /// <summary>For free or for gold: who hears it takes either.</summary>
    public event Action? OnRerollEvent;
    /// <summary>Paid already.</summary>
    public event Action? OnRerollByAdsEvent, OnRerollAdsTicketEvent;

    /// <summary>Adverts that this run has seen for it.</summary>
    public Func<int> AdsRerollUsedCount { get; init; } = static () => 0;

    public static UiObject Build(Func<int> adsRerollUsedCount) => new GearRerollView { AdsRerollUsedCount = adsRerollUsedCount }._buttons;

    public int FreeReroll { get; private set; }
    public int RerollPrice { get; private set; }
    /// <summary>
    /// While a reroll is free the chest passes a price of 0, so this also holds then.
    /// </summary>
    bool IsEnoughRerollPrice => Globals.PlayerInfo.CombatGold.Value >= RerollPrice;

    /// <summary>
    /// An advert is the last resort, for a player with no free reroll and too little gold. With a
    /// limit of 2 and an unlock at wave 3, it is offered from wave 3 on until 2 are used; event
    /// dungeons skip the wave test.
    /// </summary>
    public bool AdsRerollAvailable => FreeReroll <= 0 && !IsEnoughRerollPrice && Globals.GetCurrentCampaign() is { } campaign
        && AdsRerollUsedCount() < campaign.AdGearRerollLimit && (Globals.IsEventDungeonCampaign || Globals.Wave >= campaign.AdGearRerollUnlock);

    public void UpdateInfo(int freeReroll, int price) => (FreeReroll, RerollPrice) = (freeReroll, price);
    public void SetButtonVisible(bool visible) => _buttons.Active = visible;
    public void SetButtonInteractable() => _buttons.Interactable = true;
    public void SetButtonNoninteractable() => _buttons.Interactable = false;

    /// <param name="duration">Seconds of game time.</param>
    public void SetButtonNoninteractableWithDuration(float duration)
    {
        SetButtonNoninteractable();
        // A newer rest replaces the older one, whose end would otherwise free the button too
        // early.
        _rest?.Stop();
        _rest = RunWhileActive(async () =>
        {
            await Frame.Seconds(duration);
            SetButtonInteractable();
        });
    }

    protected override void OnStart()
    {
        _recycleArea = Object.Scene!.Root.GetInChildren<RecyleDropArea>(includeInactive: true);
        if (_recycleArea is not null) _recycleArea.OnRecycleFullCompleteEvent += OnRecycleFull;
    }

    protected override void OnDestroy()
    {
        if (_recycleArea is not null) _recycleArea.OnRecycleFullCompleteEvent -= OnRecycleFull;
    }

    protected override void OnEnable() => RunWhileActive(async () =>
    {
        await Frame.RealSeconds(GlowDelay);
        // Read after the wait, so that free rerolls passed meanwhile count.
        if (FreeReroll > 0) Glow();
    });

    protected override void OnDisable()
    {
        // The rest runs while the button is active, so hiding must free the button, or it could
        // come back blocked.
        SetButtonInteractable();
        _glow.Alpha = 0;
    }

    protected override void OnUpdate()
    {
        var (isFree, isForAdvert) = (FreeReroll > 0, AdsRerollAvailable);
        _isRefused = !isFree && !isForAdvert && !IsEnoughRerollPrice;
        _buttons.Plain.Tone = _isRefused ? Tone.Slate : Tone.Gold;
        _priceRerollText.Color = _isRefused ? Short : SKColors.White;
        _adsIcon.Active = isForAdvert;
        if (isForAdvert) TrackingServices.SendAdsRewardOffer(AdsService.PLACEMENT_RW_GAMEPLAY_GEAR_REROLL);
        // Colours and the advert mark hang on gold as well and are set each frame; the texts
        // change with this pair alone. It starts as null, so the first pass fills them.
        if (_shown == (FreeReroll, RerollPrice)) return;
        _shown = (FreeReroll, RerollPrice);
        (_freeRerollCountText.Active, _priceRerollUI.Active) = (isFree, !isFree);
        _freeRerollCountText.Text = "BATTLE/Reroll_Free";
        _freeRerollCountText.Values = [FreeReroll];
        _priceRerollText.Text = $"{RerollPrice}";
    }

    void ClickReroll()
    {
        // Refuses before asking, so nobody confirms a reroll that can't be paid.
        if (!PassesGoldTest()) return;
        if (EnterBattleView.WouldRecycle(_recycleArea))
        {
            DefaultSoundConfig.PlaySound(Style.ClickSound);
            _buttons.Ask();
        }
        else Reroll();
    }

    void ClickSure()
    {
        // Tested again, as gold may have changed since the question.
        if (!PassesGoldTest()) return;
        _buttons.Revert();
        Reroll();
    }

    bool PassesGoldTest()
    {
        if (AdsRerollAvailable || IsEnoughRerollPrice) return true;
        ToastNotification.Show(GameMessageType.Toast, Texts.Get("BATTLE/Button_Reroll_NotEnoughGold"), 1);
        DefaultSoundConfig.PlaySound("UI_ButtonClick_Negative");
        _buttons.Plain.DoFailureAnimation();
        return false;
    }

    void Reroll()
    {
        DefaultSoundConfig.PlaySound("Sound_Gear_Reroll");
        if (!AdsRerollAvailable) OnRerollEvent?.Invoke();
        else AdsOptionPopupHolder.Show(_buttons, () => OnRerollByAdsEvent?.Invoke(), () => OnRerollAdsTicketEvent?.Invoke(), null, AdsService.PLACEMENT_RW_GAMEPLAY_GEAR_REROLL, "");
    }

    // The new reroll flies here from the bin.
    void OnRecycleFull() => Run(async () =>
    {
        await Frame.Seconds(ArrivalOfFreeReroll);
        Glow();
        if (IsActive) _ = Tween.PunchScale(_buttons.Plain, .12f, .25f);
    });

    void Glow()
    {
        if (!IsActive) return;
        // Ends a glow still running, or two would pull at the same alpha.
        Tween.Kill(_glow);
        new Sequence().Append(Tween.Fade(_glow, 1, .18f)).Append(Tween.Fade(_glow, 0, .5f)).Link(_glow);
    }
}
