/*
 * Draws one cell of a chain: its rewards in a row and, below them, a button, a tag or a tick,
 * depending on the state. That state is fixed when the cell is built, and ChainPackPopup makes new
 * cells when the level changes. The cell gives nothing itself: a tap passes it to the callback,
 * and the popup decides by Pack between buying and taking.
 */
namespace Game.Offers;

/// <summary>A step of a chain: what it gives, and what it asks.</summary>
public sealed class ChainPackItem : Panel
{
    /// <summary>
    /// The popup also computes the path and its scrolling height from these.
    /// </summary>
    public const float CellWidth = 352, CellHeight = 282;
    const float Slot = 136;

    static readonly Tone Quiet = Tone.Of("FFFFFF", "F7E6C4", "E0C793");

    readonly ChainPackConfig _config;
    readonly ResourcesState currentState;
    readonly UiObject _foot, _claimed = new("Taken", Style.Done) { Anchor = Anchor.Bottom, Y = 26, Size = new(62), Active = false };

    /// <param name="take">A tap on its button when its turn has come.</param>
    public ChainPackItem(ChainPackConfig config, ResourcesState state, Action<ChainPackItem> take) : base($"Step{config.Order}", Style.Block(state == ResourcesState.Claimable ? Tone.Gold : Quiet, 36))
    {
        (_config, currentState, Size) = (config, state, new(CellWidth, CellHeight));
        foreach (var reward in config.RewardPack.Rewards)
        {
            var slot = ResourceView.Build(Slot);
            slot.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
            Items.Add(slot);
        }
        Add(Items);
        // Foot reads the config and the state, so both must be set before; ActiveClaimMark in turn
        // needs the foot.
        _foot = Foot(() => take(this));
        Add(_foot);
        Add(_claimed);
        if (state == ResourcesState.Claimed) ActiveClaimMark();
        if (state == ResourcesState.Locked) Add(new Image("locked", 58) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-6, -8) });
    }

    public Row Items { get; } = new("Gifts", 14) { Anchor = Anchor.StretchTop, Height = Slot, Y = -18 };
    public int Order => _config.Order;
    /// <summary>What the store sells the step as; null for a gift.</summary>
    public ShopPackData? Pack => _config.Is_Iap && Database.AllShopPacks.GetValueOrDefault(_config.Shop_ID) is { IsIap: true } pack ? pack : null;

    /// <summary>
    /// Serves cells built as claimed and the one that has just been taken. It changes the looks
    /// only: currentState stays, and the popup's next Refresh replaces the cell.
    /// </summary>
    public void ActiveClaimMark()
    {
        (_foot.Active, _claimed.Active, Items.Alpha) = (false, true, .5f);
    }

    UiObject Foot(Action take)
    {
        // No price means a gift, which is labelled as free or to be taken.
        var price = Pack is { } pack ? IAPManager.GetPriceString(pack.IapProductId) : null;
        if (currentState == ResourcesState.Claimable)
        {
            var button = new Button(Tone.Green) { Name = "Take", Anchor = Anchor.Bottom, Y = 20, Size = new(290, 84), Radius = 30, OnClick = take };
            button.Add(price is null
                ? new Label("MAIL/Take", Style.Button with { Size = 42 }) { Y = 4 }
                : new Label(Texts.Compose(() => $"<size=28>{Texts.Get("SHOP/Pretend")}</size> {price}"), Style.Button with { Size = 42 }) { Y = 4, Wraps = false });
            return button;
        }
        // Who taps too early is told why nothing happens.
        var tag = new Button { Name = "Later", Anchor = Anchor.Bottom, Y = 26, Size = new(290, 70), OnClick = static () => ToastNotification.Show(GameMessageType.Toast, "ChainPack/Toast_ClaimPreviousReward", 2) };
        tag.Add(price is null ? PaperTag.Free() : PaperTag.Pretend(price));
        return tag;
    }
}
