/*
 * Fills a slot with the picture of one reward and marks how that reward stands. UpdateInfo gives
 * the former picture back to a pool, takes a copy of one of two shared templates and passes its
 * taps on through OnItemClicked. SetStatus and SetUp switch the marks and keep what they were
 * told, and OnCreate applies it again. Whether a tap explains the reward is settled in UpdateInfo
 * from the state held at that moment, so SetStatus has to come first where that matters.
 */
namespace Game;

/// <summary>A reward in its slot: a currency or a piece of equipment with its amount, and how it stands with the player.</summary>
public sealed class ResourceView : Component
{
    // All slots of the game share their pictures, so that a long list costs little when it is filled anew.
    static SceneObject? _currencyTemplate, _equipmentTemplate;

    bool _isUp;
    ResourcesState _currentState;
    /// <summary>
    /// The picture on loan from the pool; null while the slot is empty.
    /// </summary>
    ItemTile? _currentView;

    /// <summary>
    /// Both templates are forgotten when the engine changes, and the next slot that needs one
    /// builds it anew.
    /// </summary>
    static ResourceView() => Engine.Changed += static () => (_currencyTemplate, _equipmentTemplate) = (null, null);

    /// <summary>
    /// The nullable marks and labels are skipped when they are null, so a slot may be built with
    /// only some of them.
    /// </summary>
    public UiObject? maskClaimedObject { get; init; }
    public UiObject? lockObject { get; init; }
    public UiObject[] notifiesObject { get; init; } = [];
    public Label? _externalNameText { get; init; }
    public Label? _externalDescText { get; init; }
    public UiObject? _upTag { get; init; }
    public required UiObject _viewContainer { get; init; }
    public required Label ValueText { get; init; }
    public string _valueTextFormat { get; init; } = "x{0}";

    /// <summary>The picture was tapped.</summary>
    public event Action? OnItemClicked;

    /// <summary>
    /// Null before the first UpdateInfo and after one without data; sorting by rarity then counts
    /// the slot as -1.
    /// </summary>
    public ResourceEntityHasVisual? Data { get; private set; }
    public int Value { get; private set; }

    /// <summary>For <see cref="lockObject"/> where what is locked shall stay in sight.</summary>
    public static readonly Look LockAtCorner = static (c, box) =>
    {
        // Shaded at .25 where the lock of Build takes .6, so the picture underneath stays
        // readable.
        Shade(c, box, .25f);
        c.Icon("locked", box.Right - 12, box.Top + 12, 46);
    };

    /// <summary>A slot with all its marks, ready to be placed and copied.</summary>
    public static UiObject Build(float size = 176, string valueFormat = "{0}") => (UiObject)SceneObject.Build(() =>
    {
        var pictures = new UiObject("Picture") { Anchor = Anchor.Stretch };
        // The text grows with the slot up to 40: a size of 176 gives 29.92, and from about 235 on
        // it stays at 40.
        var value = new Label("", Style.Caption with { Size = Math.Clamp(.17f * size, Style.SmallestText, 40) }) { Name = "Value", Anchor = Anchor.StretchBottom, Y = .01f * size, Wraps = false };
        var claimed = new UiObject("Claimed", static (c, box) => c.Tick(box.MidX, box.MidY, box.Width * .46f)) { Anchor = Anchor.Stretch };
        var locked = new UiObject("Locked", static (c, box) => { Shade(c, box, .6f); c.Icon("locked", box.MidX, box.MidY, box.Width * .46f); }) { Anchor = Anchor.Stretch };
        var glow = new UiObject("Claimable", static (c, box) => c.Halo(box, Palette.Gold.Fade(.95f), .18f * box.Width)) { Anchor = Anchor.Stretch, Overhang = 90 };
        var badge = new Badge();
        var up = new UiObject("Up", Style.Rise) { Size = new(.3f * size), Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(.08f * size, -.08f * size) };
        return new UiObject(nameof(ResourceView))
        {
            Size = new(size),
            Components =
            [
                new ResourceView
                {
                    // Glow and badge are switched together as the marks of a claimable reward. The
                    // external name and description labels stay null here, so UpdateInfo passes
                    // over them.
                    _viewContainer = pictures, ValueText = value, _valueTextFormat = valueFormat, maskClaimedObject = claimed, lockObject = locked,
                    notifiesObject = [glow, badge], _upTag = up,
                },
            ],
            Children = [glow, pictures, value, claimed, locked, badge, up],
        };
    });

    public void UpdateInfo(int resourceId, int value) => UpdateInfo(Database.GetResource<ResourceEntityHasVisual>(resourceId), value);

    public void UpdateInfo(ResourceEntityHasVisual? data, int value)
    {
        (Data, Value) = (data, value);
        // Comes before the null check, so that missing data leaves an empty slot and not the
        // former reward's picture. It also has to precede Show, whose result overwrites the only
        // reference to that picture.
        ReturnPool();
        if (data is null)
        {
            Log.Error("ResourceView: Data is null");
            return;
        }
        // The format wraps the number once it is formatted: where that gives 25, "x{0}" shows x25
        // and the "{0}" of Build shows 25. The lambda holds the amount of this call, not the Value
        // property.
        ValueText.Text = Texts.Compose(() => string.Format(CultureInfo.InvariantCulture, _valueTextFormat, LargeNumberFormatterFloat.Format(value)));
        // A single thing needs no number.
        ValueText.Active = value != 1;
        _currentView = Show(data, value);
        _currentView.OnClick += InvokeClick;
        // Needs the picture that Show has just delivered. It runs at each filling because a pooled
        // picture may still carry the setting of its former slot.
        SetInfoPopup();
        if (_externalNameText is not null) _externalNameText.Text = data.NameKey;
        if (_externalDescText is not null) _externalDescText.Text = data.DescKey;
    }

    /// <summary>
    /// Each mark is set on or off by comparing with the state, so None clears them all and no
    /// earlier state has to be undone. An info popup already set up by UpdateInfo is not touched.
    /// </summary>
    public void SetStatus(ResourcesState state)
    {
        _currentState = state;
        if (lockObject is not null) lockObject.Active = state == ResourcesState.Locked;
        if (maskClaimedObject is not null) maskClaimedObject.Active = state == ResourcesState.Claimed;
        // What is done must not be the darkest thing on a card.
        _viewContainer.Alpha = ValueText.Alpha = state == ResourcesState.Claimed ? .45f : 1;
        foreach (var mark in notifiesObject) mark.Active = state == ResourcesState.Claimable;
    }

    /// <summary>Marks an amount that a multiplier has raised.</summary>
    public void SetUp(bool up)
    {
        _isUp = up;
        if (_upTag is not null) _upTag.Active = up;
    }

    /// <summary>Gives the picture back to those who need one.</summary>
    public void ReturnPool()
    {
        if (_currentView is not { } view) return;
        // Cleared before the picture goes back, so a second call finds nothing and cannot return
        // it twice.
        _currentView = null;
        // The picture may serve another slot next; with the handler left on, its taps would be
        // reported here as well.
        view.OnClick -= InvokeClick;
        KitPool.Destroy(view);
    }

    public void InvokeClick() => OnItemClicked?.Invoke();

    protected override void OnCreate()
    {
        // Both kinds are registered whatever the slot shows first, since a later UpdateInfo may
        // switch from one to the other.
        KitPool.RegisterPool(CurrencyTemplate);
        KitPool.RegisterPool(EquipmentTemplate);
        // Build doesn't set whether its marks are visible. Applying the held values, None and
        // false unless set before, brings them in line.
        SetStatus(_currentState);
        SetUp(_isUp);
    }

    ItemTile Show(ResourceEntityHasVisual data, int value)
    {
        // Equipment that counts as material is drawn like a currency; only the rest gets the
        // equipment picture.
        var isEquipment = data is EquipmentData { IsMaterial: false };
        var view = (ItemTile)KitPool.Instantiate(isEquipment ? EquipmentTemplate : CurrencyTemplate);
        view.SetParent(_viewContainer, keepWorld: false);
        // The equipment picture isn't told the amount, which then shows only in ValueText.
        if (isEquipment) view.Require<EquipmentInfoGeneralUI>().UpdateInfo((EquipmentData)data);
        else view.Require<CurrencyView>().UpdateInfo(data, value);
        return view;
    }

    // A reward that waits to be claimed takes the tap for itself.
    void SetInfoPopup()
    {
        if (_currentView!.Get<IInfoPopup>() is not { } popup) Log.Error($"Not found info popup: {_currentView.Name}");
        else if (_currentState == ResourcesState.Claimable) popup.DisableShowInfoPopup();
        else popup.EnableShowInfoPopup();
    }

    static SceneObject CurrencyTemplate => _currencyTemplate ??= SceneObject.Build(() => Picture("ResourceView_Currency", static tile =>
    {
        // The popup button looks for the CurrencyView on its own object when it starts, so both
        // have to sit on the same tile.
        tile.Add(new CurrencyView { RarityImg = tile, Icon = tile.Icon });
        tile.Add(new ShowResourceInfoPopupButton());
    }));

    static SceneObject EquipmentTemplate => _equipmentTemplate ??= SceneObject.Build(() => Picture("ResourceView_Equipment", EquipmentInfoGeneralUI.AddTo));

    static ItemTile Picture(string name, Action<ItemTile> fill)
    {
        var tile = new ItemTile { Name = name, Anchor = Anchor.Stretch };
        fill(tile);
        return tile;
    }

    /// <summary>
    /// The corners are rounded by 18% of the width, 31.68 for a slot of 176, so the shade scales
    /// with the box.
    /// </summary>
    static void Shade(SKCanvas c, SKRect box, float strength)
    {
        using var dark = Paints.Fill(Palette.PlumDeep.Fade(strength));
        c.DrawRoundRect(box, .18f * box.Width, .18f * box.Width, dark);
    }
}
