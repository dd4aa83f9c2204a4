namespace Game.Shop;

/// <summary>Packs that the store sells.</summary>
public static class StorePurchase
{
    static bool _isBuying;

    static StorePurchase() => Engine.Changed += static () => _isBuying = false;

    /// <summary>Lets the player buy the pack and delivers it. False when nothing was bought, or another purchase is still under way.</summary>
    public static async Task<bool> Buy(ShopPackData pack)
    {
        if (_isBuying) return false;
        _isBuying = true;
        try
        {
            if (!await IAPManager.Buy(pack.IapProductId)) return false;
        }
        finally
        {
            _isBuying = false;
        }
        Deliver(pack.IapProductId);
        return true;
    }

    /// <summary>Gives every pack that is sold as this product.</summary>
    public static void Deliver(string productId)
    {
        if (productId == "")
        {
            Log.Error("The store delivered a product without a name");
            return;
        }
        foreach (var pack in Database.AllShopPacks.Values.Where(pack => pack.IsIap && pack.IapProductId == productId).ToArray())
        {
            pack.Claim();
            QuestSystemManager.EnqueueIAPPurchase(pack.Id);
        }
    }
}
