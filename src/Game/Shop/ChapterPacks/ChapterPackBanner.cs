/*
 * Builds the pictures of the chapter parcels from their template names. Register has to run before
 * ChapterPackShopItem asks for a picture, or the item falls back to a plain gift. PathFormat and
 * Family must keep the same beginning.
 */
namespace Game.Shop;

/// <summary>The picture of a chapter's parcel: it stands in the land that it comes from.</summary>
static class ChapterPackBanner
{
    public const string PathFormat = "ShopChapterPack/{0}";

    const string Family = "ShopChapterPack/Chapter";

    /// <summary>
    /// What follows the family's name picks the land: "ShopChapterPack/Chapter3" is built with
    /// "strip-3".
    /// </summary>
    public static void Register() => Templates.RegisterFamily(Family, static key => Build($"strip-{key[Family.Length..]}"));

    static Group Build(string land)
    {
        var banner = new Group("Banner")
        {
            Anchor = Anchor.Stretch, Clips = true, ClipRadius = 32,
            Children =
            [
                new UiObject("Light", static (c, box) => c.Glow(box.MidX, box.MidY + 30, 230, Palette.GoldLight.Fade(.85f))) { Anchor = Anchor.Stretch },
                new Image("wrapped-gift", 210) { Anchor = Anchor.Bottom, Y = 26, IsLifted = true },
                new Stage { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom, Children = [Actor.Build(Heroes.Picture("-cheer"), 230, -250, 26)] },
            ],
        };
        Landscape.LayBehind(banner, land, 210);
        return banner;
    }
}
