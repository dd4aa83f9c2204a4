/*
 * Shows a popup with a fixed row of ticket packs, each paid with in-game currency. Show pushes the
 * screen by name, Build fills it with one Cell per available pack, and a cell's button runs Buy
 * through OneTrade. Buy reports the outcome by sound and animation and leaves the popup open for
 * further purchases.
 */
namespace Game.Shop;

/// <summary>Sells tickets that stand for adverts.</summary>
public sealed class ModalPurchaseAdsTicket : Component
{
    /// <summary>
    /// Pack ids in the order they appear; Build skips those that are missing from the database or
    /// inactive.
    /// </summary>
    static readonly int[] Packs = [1022, 1023, 1024];

    readonly Row _itemHolder = new("Packs", Style.GroupGap);

    public static void Show() => UINagivator.Instance?.Push(UINameType.Modal_EventDungeonPurchaseAdsTicket);

    internal static SceneObject Build()
    {
        var modal = new ModalPurchaseAdsTicket();
        var card = new PopupCard("ADVERT/Tickets", close: () => UINagivator.Instance?.Close(modal));
        card.Add(new Label("ADVERT/Tickets_Text", Style.Body with { Size = 40, Leading = 1.2f }) { Width = 720 });
        card.Add(modal._itemHolder);
        foreach (var id in Packs)
            if (Database.AllShopPacks.GetValueOrDefault(id) is { IsActive: true } pack) modal._itemHolder.Add(Cell(pack));
        return new Popup(nameof(UINameType.Modal_EventDungeonPurchaseAdsTicket), card) { ClosesOutside = true, Components = [modal] };
    }

    static UiObject Cell(ShopPackData pack)
    {
        var tile = CurrencyView.Build(220);
        // Just the first reward and the first cost are shown, so a pack with more would hide the
        // rest.
        if (pack.RewardPack.Rewards is [var content, ..]) tile.Require<CurrencyView>().UpdateInfo(content.Id, content.Value);
        var price = new PriceTag(40) { Y = 4 };
        if (pack.IngameCurrencyCost is [var cost, ..]) price.Show(cost);
        var buy = new Button(Tone.Gold) { Name = $"Buy_{pack.Id}", Size = new(220, 104), Radius = 34, Children = [price] };
        buy.OnClick = () => OneTrade.Try(() => Frame.Run(() => Buy(pack, buy)));
        return new Column(18) { tile, buy };
    }

    static async Task Buy(ShopPackData pack, Button button)
    {
        var isBought = await ShopOffers.Buy(pack);
        // Reported for a completed purchase alone; a failed one gives only the sound and
        // animation.
        if (isBought) OneTrade.Done();
        DefaultSoundConfig.PlaySound(isBought ? "UI_Purchase" : "UI_ButtonClick_Negative");
        // The animation isn't awaited, so Buy ends without waiting for it.
        _ = isBought ? button.DoSuccessAnimation() : button.DoFailureAnimation();
    }
}
