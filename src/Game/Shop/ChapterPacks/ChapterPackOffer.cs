/*
 * Shows one chapter parcel in a popup over the home. Build makes the popup with nothing but its
 * close button, and UpdateInfo then puts the parcel in. A purchase that succeeds closes the popup
 * by itself.
 */
namespace Game.Shop;

/// <summary>Offers a chapter's parcel at home. Closed, it goes to the shop, where it can still be had.</summary>
public sealed class ChapterPackOffer : Component
{
    const float Width = 920;

    readonly UiObject _content = new("Offer") { Size = new(Width, ChapterPackShopItem.ItemHeight) };
    readonly CloseButton _close;
    bool _isBought;

    ChapterPackOffer() => _close = new(Close) { Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-16, -4) };

    public static SceneObject Build()
    {
        var offer = new ChapterPackOffer();
        offer._content.Add(offer._close);
        // ReturnsTo is a function because the answer is known only later: a parcel that wasn't
        // bought points to the shop's button, a bought one to nothing.
        return new Popup(nameof(UINameType.Modal_ChapterPackOffer), offer._content)
        {
            CloseButton = offer._close, ClosesOutside = true, Components = [offer],
            ReturnsTo = () => offer._isBought ? null : FeatureUI.Find("Shop")?.TargetGraphic,
        };
    }

    public void UpdateInfo(ShopPackData pack)
    {
        _content.Add(new ChapterPackShopItem(pack, Width, (_, button) => Run(() => Buy(pack, button))) { Anchor = Anchor.Center });
        // The item was added last and would otherwise cover the close button.
        _close.MoveToFront();
    }

    async Task Buy(ShopPackData pack, Button button)
    {
        // Off while the purchase runs, so that a second press can't start another one.
        button.Interactable = false;
        _isBought = await ShopOffers.Buy(pack);
        button.Interactable = true;
        if (!_isBought) return;
        DefaultSoundConfig.PlaySound("UI_Purchase");
        Close();
    }

    void Close() => UINagivator.Instance?.Close(this);
}
