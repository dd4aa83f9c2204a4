/*
 * Offers two ways to earn one reward, an advert or a ticket, in a bubble beside the button that
 * asked. Show pushes the screen and, once it exists, hands it the callbacks, placements and
 * position. Either choice ends in Grant, which raises the event of that choice, then the reward
 * event, saves and closes. The closed event comes from OnDestroy, so it also covers a popup
 * dismissed without a choice. While enabled, the popup follows the player's resources to keep its
 * ticket count current.
 */
namespace Game.Shop;

/// <summary>Beside a button whose reward is paid with an advert: the player may spend a ticket instead.</summary>
public sealed class AdsOptionPopupHolder : AutoPositionPopup
{
    const float Distance = 40;

    readonly Button _watchAdsButton = Choice("clapper-board", "ADVERT/Watch", Tone.Gold);
    readonly Button _spendTicketButton = Choice("admission-tickets", "ADVERT/Ticket", Tone.Green);
    readonly Label _ticketsLeft = new("", Style.Caption with { Size = 46 }) { Name = "Left", Anchor = Anchor.Top, Position = new(74, -96), Wraps = false };
    readonly Label _what = new("", Style.Heading with { Size = 40 }) { Active = false, Wraps = false };
    /// <summary>
    /// Set by Grant and never cleared, so one popup pays out once at most.
    /// </summary>
    bool _isDone;

    AdsOptionPopupHolder()
    {
        _spendTicketButton.Add(_ticketsLeft);
        Arrow = Bubble.Tail();
        PopupPanel = new Column("Panel", 20)
        {
            Look = Style.Card, TakesHits = true, Padding = new(32, 30, 32, 40), Pivot = Anchor.Bottom, Anchor = Anchor.Center,
            Children = [_what, new Row("Choices", 26) { _watchAdsButton, _spendTicketButton }, Arrow],
        };
        _watchAdsButton.OnClick = WatchAds;
        _spendTicketButton.OnClick = SpendTicket;
    }

    public event Action? OnSpendTicketEvent, OnWatchAdsEvent, OnRewardedEvent, OnClosedEvent;

    public string AdsPlacement { get; set; } = AdsService.PLACEMENT_RW_DEFAULT;
    public string ResourcePlacement { get; set; } = "none";

    /// <param name="pivot">The button that asked.</param>
    /// <param name="onSpendTicketCallback">Before the reward, and only for a ticket.</param>
    /// <param name="onClosedCallback">On every way out.</param>
    public static void Show(SceneObject? pivot, Action? onRewardCallback, Action? onSpendTicketCallback, Action? onClosedCallback, string adsPlacement, string resourcePlacement) =>
        UINagivator.Instance?.Push<AdsOptionPopupHolder>(UINameType.Modal_AdsOptions, 0, popup =>
        {
            if (onRewardCallback is null) return;
            popup.OnRewardedEvent += onRewardCallback;
            if (adsPlacement != "") popup.AdsPlacement = adsPlacement;
            // The heading key is made from the placement, and the heading stays hidden when no
            // text exists for that key.
            popup._what.Text = $"ADVERT/For_{adsPlacement}";
            popup._what.Active = Texts.Has(popup._what.Text);
            if (resourcePlacement != "") popup.ResourcePlacement = resourcePlacement;
            popup.OnSpendTicketEvent += onSpendTicketCallback;
            popup.OnClosedEvent += onClosedCallback;
            if (pivot is not null) popup.UpdatePosition(pivot);
        });

    public override void UpdatePosition(SceneObject anchor)
    {
        // Leaves 40 beyond half the height of the button: one 104 high gives 52 + 40 = 92. An
        // anchor that isn't a UiObject counts as having no height. Set before the base call, so
        // that the placing can use it.
        Offset = new(0, Distance + ((anchor as UiObject)?.CanvasBounds.Height / 2 ?? 0));
        base.UpdatePosition(anchor);
    }

    internal static SceneObject Build()
    {
        var popup = new AdsOptionPopupHolder();
        // An unseen button stretched over the veil, so a tap beside the panel closes the popup; it
        // also serves as the popup's close button.
        var beside = new Button { Name = "Close", Anchor = Anchor.Stretch, Sound = "UI_Popup_Close", OnClick = popup.Close };
        var screen = new Popup(nameof(UINameType.Modal_AdsOptions), popup.PopupPanel!) { CloseButton = beside, Components = [popup] };
        screen.Veil.Add(beside);
        return screen;
    }

    protected override void UpdateArrow(Vector2 anchorLocalPos, Vector2 popupPos, Vector2 popupSize, bool showBelow)
    {
        base.UpdateArrow(anchorLocalPos, popupPos, popupSize, showBelow);
        // A popup below its button needs the tail on its upper edge to point back at it, one above
        // needs it on the lower edge.
        Arrow!.Look = showBelow ? Bubble.UpperTail : Bubble.LowerTail;
    }

    protected override void OnEnable()
    {
        // Paired with OnDisable, or the player's data would keep calling a popup that is gone. The
        // count is also drawn at once, to catch changes made while the popup was disabled.
        Globals.PlayerInfo.OnResourceChangedEvent += OnResourceChanged;
        ShowTickets();
    }

    protected override void OnDisable() => Globals.PlayerInfo.OnResourceChangedEvent -= OnResourceChanged;

    protected override void OnDestroy() => OnClosedEvent?.Invoke();

    void OnResourceChanged(OwnedResourceEntity resource, int change) => ShowTickets();

    void ShowTickets()
    {
        var left = Globals.PlayerInfo.GetOwnedResourceValue(ResourceId.AdsTicket);
        _ticketsLeft.Text = LargeNumberFormatterFloat.Format(left);
        _ticketsLeft.Color = left > 0 ? SKColors.White : Palette.CoralLight;
    }

    void WatchAds()
    {
        // One advert at a time.
        PopupPanel!.Interactable = false;
        // A failed advert unlocks the panel for another try; after a successful one it stays
        // locked, because Grant closes the popup.
        AdsService.ShowRewardAds(() => Grant(OnWatchAdsEvent), _ => PopupPanel.Interactable = true, AdsPlacement);
    }

    void SpendTicket()
    {
        // Checked before a ticket is taken, since Grant's own check would come too late to keep a
        // second one from being spent.
        if (_isDone) return;
        // Without a ticket the shop for tickets opens and this popup stays; tickets bought there
        // appear through the resource event.
        if (Globals.PlayerInfo.TryUsingAdsTicket()) Grant(OnSpendTicketEvent);
        else ModalPurchaseAdsTicket.Show();
    }

    void Grant(Action? first)
    {
        if (_isDone) return;
        // Raised before the callbacks run, so a callback that leads back here can't pay twice.
        _isDone = true;
        first?.Invoke();
        OnRewardedEvent?.Invoke();
        // Saving after both events puts the spent ticket and the reward into the same save.
        SaveManager.Instance.ContinueSaveLocal();
        Close();
    }

    void Close() => UINagivator.Instance?.Close(this);

    static Button Choice(string icon, string text, Tone tone) => new(tone)
    {
        Size = new(300, 240), Radius = 40,
        Children =
        [
            new Image(icon, 120) { Anchor = Anchor.Top, Y = -22 },
            new Label(text, Style.Button with { Size = 40 }) { Anchor = Anchor.StretchBottom, Margin = new(12, 0, 12, 0), Height = 70, Y = 24 },
        ],
    };
}
