/*
 * Waits at home for a quiet moment, picks a parcel by the logic that was asked for, and pushes its
 * popup. CheckShow ends when that popup is gone, so a caller that awaits it can go on with the
 * next thing. VerifyPack decides what may be offered at all.
 */
namespace Game.Shop;

/// <summary>Picks the chapter's parcel that the home offers, and shows it as soon as nothing else is open.</summary>
public static class ChapterPackOfferService
{
    /// <summary>
    /// Evaluated anew each time it is walked through, so the packs are checked at that moment.
    /// </summary>
    static IEnumerable<ShopPackData> Offered => Database.AllShopPacks.Values.Where(VerifyPack);

    public static async Task CheckShow(PostHomeOpenScreens home)
    {
        var logic = PostHomeOpenScreens.ChapterPackOffer;
        if (logic == ChapterPackOfferLogic.None) return;
        await Frame.Seconds(1);
        await Frame.Until(home.CheckForPageReady);
        if (!HomeNews.HasRoomForOffer) return;
        // Cleared before the search, so the request is used up even if the shop is locked or no
        // pack fits. Without room for an offer the method has returned earlier, and the request
        // stays.
        PostHomeOpenScreens.SetShouldOfferChapterPack(ChapterPackOfferLogic.None);
        if (!Globals.PlayerInfo.IsFeatureUnlocked("Shop") || Find(logic) is not { } pack) return;
        HomeNews.TellOffer();
        GameScreen? offer = null;
        home.Navigator.Push<GameScreen>(UINameType.Modal_ChapterPackOffer, 0, screen =>
        {
            offer = screen;
            screen.Require<ChapterPackOffer>().UpdateInfo(pack);
        });
        await Frame.Until(() => !offer.Exists());
    }

    public static bool VerifyPack(ShopPackData pack)
    {
        // Comes first, so that the day's count is up to date when CanPurchasedToday is asked.
        pack.CheckResetClaimCountNextDay();
        return pack is { IsActive: true, Category: ShopCategory.ChapterPack } && pack.IsUnlocked() && pack.CanPurchasedToday();
    }

    /// <summary>
    /// Null when no pack fits.
    /// </summary>
    public static ShopPackData? Find(ChapterPackOfferLogic logic) => logic switch
    {
        ChapterPackOfferLogic.LowestPrice => Sold().MinBy(static pack => IAPManager.GetPrice(pack.IapProductId)),
        ChapterPackOfferLogic.HighestPrice => Sold().MaxBy(static pack => IAPManager.GetPrice(pack.IapProductId)),
        ChapterPackOfferLogic.New => Offered.FirstOrDefault(static pack => pack.UnlockAtChapter == Globals.PlayerInfo.GetMainCampaignProgress()),
        // The last of those that opened last.
        ChapterPackOfferLogic.Newest => Offered.Reverse().MaxBy(static pack => pack.UnlockAtChapter),
        _ => null,
    };

    /// <summary>
    /// A negative price leaves the pack out, or it would win as the lowest: of -1, 2 and 5,
    /// LowestPrice takes 2.
    /// </summary>
    static IEnumerable<ShopPackData> Sold() => Offered.Where(static pack => IAPManager.GetPrice(pack.IapProductId) >= 0);
}
