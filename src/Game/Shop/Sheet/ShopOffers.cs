namespace Game.Shop;

/// <summary>
/// What a section of the shop offers now: of each group the first pack that the player can still buy. Those that come and
/// go take turns: each day, week or month has an order of its own.
/// </summary>
public static class ShopOffers
{
    public static List<ShopPackData> Of(ShopCategory category)
    {
        var offers = new List<ShopPackData>();
        foreach (var group in Database.AllShopPacks.Values.Where(static pack => pack.IsActive).GroupBy(static pack => pack.GroupId))
            foreach (var pack in InTurn(group.TakeWhile(pack => pack.Category == category), category))
            {
                pack.CheckResetClaimCountNextDay();
                if (!pack.IsUnlocked() || !pack.CanPurchasedToday()) continue;
                offers.Add(pack);
                break;
            }
        return offers;
    }

    static IEnumerable<ShopPackData> InTurn(IEnumerable<ShopPackData> packs, ShopCategory category)
    {
        if (category != ShopCategory.TimedPack || packs.ToArray() is not [var first, _, ..] turns) return packs;
        // The same one until the period ends, whatever else happens.
        new Random(DateOnly.FromDateTime(ShopRefreshTime.BeginningOf(first.RefreshType)).DayNumber * 397 + first.GroupId).Shuffle(turns);
        return turns;
    }

    /// <summary>Pays and gives. False when nothing was bought.</summary>
    public static async Task<bool> Buy(ShopPackData pack)
    {
        pack.CheckResetClaimCountNextDay();
        if (!pack.IsUnlocked() || !pack.CanPurchasedToday()) return false;
        if (pack.IsIap && !pack.HasFreeClaimable()) return await StorePurchase.Buy(pack);
        if (!pack.HasFreeClaimable())
        {
            if (!pack.IngameCurrencyCost.IsEnough()) return false;
            pack.IngameCurrencyCost.Cost(pack.GetPlacement());
        }
        pack.Claim();
        return true;
    }

    public static bool IsInReach(ShopPackData pack) => !pack.IsIap || pack.HasFreeClaimable() || IAPManager.IsTillOpen;

    public static bool IsEnough(ShopPackData pack) => pack.IsIap || pack.HasFreeClaimable() || pack.IngameCurrencyCost.IsEnough();
}
