namespace WendleServices;

/// <summary>Sells the packs that cost more than game money.</summary>
public interface IStore
{
    StoreProduct? Find(string productId);

    /// <summary>Lets the player confirm. True when the product is theirs.</summary>
    Task<bool> Buy(StoreProduct product);
}
