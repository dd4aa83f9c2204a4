/*
 * Answers each delivery request with a handle that is finished already, so callers run their usual
 * path without waiting for anything.
 */
namespace Game;

/// <summary>All content came with the program: there is nothing to fetch.</summary>
public sealed class LocalContent : IContentDelivery, IAssetPacks
{
    public DeliveryHandle<IReadOnlyList<string>> CheckForCatalogUpdates() => Done<IReadOnlyList<string>>([]);
    public DeliveryHandle<bool> UpdateCatalogs(IReadOnlyList<string> catalogs) => Done(true);
    public DeliveryHandle<bool> CleanBundleCache() => Done(false);
    public DeliveryHandle<long> GetDownloadSize(IReadOnlyList<string> keys) => Done(0L);
    public DeliveryHandle<bool> DownloadDependencies(IReadOnlyList<string> keys) => Done(true);

    /// <summary>
    /// Lets PlayAssetDeliveryHandler return before it asks for names or starts a download.
    /// </summary>
    public bool CoreDownloaded => true;
    public IReadOnlyList<string> CoreNames => [];
    /// <summary>
    /// TryDownloadPacksAsync catches just this type and takes it as leave to go on.
    /// </summary>
    public void Download(IReadOnlyList<string> names, Action<AssetPackReport> report) => throw new InvalidOperationException("this program came whole");
    public string? GetPath(string name) => null;
    public Task<bool> RequestMobileData() => Task.FromResult(false);

    /// <summary>
    /// A new handle for each call, as callers release theirs.
    /// </summary>
    static DeliveryHandle<T> Done<T>(T result) => new(Task.FromResult((true, result))) { PercentComplete = 1 };
}
