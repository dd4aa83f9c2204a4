namespace Game;

/// <summary>Where art and screens come from when they lie on a server.</summary>
public interface IContentDelivery
{
    /// <summary>The catalogues that the server has in a newer version.</summary>
    DeliveryHandle<IReadOnlyList<string>> CheckForCatalogUpdates();
    DeliveryHandle<bool> UpdateCatalogs(IReadOnlyList<string> catalogs);
    /// <summary>Deletes what no catalogue names any more. Its result says whether there was anything.</summary>
    DeliveryHandle<bool> CleanBundleCache();
    /// <summary>Bytes that are still to be fetched.</summary>
    DeliveryHandle<long> GetDownloadSize(IReadOnlyList<string> keys);
    DeliveryHandle<bool> DownloadDependencies(IReadOnlyList<string> keys);
}
