/*
 * Turns the state of a BenchDropArea into what the player sees: tone, count, hint, messages and
 * the refill offer. The charges live in the drop area, and this view changes them only through
 * SetCharges, whose event comes back here and redraws. OnStart waits for the player's data, loads
 * the save, applies the subscription and only then listens. OfferMore is the common end of nearly
 * every path and decides whether the offer and the seat itself are there.
 */
namespace Game.Combat;

/// <summary>How the bench shows itself: its seat, its uses, and the offer of more.</summary>
public class BenchSlot : Component
{
    /// <summary>
    /// A static constructor runs once, so there is one handler however many benches are made.
    /// </summary>
    static BenchSlot() => Engine.Changed += static () => Globals.BenchSlot = null;

    readonly SeatArt _seat = new(Tone.Sky, Palette.Hex("2F6FAE"));
    readonly UsesArt _uses = new();
    bool _showChargeInfoText;

    public required BenchDropArea BenchDropArea { get; init; }
    public RefillButton? WatchAdsButton { get; set; }
    /// <summary>There while the seat is.</summary>
    public UiObject? UsesHint { get; set; }
    public FeedbackPlayer CostChargeFeedback { get; } = new() { TweenStep.PunchScale(.4f, .25f) };
    /// <summary>Seconds from the opening of the chest to the message about what is left.</summary>
    public float ShowMessageDelay { get; init; } = 1;
    public bool ShowMessageWhenUsed { get; init; } = true;
    public SKColor MessageColor { get; init; } = SKColors.White;
    public Vector2 MessageOffet { get; init; } = new(.1f, 1);

    /// <summary>Don't take over what a saved run left.</summary>
    public bool DoNotLoadSave { get; set; }

    public int Charges => BenchDropArea.Charges;

    /// <summary>
    /// Each reading makes new objects around the same renderers and feedback, so it should be read
    /// once per bench.
    /// </summary>
    internal IEnumerable<SceneObject> Parts =>
    [
        new("Seat") { Components = [_seat.Renderer] },
        new("Uses") { Position = BoardLayout.UsesPlace, Components = [_uses.Renderer, CostChargeFeedback] },
        new("Caption") { Y = -1.4f, Components = [new WorldText(Texts.Get("BATTLE/Bench"), Style.Caption with { Size = 34 }) { Order = BoardLayout.SeatOrder + 3 }] },
    ];

    public void SetCharges(int value) => BenchDropArea.SetCharges(value);
    public void RestoreCharges(int value) => SetCharges(Charges + value);
    /// <summary>What an advert gives.</summary>
    public static int GetRestoreChargeValue() => Globals.LevelCount > 0 ? Globals.Level.BenchChargeByAds : 0;
    /// <summary>
    /// Fractions of the stat are dropped before the free charges are added: 1.8 and 2 free ones
    /// give 3. Without a player the stat counts as 0.
    /// </summary>
    public static int GetChargeResetPerWave() => (int)MathF.Floor(Globals.GetPlayerUnit(1)?.StatHolder.GetValue(StatName.BenchUseCount) ?? 0) + Globals.Level.BenchFreeChargePerWave;
    public static bool IsPremium() => Globals.PlayerInfo.IsBenchPremium();

    /// <summary>
    /// UnlimitedUse must be set before OfferMore, which reads it.
    /// </summary>
    public void CheckPremium()
    {
        var isPremium = IsPremium();
        _seat.Tone = isPremium ? Tone.Gold : Tone.Sky;
        BenchDropArea.UnlimitedUse = isPremium;
        OfferMore();
        UpdateText(Charges);
    }

    public void UpdateText(int charges) => _uses.Show(IsPremium() ? null : charges, !IsPremium() && charges <= 0);

    public void ShowRemainChargeMessage()
    {
        if (!ShowMessageWhenUsed || IsPremium()) return;
        FloatingTextSpawner.Instance?.CreateUiText(Object, Texts.Get("BATTLE/Title_Bench_UsesLeft", Charges), new(Object.WorldPosition + MessageOffet, 0), MessageColor);
    }

    public void ShowOfferPopup()
    {
        // The refill button leads here too, without the drop area's own check for an empty seat.
        if (BenchDropArea.IsEmpty) ChargeRefillPopup.Show(UINameType.Modal_BenchChargeRefillPopup, GetRestoreChargeValue(), RestoreCharges);
    }

    /// <summary>An unlimited bench counts below 0. That must not outlive the subscription.</summary>
    public void LoadSave()
    {
        if (!DoNotLoadSave && CombatSaveManager.HasSave && CombatSaveManager.Load() is { } save) SetCharges(Math.Max(0, save.BenchCharges));
    }

    protected override void OnCreate() => Globals.BenchSlot = this;

    /// <summary>
    /// The hint hangs on the canvas, so it has to follow by hand when OfferMore switches the seat
    /// off or on.
    /// </summary>
    protected override void OnEnable() => ShowHint(true);
    protected override void OnDisable() => ShowHint(false);

    void ShowHint(bool show)
    {
        if (UsesHint is { } hint) hint.Active = show;
    }

    protected override void OnStart() => Run(async () =>
    {
        while (Globals.PlayerInfo is null) await Frame.Next();
        // Before the handlers are added, so a loaded count sets off no punch. CheckPremium then
        // draws it.
        LoadSave();
        CheckPremium();
        // UseCharge raises this event before the one for the changed count, so the flag is set by
        // the time the count is redrawn.
        BenchDropArea.OnChargeUsedEvent += () =>
        {
            Globals.TrackHandUsage();
            _showChargeInfoText = true;
        };
        BenchDropArea.OnChargesChangedEvent += charges =>
        {
            OfferMore();
            CostChargeFeedback.Play();
            UpdateText(charges);
        };
        BenchDropArea.OnGearPlacedEvent += _ => OfferMore();
        BenchDropArea.OnGearLeaveEvent += _ => OfferMore();
        BenchDropArea.OnNoChargesClickedEvent += ShowOfferPopup;
        PlayerActionEvent.PlayerActionObserver.Where(static action => action.EventType == PlayerActionEventType.EnterShop).Subscribe(_ => TellLater()).RegisterTo(DestroyToken);
        PlayerActionEvent.PlayerActionObserver.Where(static action => action.EventType == PlayerActionEventType.StartBattle).Subscribe(_ => FloatingTextSpawner.Instance?.HideUiTexts(Object)).RegisterTo(DestroyToken);
        if (WatchAdsButton is { } button) button.OnClick = ShowOfferPopup;
    });

    protected override void OnDestroy()
    {
        // Another bench may have registered since; its entry must stay.
        if (Globals.BenchSlot == this) Globals.BenchSlot = null;
    }

    void TellLater()
    {
        if (!_showChargeInfoText) return;
        Run(async () =>
        {
            await Frame.Seconds(ShowMessageDelay);
            // The battle may have begun during the delay, and then the message would come too
            // late. Without a host it is shown.
            if (IRunHost.Current is { IsPacking: false }) return;
            ShowRemainChargeMessage();
            OfferMore();
        });
    }

    void OfferMore()
    {
        // All three must hold. With 0 charges and a gear on the seat nothing is offered; once that
        // gear leaves, OnGearLeaveEvent leads here again and the offer appears.
        var isSpent = Charges <= 0 && !BenchDropArea.UnlimitedUse && BenchDropArea.IsEmpty;
        // The offer stands on the seat, where it must not cover a gear.
        WatchAdsButton?.Show(isSpent, GetRestoreChargeValue());
        // The first chapter has no use for a bench yet.
        Object.Active = !isSpent || GetRestoreChargeValue() > 0;
    }
}
