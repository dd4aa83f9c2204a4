namespace WendleServices;

/// <summary>Sells the packs that cost more than game money.</summary>
public interface IStore
{
    StoreProduct? Find(string productId);

    /// <summary>Lets the player confirm. True when the product is theirs.</summary>
    /// <param name="isStillSold">To be asked before anything is paid: an offer may end while the player thinks about it.</param>
    Task<bool> Buy(StoreProduct product, Func<bool> isStillSold);
}
