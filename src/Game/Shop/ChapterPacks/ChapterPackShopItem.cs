/*
 * Lays out one chapter parcel for both the shop and the offer at home, which differ in width and
 * in what buying does. The constructor builds everything from the pack once, so a changed pack
 * needs a new item. Children added later lie above earlier ones.
 */
namespace Game.Shop;

/// <summary>A chapter's parcel with its picture, what is inside, and its price.</summary>
public sealed class ChapterPackShopItem : Panel
{
    public const float BannerHeight = 330, ItemHeight = 676;
    const float Slot = 136;

    readonly ShopPackData _pack;

    /// <param name="buy">What its button does.</param>
    public ChapterPackShopItem(ShopPackData pack, float width, Action<ShopPackData, Button> buy) : base($"Pack{pack.Id}", Style.Sheet)
    {
        (_pack, Size) = (pack, new(width, ItemHeight));
        // Starts 376 below the top, 30 under the picture, which ends at 346.
        var inside = new Row("Inside", 18) { Anchor = Anchor.StretchTop, Height = Slot, Y = -BannerHeight - 46 };
        foreach (var reward in pack.RewardPack.Rewards)
        {
            var slot = ResourceView.Build(Slot);
            inside.Add(slot);
            slot.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
        }
        var button = ShopCells.BuyButton(pack, buy);
        (button.Anchor, button.Position, button.Size) = (Anchor.Bottom, new(0, 26), new(300, 96));
        Add(new Group("Picture") { Anchor = Anchor.StretchTop, Margin = new(16, 0), Y = -16, Height = BannerHeight, Children = [Banner()] });
        // Its middle is at 340, across the picture's lower edge, so it has to be added after the
        // picture.
        Add(new Note(pack.NameLocalized, 60) { Anchor = Anchor.Top, Pivot = new(.5f), Y = -BannerHeight - 10 });
        Add(inside);
        Add(button);
    }

    UiObject Banner()
    {
        var path = string.Format(CultureInfo.InvariantCulture, ChapterPackBanner.PathFormat, _pack.IconName);
        // An icon without a registered template still gets a picture, the plain gift.
        return Templates.Has(path) ? (UiObject)Templates.Instantiate(path) : new Image("wrapped-gift", 230);
    }
}
