/*
 * Shows one bundle as a row and sells it. UpdateInfo takes the bundle, looks up its shop pack and
 * lays out the rewards; ShowAction then decides between the mark of a taken bundle, the mark of an
 * ended event and the button. The button leads to Buy, which waits for the purchase, draws the
 * action again and raises OnClaimedEvent. A row can be given another bundle through UpdateInfo, so
 * what depends on the bundle is cleared and rebuilt there.
 */
namespace Game.SevenDayQuest;

/// <summary>A bundle of a week: what is inside, around a large parcel, and its price.</summary>
public sealed class SevenDayBundleUIItem : Component, IBundleItem
{
    const float Width = SevenDayQuestUIItem.Width, Height = 800, Slot = 190, LowSlot = 150, EdgeToSlot = 110, PictureFoot = 516;

    static readonly Look Picture = static (c, box) =>
    {
        c.Save();
        c.ClipRound(box, 32);
        using (var ground = Paints.Vertical(0, box.Height, Palette.Hex("6FC9F5"), Palette.Hex("BFEBFF"))) c.DrawRect(box, ground);
        c.Rays(box.MidX, box.MidY, 620, SKColors.White.Fade(.5f));
        c.Restore();
        // Drawn after Restore, or the clip would cut off the outer half of the outline.
        using (var ink = Paints.Stroke(Palette.Plum, Painter.Outline)) c.DrawRoundRect(box, 32, 32, ink);
        c.Shadow(box.MidX, box.Bottom - 72, 300);
        c.Icon("wrapped-gift", box.MidX, box.MidY - 26, 330);
    };

    readonly UiObject _content = new("Content") { Anchor = Anchor.Stretch }, _action = new("Action") { Anchor = Anchor.Stretch };
    readonly UiObject _claimMark = new("Done", Style.Done) { Anchor = Anchor.Bottom, Pivot = new(.5f), Y = 126, Size = new(120) };
    readonly Chip _expiredMark = new("SEVENDAYS/Over", Tone.Slate) { Anchor = Anchor.Bottom, Pivot = new(.5f), Y = 126 };
    ShopPackData? _pack;
    bool _isExpired;

    SevenDayBundleUIItem() => Panel = new("Panel", Style.Sheet) { Anchor = Anchor.Stretch, Children = [new UiObject("Picture", Picture) { Rect = new(16, 16, Width - 32, PictureFoot - 16) }, _content, _action, _claimMark, _expiredMark] };

    public event Action? OnClaimedEvent;

    public UiObject Panel { get; }
    public SevenDayBundleData? Data { get; private set; }

    /// <summary>It was taken, or as often as a day allows.</summary>
    bool ReachedLimit => !IsPurchaseable();

    public static UiObject Build()
    {
        var item = new SevenDayBundleUIItem();
        return new("Bundle") { Size = new(Width, Height), Components = [item], Children = [item.Panel] };
    }

    public bool IsPurchaseable()
    {
        // Comes before the question below, so that claims of an earlier day are not held against
        // today. Without a pack the answer is no, and the row counts as taken.
        _pack?.CheckResetClaimCountNextDay();
        return _pack is not null && _pack.CanPurchasedToday();
    }

    public void UpdateInfo(SevenDayBundleData data, bool expired)
    {
        (Data, _pack, _isExpired) = (data, Database.AllShopPacks.GetValueOrDefault(data.BundleId), expired);
        Clear(_content);
        if (_pack is null) return;
        var rewards = _pack.RewardPack.Rewards;
        // Rounded down, so the right side gets the odd one: 3 rewards stand 1 and 2, and a single
        // one stands on the right.
        var left = rewards.Count / 2;
        _content.Add(Side(rewards.Take(left), EdgeToSlot + Slot / 2));
        _content.Add(Side(rewards.Skip(left), Width - EdgeToSlot - Slot / 2));
        _content.Add(new UiObject("Name", Style.Pill) { Rect = new(Width / 2 - 220, 476, 440, 80), Children = [new Label(Texts.Upper(_pack.NameLocalized), Style.Number with { Size = 46, Color = Palette.GoldLight }) { Y = 3, Wraps = false }] });
        ShowAction();
    }

    void ShowAction()
    {
        Clear(_action);
        // Taken goes before ended: a bundle that was bought keeps its done mark after the event
        // closes, and the expired mark is left for those that were not.
        _claimMark.Active = ReachedLimit;
        _expiredMark.Active = _isExpired && !ReachedLimit;
        foreach (var side in _content.Children.OfType<Column>()) side.Alpha = ReachedLimit ? .45f : 1;
        if (ReachedLimit || _isExpired) return;
        // The pack can't be null here, because without one ReachedLimit is true and the method has
        // returned.
        var (pack, isFree) = (_pack!, _pack!.HasFreeClaimable());
        // Slate tells that the player can't pay, but the button still takes the tap; the failed
        // purchase then shows the toast.
        var buy = new Button(ShopOffers.IsEnough(pack) ? Tone.Green : Tone.Slate) { Name = "Buy", Rect = new(Width / 2 - 260, 594, 520, 160), Radius = 46 };
        // A free claim is asked for first, so it hides the price. The first in-game cost is read
        // just for packs that are neither free nor sold for real money.
        if (isFree) buy.Add(new Label("SEVENDAYS/Free", Style.Button with { Size = 84, Lower = Palette.TitleOnGreen }) { Y = 8 });
        else if (pack.IsIap) buy.Add(new Label(Texts.Compose(() => $"<size=40>{Texts.Get("SHOP/Pretend")}</size> {IAPManager.GetPriceString(pack.IapProductId)}"), Style.Button with { Size = 64 }) { Y = 8, Wraps = false });
        else
        {
            var price = new PriceTag(84) { Y = 8 };
            price.Show(pack.IngameCurrencyCost[0]);
            buy.Add(price);
        }
        buy.Add(new Badge($"{Globals.PlayerInfo.GetShopPackTotalClaimCount(pack.Id)}/{pack.PurchaseMax}", calm: true) { X = -40 });
        buy.OnClick = () => Run(() => Buy(pack, buy));
        _action.Add(buy);
    }

    async Task Buy(ShopPackData pack, Button button)
    {
        // The week may have ended since the list was made.
        if (SevenDayQuestManager.GetInstance(Data!.EventId) is not { IsClosed: false }) return;
        // Off while the purchase runs, so a second tap can't start another one. The list may be
        // rebuilt during the wait, hence the check before the button is touched again.
        button.Interactable = false;
        var isBought = await ShopOffers.Buy(pack);
        if (button.Exists()) button.Interactable = true;
        DefaultSoundConfig.PlaySound(isBought ? "UI_Purchase" : "UI_ButtonClick_Negative");
        if (isBought)
        {
            // The row is redrawn before the event goes out, so listeners find it in its new state.
            RefreshAfterClaim();
            OnClaimedEvent?.Invoke();
        }
        else if (!pack.IsIap) ToastNotification.Show(GameMessageType.Toast, "TALENTVIEW/Toast_NotEnoughResources", 1.5f);
    }

    void RefreshAfterClaim() => ShowAction();

    static Column Side(IEnumerable<ResourceRewardData> rewards, float x)
    {
        var side = new Column("Inside", 14) { Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(x, -305) };
        // Two or more in a column are drawn at 150 instead of 190.
        var size = rewards.Count() > 1 ? LowSlot : Slot;
        foreach (var reward in rewards)
        {
            var slot = ResourceView.Build(size);
            side.Add(slot);
            slot.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
        }
        return side;
    }

    static void Clear(UiObject group)
    {
        // Looped over a copy, since destroying a child may change the collection.
        foreach (var old in group.Children.ToArray()) old.Destroy();
    }
}
