/*
 * Tests the downloader and the asset packs against scripted answers. The test class is itself the
 * content server and the pack store: its constructor installs it in two static properties, and
 * Dispose puts local content back. Expect queues the answers, each request takes the next one, and
 * the log lines, the elapsed time and the emptied queue show what the downloader did. Finish steps
 * the engine until a task ends, because the retry pauses run on engine time.
 */
namespace Game.Tests.App;

/// <summary>Content that comes from a server or a store, in good and bad weather.</summary>
public sealed class DeliveryTests : IDisposable, IContentDelivery, IAssetPacks
{
    readonly TestEngine _game = new();
    readonly List<string> _log = [];
    readonly List<Func<bool>> _isHeld = [];
    readonly Queue<string> _answers = [];
    readonly AddressableDownloader _downloader = new(maxRetries: 3, retryDelayMs: 2000);

    public DeliveryTests()
    {
        (AddressableDownloader.Delivery, PlayAssetDeliveryHandler.Packs) = (this, this);
        Log.Written += Note;
    }

    /// <summary>
    /// The delivery, the packs and the log event are static and outlive this object, so they must
    /// be reset or later tests would talk to it.
    /// </summary>
    public void Dispose()
    {
        (AddressableDownloader.Delivery, PlayAssetDeliveryHandler.Packs) = (new LocalContent(), new LocalContent());
        Log.Written -= Note;
        _game.Dispose();
    }

    [Theory]
    [InlineData("nothing, clean", "up to date", "no old data")]
    [InlineData("news, ok, cleaned", "2 catalogues", "were updated", "was deleted")]
    [InlineData("news, fail, fail", "2 catalogues", "not updated")]
    [InlineData("throw, clean", "Checking the catalogues: broken", "no old data")]
    [InlineData("nothing, throw", "up to date", "Cleaning up: broken")]
    public void Catalogues_are_brought_up_to_date_whatever_fails(string answers, params string[] said)
    {
        Expect(answers);
        Finish(_downloader.ClearOrphanDataAsync());
        // The first log line isn't compared; the count makes sure that nothing else is said, as
        // when a failed clean-up passes without a word.
        Assert.Equal(said.Length, _log.Count - 1);
        Assert.All(said.Zip(_log.Skip(1)), pair => Assert.Contains(pair.First, pair.Second));
    }

    [Fact]
    public void Downloads_are_tried_four_times()
    {
        // The first four answers go to the size request and the last four to the download; each
        // succeeds on its fourth try.
        Expect("fail, throw, fail, 3000000, fail, throw, fail, ok");
        var began = Time.UnscaledNow;
        Finish(_downloader.DownloadGroupsAsync(["music"]));
        Assert.InRange(Time.UnscaledNow - began, 12, 12.5); // three pauses each
        // 3,000,000 / 1,048,576 is 2.86.
        Assert.Contains(_log, line => line.Contains("2.86 MB"));

        // A size of zero ends the work there: a download request would find the queue empty and
        // throw.
        Expect("0");
        Finish(_downloader.DownloadGroupsAsync(["music"]));
        Assert.Contains("there already", _log[^1]);

        Expect("fail, fail, fail, fail");
        var hopeless = _downloader.GetDownloadSizeWithRetryAsync(["music"]);
        _game.Step(700);
        // The handles only report failure, yet after the fourth one the task ends with an
        // IOException.
        Assert.IsType<IOException>(hopeless.Exception!.InnerException);
    }

    [Theory]
    [InlineData("Downloading Completed", 1)]
    [InlineData("Unknown", 1)]
    [InlineData("unavailable", 1)]
    [InlineData("WaitingForWifi", 1)] // the player says no
    [InlineData("Failed, Canceled, Downloading Completed", 3)]
    [InlineData("Failed, Failed, Failed, Failed", 4)]
    public void The_game_goes_on_with_or_without_its_packs(string answers, int attempts)
    {
        // A comma separates attempts, a space the reports within one attempt: the first case is
        // one attempt with two reports.
        Expect(answers);
        var waiting = _downloader.WaitForFastFollowPacksAsync(null);
        _game.Step(400);
        Assert.True(waiting.IsCompletedSuccessfully);
        Assert.Equal(attempts - 1, _log.Count(line => line.Contains("Retrying")));
        // An empty queue, with no extra request, proves the number of attempts.
        Assert.Empty(_answers);
    }

    void Expect(string answers)
    {
        foreach (var answer in answers.Split(", ")) _answers.Enqueue(answer);
    }

    void Finish(Task work)
    {
        for (var i = 0; i < 1000 && !work.IsCompleted; i++) _game.Step();
        Assert.True(work.IsCompletedSuccessfully, work.Exception?.ToString() ?? "It never ended");
        Assert.Empty(_answers);
        // Each handle given out must have been released by the time the work ends, after failures
        // too.
        Assert.DoesNotContain(_isHeld, isHeld => isHeld());
    }

    void Note(LogLevel level, string text) => _log.Add(text);

    DeliveryHandle<T> Answer<T>(Func<string, T> read)
    {
        // Throws when the queue is empty, so a request that the script doesn't expect can't pass
        // unseen.
        var answer = _answers.Dequeue();
        // There are two ways to fail: a task that faults, and one that completes but carries
        // false. Other words count as success and are turned into a value by read.
        var handle = new DeliveryHandle<T>(answer switch
        {
            "throw" => Task.FromException<(bool, T)>(new IOException("broken")),
            "fail" => Task.FromResult((false, default(T)!)),
            _ => Task.FromResult((true, read(answer))),
        });
        _isHeld.Add(() => handle.IsValid);
        return handle;
    }

    DeliveryHandle<IReadOnlyList<string>> IContentDelivery.CheckForCatalogUpdates() => Answer<IReadOnlyList<string>>(static answer => answer == "news" ? ["art", "music"] : []);
    DeliveryHandle<bool> IContentDelivery.UpdateCatalogs(IReadOnlyList<string> catalogs) => Answer(static _ => true);
    DeliveryHandle<bool> IContentDelivery.CleanBundleCache() => Answer(static answer => answer == "cleaned");
    DeliveryHandle<long> IContentDelivery.GetDownloadSize(IReadOnlyList<string> keys) => Answer(long.Parse);
    DeliveryHandle<bool> IContentDelivery.DownloadDependencies(IReadOnlyList<string> keys) => Answer(static _ => true);

    public bool CoreDownloaded { get; private set; }
    IReadOnlyList<string> IAssetPacks.CoreNames => ["core"];
    string? IAssetPacks.GetPath(string name) => name;
    /// <summary>
    /// The player refuses mobile data, so waiting for Wi-Fi ends without the pack.
    /// </summary>
    Task<bool> IAssetPacks.RequestMobileData() => Task.FromResult(false);

    void IAssetPacks.Download(IReadOnlyList<string> names, Action<AssetPackReport> report)
    {
        var answer = _answers.Dequeue();
        if (answer == "unavailable") throw new InvalidOperationException("no store");
        foreach (var status in answer.Split(' ').Select(Enum.Parse<AssetPackStatus>))
        {
            // Follows the latest report, so only an attempt that ends in Completed leaves it true.
            CoreDownloaded = status == AssetPackStatus.Completed;
            report(new("core", status, 100, 50));
        }
    }
}
