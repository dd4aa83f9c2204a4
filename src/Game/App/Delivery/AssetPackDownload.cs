/*
 * Turns the store's reports into one bool for PlayAssetDeliveryHandler, which passes Take as the
 * callback and awaits Result: true lets the game go on, false counts as a failed attempt. Reports
 * first feed the progress; then the status may settle the result, while states such as Pending
 * change nothing more.
 */
namespace Game;

/// <summary>One attempt to get some packs, as told by the store's reports. The first final word counts.</summary>
sealed class AssetPackDownload(IAssetPacks packs, IProgress<float>? progress)
{
    /// <summary>
    /// Keeps the waiting code from running inside the store's callback.
    /// </summary>
    readonly TaskCompletionSource<bool> _result = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly Dictionary<string, ulong> _sizes = [], _downloaded = [];

    public Task<bool> Result => _result.Task;

    public void Take(AssetPackReport report)
    {
        // 0 means unknown and must not wipe out a size already told.
        if (report.Size > 0) _sizes[report.Name] = report.Size;
        _downloaded[report.Name] = report.Downloaded;
        ShowProgress();
        switch (report.Status)
        {
            case AssetPackStatus.Unknown:
                End(true, $"Pack '{report.Name}' status unknown. App may not have been installed via Google Play.");
                break;
            case AssetPackStatus.Completed when packs.GetPath(report.Name) is null:
                End(false, $"Pack '{report.Name}' completed but path not found on device.");
                break;
            // One finished pack isn't enough: the wait goes on until the whole core is there.
            case AssetPackStatus.Completed when packs.CoreDownloaded:
                _result.TrySetResult(true);
                break;
            case AssetPackStatus.Failed:
                End(false, $"Pack '{report.Name}' failed.");
                break;
            case AssetPackStatus.Canceled:
                End(false, $"Pack '{report.Name}' download canceled.");
                break;
            case AssetPackStatus.WaitingForWifi:
                Frame.Run(AskForMobileData);
                break;
        }
    }

    async Task AskForMobileData()
    {
        // Consent settles nothing; later reports do that.
        if (!await packs.RequestMobileData()) End(true, "Mobile data request denied — proceeding without packs.");
    }

    void End(bool result, string why)
    {
        PlayAssetDeliveryHandler.Warn(why);
        _result.TrySetResult(result);
    }

    void ShowProgress()
    {
        var size = _sizes.Values.Aggregate(0ul, static (sum, part) => sum + part);
        // With sizes 100 and 300, of which 50 and 150 are fetched, this gives 200 / 400 = 0.5.
        if (size > 0) progress?.Report((float)_downloaded.Values.Aggregate(0ul, static (sum, part) => sum + part) / size);
    }
}
