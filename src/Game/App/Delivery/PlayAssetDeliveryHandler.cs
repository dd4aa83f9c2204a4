namespace Game;

/// <summary>Waits for the parts of the game that a store brings after the installation. Without a store, or after enough failures, the game goes on.</summary>
public sealed class PlayAssetDeliveryHandler(int maxRetries, int retryDelayMs)
{
    /// <summary>Who delivers; all instances share it.</summary>
    public static IAssetPacks Packs { get; set; } = new LocalContent();

    /// <param name="progress">0 to 1.</param>
    public async Task WaitForFastFollowPacksAsync(IProgress<float>? progress, CancellationToken cancellation = default)
    {
        if (Packs.CoreDownloaded)
        {
            progress?.Report(1);
            return;
        }
        var names = Packs.CoreNames;
        if (names.Count == 0)
        {
            Warn("No fast-follow pack names returned. PlayCore Plugin may not be installed.");
            progress?.Report(1);
            return;
        }
        Say($"Waiting for {names.Count} pack(s): {string.Join(", ", names)}");
        for (var attempt = 0; attempt <= maxRetries; attempt++)
        {
            cancellation.ThrowIfCancellationRequested();
            if (await TryDownloadPacksAsync(names, progress, cancellation)) break;
            if (attempt == maxRetries) break;
            Say($"Retrying ({attempt + 1}/{maxRetries})...");
            await Frame.RealSeconds(retryDelayMs / 1000d, cancellation);
        }
        progress?.Report(1);
        Say("Fast-follow packs ready.");
    }

    /// <returns>Whether the game may go on: the packs are there, or will never come this way.</returns>
    public async Task<bool> TryDownloadPacksAsync(IReadOnlyList<string> packNames, IProgress<float>? progress = null, CancellationToken cancellation = default)
    {
        var download = new AssetPackDownload(Packs, progress);
        try { Packs.Download(packNames, download.Take); }
        catch (InvalidOperationException error)
        {
            Warn($"Asset packs are unavailable: {error.Message}");
            return true;
        }
        return await download.Result.WaitAsync(cancellation);
    }

    static void Say(string text) => Log.Info($"[PlayAssetDeliveryHandler] {text}");
    internal static void Warn(string text) => Log.Warning($"[PlayAssetDeliveryHandler] {text}");
}
