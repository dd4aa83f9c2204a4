namespace Game.Shop;

/// <summary>Packs that the store sells.</summary>
public static class StorePurchase
{
    static bool _isBuying;

    static StorePurchase() => Engine.Changed += static () => _isBuying = false;

    /// <summary>Lets the player buy the pack and delivers it. False when nothing was bought, or another purchase is still under way.</summary>
    /// <param name="isStillSold">For what is worth nothing after its end.</param>
    public static async Task<bool> Buy(ShopPackData pack, Func<bool>? isStillSold = null)
    {
        if (_isBuying) return false;
        if (!IAPManager.IsTillOpen)
        {
            ToastNotification.Show(GameMessageType.Toast, "SHOP/Offline", 2);
            return false;
        }
        _isBuying = true;
        var isBought = false;
        // The store goes on when the screen that asked is closed meanwhile, and what was paid for is delivered.
        await Frame.Run(async () =>
        {
            try { isBought = await IAPManager.Buy(pack.IapProductId, isStillSold); }
            finally { _isBuying = false; }
            if (isBought) Deliver(pack.IapProductId);
        });
        // Such a screen hears no more of it.
        await Frame.Next();
        return isBought;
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
        Globals.PlayerInfo.PlayerData.HasPurchaseAnyIap = true;
        Globals.PlayerInfo.SavePlayerData();
        // What was paid for survives whatever comes next.
        SaveManager.Instance.ContinueSaveLocal();
    }
}
