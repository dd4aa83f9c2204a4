/*
 * Sells the removal of adverts at the price of the discount that holds when the popup is made. The
 * constructor turns the offer type into a product id, and Build finds the pack, the texts and the
 * prices by that id. If the type is above 0, OnEnable counts the discount down and closes the
 * popup at its end. A successful purchase closes it as well.
 */
namespace Game.Offers;

/// <summary>Sells a game without adverts, now and then for less.</summary>
public sealed class NoAdsOfferPopup : Component
{
    readonly PopupCard _card;
    /// <summary>
    /// Read once, so that the countdown and the product belong to the same offer for as long as the
    /// popup lives.
    /// </summary>
    readonly int _offerType = Globals.PlayerInfo.GetAdsRemoval1OfferType();
    readonly string _productId;
    /// <summary>
    /// Hidden until the countdown has a time to show, and for good when the offer type is 0.
    /// </summary>
    readonly Note _discountDuration = new("", 56) { Active = false };
    readonly Button _purchaseButton = new(Tone.Green) { Name = "Buy", Size = new(520, 150), Radius = 46 };

    NoAdsOfferPopup()
    {
        // Made here because a field initialiser can't refer to the instance method Close.
        _card = new("SHOP/Name_NoAdverts", Close);
        _productId = Globals.PlayerInfo.GetAdsRemoval1ProductIdFromDiscount(_offerType);
    }

    public static SceneObject Build()
    {
        var popup = new NoAdsOfferPopup();
        // Null when no pack has this product id: the card then falls back to the general
        // description, and the buy button does nothing.
        var pack = Database.AllShopPacks.Values.FirstOrDefault(pack => pack.IapProductId == popup._productId);
        var picture = new UiObject("Picture", Wallpaper.Light) { Size = new(300, 240), Overhang = 200, Children = [new Image("muted-speaker", 230) { IsLifted = true }] };
        popup._card.Add(picture);
        // Its light doesn't fall on the ribbon.
        picture.MoveToBack();
        popup._card.Add(new Label(pack?.Description ?? "SHOP/Desc_NoAdverts", Style.Body with { Size = 42, Leading = 1.2f }) { Width = 740 });
        if (pack is { RewardPack.Rewards.Count: > 0 }) popup._card.Add(ShopCells.Contents(pack.RewardPack.Rewards));
        popup._card.Add(popup._discountDuration);
        if (IAPManager.IsAdsRemoval1Discount(popup._productId)) popup._card.Add(ShopCells.OldPrice(IAPManager.GetPriceString("offer_ad_removal_1_0_nc")));
        popup._purchaseButton.Add(new Label(Texts.Compose(() => $"<size=36>{Texts.Get("SHOP/Pretend")}</size> {IAPManager.GetPriceString(popup._productId)}"), Style.Button with { Size = 60, Lower = Palette.TitleOnGreen }) { Y = 6, Wraps = false });
        popup._purchaseButton.OnClick = () =>
        {
            if (pack is not null) popup.Run(() => popup.Buy(pack));
        };
        popup._card.Add(popup._purchaseButton);
        return new Popup(nameof(UINameType.Page_NoAdsOffer), popup._card) { ClosesOutside = true, ReturnsTo = static () => OfferButton.Find<AdsRemovalButton>(), Components = [popup] };
    }

    public void Close() => UINagivator.Instance?.Close(this);

    protected override void OnEnable()
    {
        if (_offerType > 0) RunWhileActive(async () =>
        {
            // Checks before it waits, so the time shows at once, and a discount that is already
            // over closes the popup without delay.
            while (Globals.PlayerInfo.GetAdsRemovalDiscountRemainTime(_offerType) is var left && left > TimeSpan.Zero)
            {
                _discountDuration.Active = true;
                _discountDuration.Text = Texts.Get("OFFER/Ends", Helper.FormatTime(left));
                await Frame.RealSeconds(1);
            }
            // The price is no longer true.
            Close();
        });
    }

    async Task Buy(ShopPackData pack)
    {
        // Keeps a second tap from starting another purchase while the store is busy.
        _purchaseButton.Interactable = false;
        var isBought = await StorePurchase.Buy(pack);
        _purchaseButton.Interactable = true;
        if (!isBought) return;
        DefaultSoundConfig.PlaySound("UI_Purchase");
        Close();
    }
}
