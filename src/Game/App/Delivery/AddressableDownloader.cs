/*
 * Drives the content delivery through handles: each step or attempt starts one, awaits it and
 * releases it in a finally block, also after an error or a cancellation. ClearOrphanDataAsync
 * turns the failure of a step into a warning and goes on, so the start survives a missing network.
 * The size and download methods repeat a failed attempt after a pause and throw an IOException
 * when the attempts are used up, which DownloadGroupsAsync passes on to its caller. Each catch
 * lets OperationCanceledException by, so a cancellation ends the work instead of counting as a
 * failed attempt.
 */
namespace Game;

/// <summary>Keeps the fetched content up to date, and fetches more of it with patience. What fails is logged and never stops the start.</summary>
public sealed class AddressableDownloader(int maxRetries, int retryDelayMs)
{
    /// <summary>
    /// A double, so that the bytes are divided with their fraction: 1,572,864 bytes are shown as
    /// 1.50 MB.
    /// </summary>
    const double Megabyte = 1_048_576;

    readonly PlayAssetDeliveryHandler _padHandler = new(maxRetries, retryDelayMs);

    /// <summary>Who delivers; all instances share it.</summary>
    public static IContentDelivery Delivery { get; set; } = new LocalContent();

    /// <summary>Updates the catalogues, then deletes whatever they no longer name.</summary>
    public async Task ClearOrphanDataAsync(CancellationToken cancellation = default)
    {
        Say("Cleaning up old data...");
        // The update comes before the cleaning: only the new catalogues show which bundles have
        // lost their last mention. A failed check returns an empty list, so the update is skipped
        // and the cleaning still runs.
        if (await FindUpdates(cancellation) is { Count: > 0 } catalogs) await Update(catalogs, cancellation);
        await Clean(cancellation);
    }

    /// <param name="progress">0 to 1.</param>
    public Task WaitForFastFollowPacksAsync(IProgress<float>? progress, CancellationToken cancellation = default) => _padHandler.WaitForFastFollowPacksAsync(progress, cancellation);

    /// <summary>Bytes that are still to be fetched.</summary>
    public async Task<long> GetDownloadSizeWithRetryAsync(IReadOnlyList<string> keys, CancellationToken cancellation = default)
    {
        // maxRetries counts the repeats, not the attempts: 3 allows four attempts with three
        // pauses between them.
        for (var attempt = 0; attempt <= maxRetries; attempt++)
        {
            if (attempt > 0) await Pause(cancellation);
            DeliveryHandle<long>? handle = null;
            try
            {
                cancellation.ThrowIfCancellationRequested();
                handle = Delivery.GetDownloadSize(keys);
                // A cancellation ends this wait, not the operation behind it. A result without
                // success throws nothing and falls through to the next attempt.
                var (succeeded, size) = await handle.Task.WaitAsync(cancellation);
                if (succeeded) return size;
            }
            catch (Exception error) when (error is not OperationCanceledException) { Warn($"Can't tell the size (attempt {attempt + 1}): {error.Message}"); }
            finally { handle?.Release(); }
        }
        throw new IOException("[AddressableDownloader] The size of the download can't be found out. Please check the network.");
    }

    /// <param name="progress">0 to 1.</param>
    public async Task ExecuteDownloadWithRetryAsync(IReadOnlyList<string> keys, IProgress<float>? progress = null, CancellationToken cancellation = default)
    {
        for (var attempt = 0; attempt <= maxRetries; attempt++)
        {
            if (attempt > 0) await Pause(cancellation);
            DeliveryHandle<bool>? handle = null;
            try
            {
                cancellation.ThrowIfCancellationRequested();
                handle = Delivery.DownloadDependencies(keys);
                // Progress has to be polled, as the handle doesn't announce changes. IsDone is
                // also true for an operation that threw; the await below then raises its error,
                // and the catch turns it into a failed attempt.
                while (!handle.IsDone)
                {
                    progress?.Report(handle.PercentComplete);
                    await Frame.Next(cancellation);
                }
                if ((await handle.Task).Succeeded)
                {
                    progress?.Report(1);
                    Say("The download has succeeded.");
                    return;
                }
                Warn($"The download failed (attempt {attempt + 1}). Trying again...");
            }
            catch (Exception error) when (error is not OperationCanceledException) { Warn($"The download failed: {error.Message}"); }
            finally { handle?.Release(); }
        }
        throw new IOException("[AddressableDownloader] The download failed for the network's sake. Please try again later.");
    }

    /// <param name="progress">0 to 1.</param>
    public async Task DownloadGroupsAsync(IReadOnlyList<string>? groupNames, IProgress<float>? progress = null, CancellationToken cancellation = default)
    {
        if (groupNames is null or []) return;
        var size = await GetDownloadSizeWithRetryAsync(groupNames, cancellation);
        if (size == 0)
        {
            progress?.Report(1);
            Say("Everything is there already.");
            return;
        }
        Say(string.Create(CultureInfo.InvariantCulture, $"Downloading {size / Megabyte:F2} MB"));
        await ExecuteDownloadWithRetryAsync(groupNames, progress, cancellation);
    }

    /// <summary>
    /// An empty list stands for no updates as well as for a failed check; the caller treats both
    /// alike.
    /// </summary>
    static async Task<IReadOnlyList<string>> FindUpdates(CancellationToken cancellation)
    {
        DeliveryHandle<IReadOnlyList<string>>? check = null;
        try
        {
            check = Delivery.CheckForCatalogUpdates();
            var (succeeded, catalogs) = await check.Task.WaitAsync(cancellation);
            if (succeeded && catalogs.Count > 0)
            {
                Say($"{catalogs.Count} catalogues to update.");
                return catalogs;
            }
            Say("All catalogues are up to date.");
        }
        catch (Exception error) when (error is not OperationCanceledException) { Warn($"Checking the catalogues: {error.Message}"); }
        finally { check?.Release(); }
        return [];
    }

    static async Task Update(IReadOnlyList<string> catalogs, CancellationToken cancellation)
    {
        DeliveryHandle<bool>? update = null;
        try
        {
            update = Delivery.UpdateCatalogs(catalogs);
            if ((await update.Task.WaitAsync(cancellation)).Succeeded) Say("The catalogues were updated.");
            else Warn("The catalogues were not updated.");
        }
        catch (Exception error) when (error is not OperationCanceledException) { Warn($"Updating the catalogues: {error.Message}"); }
        finally { update?.Release(); }
    }

    static async Task Clean(CancellationToken cancellation)
    {
        DeliveryHandle<bool>? cleaning = null;
        try
        {
            cleaning = Delivery.CleanBundleCache();
            // Two answers come back: whether the operation succeeded, and whether anything was
            // deleted. LocalContent gives true and false, which logs that there is no old data.
            var (succeeded, cleaned) = await cleaning.Task.WaitAsync(cancellation);
            if (succeeded) Say(cleaned ? "Old data was deleted." : "There is no old data to delete.");
        }
        catch (Exception error) when (error is not OperationCanceledException) { Warn($"Cleaning up: {error.Message}"); }
        finally { cleaning?.Release(); }
    }

    /// <summary>
    /// The d keeps the fraction: 2500 ms become 2.5 s, where whole numbers would give 2.
    /// </summary>
    async Task Pause(CancellationToken cancellation) => await Frame.RealSeconds(retryDelayMs / 1000d, cancellation);

    static void Say(string text) => Log.Info($"[AddressableDownloader] {text}");
    static void Warn(string text) => Log.Warning($"[AddressableDownloader] {text}");
}
