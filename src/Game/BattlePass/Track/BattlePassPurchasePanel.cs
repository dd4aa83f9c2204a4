/*
 * Offers a paid battle pass track: its title, its rewards, a price button and the store purchase
 * behind it. Build wires the popup, then whoever opens it calls SetProductId for the pack and Show
 * for the rewards and callbacks. A tap runs Buy, which calls the purchase callback and closes the
 * panel only when the store reports success. The hide callback hangs on OnDestroy instead, so it
 * follows a purchase as well as a plain close.
 */
namespace Game.BattlePass;

/// <summary>Everything that a paid track gives, and its price.</summary>
public sealed class BattlePassPurchasePanel : Component
{
    public const string ScreenName = "Page_BattlePassPurchasePanel";
    /// <summary>The layer of pages that it opens in.</summary>
    public const int ORDER_LAYER = 1;

    const float Slot = 168;

    readonly PopupCard _card;
    readonly Grid gridLayout = new("Rewards", 4, new(Slot), new(20, 24));
    readonly Button _buy = new(Tone.Green) { Name = "Buy", Size = new(560, 158), Radius = 46 };
    readonly Label _price = new("", Style.Button with { Size = 62, Lower = Palette.TitleOnGreen }) { Y = 6, Wraps = false };
    ShopPackData? _pack;
    Action? onPurchase, onHide;

    BattlePassPurchasePanel() => _card = new("", Hide);

    public static SceneObject Build()
    {
        var panel = new BattlePassPurchasePanel();
        panel._buy.Add(panel._price);
        panel._buy.OnClick = () => panel.Run(panel.Buy);
        panel._card.Add(new Label("BATTLEPASS/Track_Text", Style.Quiet with { Size = 36 }) { Width = 740 });
        panel._card.Add(panel.gridLayout);
        panel._card.Add(panel._buy);
        return new Popup(ScreenName, panel._card) { ClosesOutside = true, Components = [panel] };
    }

    public void SetProductId(ShopPackData? pack, BattlePassTrack track)
    {
        (_pack, _card.Title.Text, _buy.Active) = (pack, track.Name, pack is not null);
        // Without a pack the price stays as it was, which doesn't show because the button was just
        // made inactive.
        if (pack is not null) _price.Text = Texts.Compose(() => $"<size=36>{Texts.Get("SHOP/Pretend")}</size> {IAPManager.GetPriceString(pack.IapProductId)}");
    }

    /// <param name="hideCallback">Also called when it wasn't bought.</param>
    public void Show(IEnumerable<int> rewardsId, Action? purchaseCallback, Action? hideCallback)
    {
        (onPurchase, onHide) = (purchaseCallback, hideCallback);
        // An id that the table doesn't know adds nothing. The pack with id 0 exists only to run
        // StackSameId over the joined rewards.
        var list = new RewardPack(0, [.. rewardsId.SelectMany(static id => Database.AllRewardPacks.GetValueOrDefault(id)?.Rewards ?? [])]).StackSameId().Rewards;
        foreach (var reward in list)
        {
            var slot = ResourceView.Build(Slot);
            gridLayout.Add(slot);
            slot.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
        }
        Log.Info($"Battle Pass: Purchase Panel: list reward = {list.Count}");
    }

    public void Hide() => UINagivator.Instance?.Close(this);

    protected override void OnDestroy() => onHide?.Invoke();

    async Task Buy()
    {
        if (_pack is null || BattlePassLockMessage.ShowAfterEnd()) return;
        // Off while the store is awaited, so that a second tap can't start another purchase.
        _buy.Interactable = false;
        var isBought = await StorePurchase.Buy(_pack, static () => !BattlePassLockMessage.ShowAfterEnd());
        _buy.Interactable = true;
        if (!isBought) return;
        DefaultSoundConfig.PlaySound("UI_Purchase");
        // Comes before Hide, so the buyer's callback runs ahead of the close that this method asks
        // for.
        onPurchase?.Invoke();
        Hide();
    }
}
