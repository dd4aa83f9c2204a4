/*
 * Unlocks the welcomes that are due, announces one of them, and looks up the days and the store
 * pack of a group. Begin records each due group with the player first, because the checks for news
 * read that record, and then asks for at most one popup.
 */
namespace Game.Offers;

/// <summary>The warm welcomes: up to three, each from its chapter on.</summary>
static class NewbieManager
{
    public static void Begin()
    {
        var player = Globals.PlayerInfo;
        int? news = null;
        foreach (var offer in HomeOffers.Of(GeneralFeature.NewbiePack).Where(HomeOffers.IsDue))
        {
            if (PackOf(offer.GroupID) is null)
            {
                Log.Error("NewbieManager: Error group");
                continue;
            }
            player.NewbieUnlockGroup(offer.GroupID, offer.Duration);
            // A later match overwrites an earlier one, so of several new welcomes the last is
            // announced.
            if (player.NewbieFindByGroupId(offer.GroupID, out var welcome) && !welcome.IsShowedUnlock() && !welcome.IsPurchased && !welcome.IsExpired()) news = offer.GroupID;
        }
        if (news is { } group)
            UnlockPopup.Instance?.ShowEventUnlockPopup(EventIds.NewbiePackage, nameof(UINameType.Page_NewbiePopup), player.NewbieTriggerUnlock, screen => screen.Require<NewbiePopup>().Show(group));
    }

    /// <summary>What the store sells a welcome as.</summary>
    public static ShopPackData? PackOf(int group) => DaysOf(group).Select(static day => Database.AllShopPacks.GetValueOrDefault(day.Pack_ID)).LastOrDefault(static pack => pack is { IsIap: true });
    /// <summary>
    /// An unknown group gives an empty list, from which PackOf makes null.
    /// </summary>
    public static List<NewbiePackData> DaysOf(int group) => Database.AllNewbiePackData.GetValueOrDefault(group) ?? [];
}
