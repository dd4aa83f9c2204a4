/*
 * Builds the shop's cells from pack data: Shelf stands small goods on a painted plank, Offer lays
 * one pack out as a wide row. Both take the same buy callback and hand it the pack with the button
 * that was pressed, so the caller can lock that button while it pays. Price, colour and reach are
 * read once, while a cell is built, so a cell goes stale when the player's resources or the store
 * change, and the caller has to build it anew.
 */
namespace Game.Shop;

/// <summary>How packs lie in the shop.</summary>
static class ShopCells
{
    /// <summary>
    /// Width comes to 1080 - 72 = 1008 and GoodWidth to (1008 - 48) / 3 = 320, so three goods and
    /// two gaps fill a row exactly.
    /// </summary>
    public const float Edge = 36, Gap = 24, Width = 1080 - 2 * Edge, GoodWidth = (Width - 2 * Gap) / 3;
    const float PlankTop = 238;

    static readonly TextStyle PaperName = new() { Face = Face.Title, Size = 30, Outline = 0 };

    /// <summary>Three on a plank.</summary>
    public static UiObject Shelf(IEnumerable<ShopPackData> packs, Action<ShopPackData, Button> buy)
    {
        // Goods start at 36, 380 and 724, and the third ends at 1044, one Edge short of the right
        // side. A fourth would start at 1068 and run off the plank, so callers pass three at most.
        var shelf = new UiObject("Shelf", Plank) { Size = new(1080, 334) };
        foreach (var (i, pack) in packs.Index()) shelf.Add(Good(pack, Edge + i * (GoodWidth + Gap), buy));
        return shelf;
    }

    /// <summary>All of it is one button, with the price at the plank's front.</summary>
    static Button Good(ShopPackData pack, float x, Action<ShopPackData, Button> buy)
    {
        var price = PriceOf(pack);
        price.Anchor = Anchor.Bottom;
        // Only a pack for real money can be out of reach: it has nothing free to claim and the
        // till is closed. It stays on the shelf, faded and deaf to taps. Too little game currency
        // does not lock a good.
        var isInReach = ShopOffers.IsInReach(pack);
        var good = new Button { Name = $"Pack{pack.Id}", Rect = new(x, 0, GoodWidth, 334), Interactable = isInReach, Alpha = isInReach ? 1 : .5f };
        // The plate is 250 high and the plank's top lies at 238, so the goods seem to stand on the
        // board, with the price below at its front.
        good.Add(new UiObject("Plate", static (c, box) =>
        {
            c.Panel(box, 30);
            c.Glow(box.MidX, box.MidY + 16, 120, Tone.Sky.Light.Fade(.7f));
        })
        {
            Anchor = Anchor.StretchTop, Height = 250,
            Children =
            [
                new Label(pack.Name, PaperName) { Anchor = Anchor.StretchTop, Margin = new(12, 0), Y = -10, Height = 64 },
                new Image(pack.IconName, 136) { Y = -18, IsLifted = true },
                new Label(AmountOf(pack), Style.Caption with { Size = 46 }) { Anchor = Anchor.Bottom, Y = 8, Wraps = false },
            ],
        });
        good.Add(price);
        good.OnClick = () => buy(pack, good);
        return good;
    }

    /// <summary>Parcels say how many cards they hold at least.</summary>
    static string AmountOf(ShopPackData pack) =>
        pack.RewardPack.Rewards is not [var content, ..] ? "" : GearCardStarBreakManager.Instance.GetCorrespondStarBreakData(content.Id) is { } parcel ? Texts.Get("STARBREAK/Count", parcel.BaseCard * content.Value) : LargeNumberFormatterFloat.Format(content.Value);

    /// <summary>A row with what is inside, and a button with the price.</summary>
    public static UiObject Offer(ShopPackData pack, Action<ShopPackData, Button> buy)
    {
        var (button, rewards) = (BuyButton(pack, buy), pack.RewardPack.Rewards);
        (button.Anchor, button.Position) = (Anchor.TopRight, new(-28, -28));
        // Several rewards need the taller row: Contents starts at 160 and is 112 high, so it ends
        // at 272 of 300. With one reward or none, the tile of 136 and its margin of 20 fit into
        // 176.
        var row = new Panel($"Pack{pack.Id}", static (c, box) => c.Panel(box, 36)) { Size = new(Width, rewards.Count > 1 ? 300 : 176) };
        // Rarity and amount come from the reward only when there is exactly one; otherwise the
        // tile takes rarity 2 and no amount. A single reward of 1 shows no number, nor does a
        // Privilege pack whatever its value.
        row.Add(new ItemTile(pack.Category == ShopCategory.ChapterPack ? "wrapped-gift" : pack.IconName, rewards is [var first] && Database.GetResource<ResourceEntityHasVisual>(first.Id) is { } visual ? (int)visual.Rarity : 2, rewards is [{ Value: > 1 } single] && pack.Category != ShopCategory.Privilege ? LargeNumberFormatterFloat.Format(single.Value) : "") { Anchor = Anchor.TopLeft, Position = new(24, -20), Size = new(136) });
        row.Add(new Label(pack.Name, Style.Heading with { Size = 40, Align = SKTextAlign.Left }) { Rect = new(186, 22, 540, 50), Wraps = false });
        row.Add(new Label(pack.Description, Style.Quiet with { Size = 32, Align = SKTextAlign.Left }) { Rect = new(186, 74, 540, 84), Vertical = VerticalAlign.Top });
        row.Add(button);
        if (rewards.Count > 1) row.Add(Contents(rewards));
        if (pack.FakeMultipeValue != "") row.Add(new Badge(pack.FakeMultipleValueLocalized, calm: true) { Anchor = Anchor.BottomRight, Pivot = new(.5f), Position = new(-140, 84) });
        // The limit is told only from 1 to 99 purchases; 0 or less and 100 or more show nothing.
        // It sits just under the buy button, which ends at 28 + 88 = 116.
        if (pack.PurchaseMaxInDay is > 0 and < 100) row.Add(new Label(Texts.Get(pack.RefreshType is RefreshType.Weekly or RefreshType.Monthly ? "SHOP/Limit" : "SHOP/LimitToday", pack.PurchaseCount, pack.PurchaseMaxInDay), Style.Small) { Anchor = Anchor.TopRight, Position = new(-28, -122), Size = new(212, 40), Wraps = false });
        return row;
    }

    public static Row Contents(IReadOnlyList<ResourceRewardData> rewards)
    {
        var row = new Row("Inside", 14) { Rect = new(186, 160, Width - 220, 112), Align = Anchor.Left };
        foreach (var reward in rewards.Take(8))
        {
            // Slots shrink so that up to eight fit into 788 with their gaps. Six would allow 117
            // and are capped at 108, seven get about 98, eight get 84.5. Rewards after the eighth
            // are left out.
            var slot = ResourceView.Build(Math.Min(108, (Width - 220) / Math.Min(rewards.Count, 8) - 14));
            row.Add(slot);
            slot.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
        }
        return row;
    }

    public static Button BuyButton(ShopPackData pack, Action<ShopPackData, Button> buy)
    {
        // Free is asked first, because a pack for real money can have a free claim too, and
        // ShopOffers.Buy then gives it without the store.
        var isFree = pack.HasFreeClaimable();
        var button = new Button(isFree ? Tone.Green : ShopOffers.IsEnough(pack) ? Tone.Gold : Tone.Slate) { Name = "Buy", Size = new(224, 88), Radius = 30 };
        if (isFree) button.Add(new Label("MAIL/Take", Style.Button with { Size = 48 }) { Y = 4 });
        else if (pack.IsIap) button.Add(new Label(Texts.Compose(() => $"<size=26>{Texts.Get("SHOP/Pretend")}</size> {IAPManager.GetPriceString(pack.IapProductId)}"), Style.Cost with { Size = 36 }) { Y = 4, Wraps = false });
        else
        {
            var price = new PriceTag(42) { Y = 4 };
            price.Show(pack.IngameCurrencyCost[0]);
            button.Add(price);
        }
        button.OnClick = () => buy(pack, button);
        // A slate button, for a price the player cannot pay, still takes taps: the purchase then
        // fails and the caller can say why.
        button.Interactable = ShopOffers.IsInReach(pack);
        return button;
    }

    /// <summary>What it costs at other times, struck out.</summary>
    public static Label OldPrice(string price, float size = 46)
    {
        var label = new Label(price, Style.Heading with { Size = size, Color = Palette.CreamInk }) { Wraps = false };
        // The stroke is a child of the label, so it follows the width of the price. It runs 8 past
        // either end and rises by 12 from left to right.
        label.Add(new UiObject("Line", static (c, box) =>
        {
            using var ink = Paints.Stroke(Palette.Coral, 7);
            c.DrawLine(-8, box.MidY + 6, box.Right + 8, box.MidY - 6, ink);
        })
        { Anchor = Anchor.Stretch, Overhang = 20 });
        return label;
    }

    static UiObject PriceOf(ShopPackData pack)
    {
        if (pack.IsIap) return PaperTag.Pretend(IAPManager.GetPriceString(pack.IapProductId));
        // An empty cost list means free. The check also keeps the index below within the list.
        if (pack.IngameCurrencyCost.Count == 0) return PaperTag.Free();
        var price = new PriceTag(44) { Y = 4 };
        price.Show(pack.IngameCurrencyCost[0]);
        return new("Price", Style.Block(pack.IngameCurrencyCost.IsEnough() ? Tone.Gold : Tone.Slate, 28)) { Size = new(220, 80), Children = [price] };
    }

    static void Plank(SKCanvas c, SKRect box)
    {
        // Painted from back to front: a blurred shadow, a dark base, the board's top, then its
        // front. The base reaches 5 above the board and 5 below the front, and what stays
        // uncovered is the outline.
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.4f), 12)) c.DrawRect(new(0, PlankTop + 50, box.Right, PlankTop + 92), soft);
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawRect(new(0, PlankTop - 5, box.Right, PlankTop + 77), ink);
        using (var board = Paints.Vertical(PlankTop, PlankTop + 26, Palette.Hex("FFDCA6"), Palette.Hex("F2BD7E"))) c.DrawRect(new(0, PlankTop, box.Right, PlankTop + 26), board);
        using var front = Paints.Vertical(PlankTop + 26, PlankTop + 72, Palette.Hex("D8935A"), Palette.Hex("AE6842"));
        c.DrawRect(new(0, PlankTop + 26, box.Right, PlankTop + 72), front);
    }
}
