/*
 * Fetches the list of films, keeps their files in the player's folder and plays them in turn.
 * BVManager calls Init when its provider has started; Initialize then asks for the list, and
 * Process removes old films, loads missing ones and marks which lines can be shown. After that
 * Show picks the next ready line and Play starts it, Click leads to its app, and Hide lets go of
 * the box, button and player. _currentLine links these: Show moves it, and Click follows the line
 * that it points to.
 */
using BrelvoInternal;
using Newtonsoft.Json;

/// <summary>
/// Shows a short film about another app of the publisher, and leads to that app's page when it is tapped. The films are
/// loaded once, at the start; without an address to ask there are none.
/// </summary>
public sealed class CrossPromoService
{
    public const string FilePrefix = "crosspromo_";
    const string OldFilePrefix = "orvpromo_";
    const string Place = "crosspromo";
    const string StorePage = "https://play.google.com/store/apps/details?id=";
    const int MaxAdvances = 100, RequestTimeout = 3, TrackingTimeout = 5, ClickIdLength = 10;
    const string ClickIdLetters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    CrossPromoResponseLine[] _lines = [];
    /// <summary>
    /// The ids of the films that lay in the folder before the list was asked for, without prefix
    /// and ending.
    /// </summary>
    string[] _cachedExternalIds = [];
    /// <summary>
    /// _wasInitialized is set when the start begins and bars a second one. _isInitialized is set
    /// when the answer has been worked through, and opens Show.
    /// </summary>
    bool _wasInitialized, _isInitialized, _isClickProcessing;
    int _currentLine = -1;
    string _skadData = "";
    UiObject? _box;
    Button? _button;
    VideoPlayer? _player;

    static CrossPromoService() => Engine.Changed += static () => Instance = new();

    public static CrossPromoService Instance { get; private set; } = new();

    static BVManager Manager => BVManager.Instance;

    public void Init()
    {
        if (_wasInitialized)
        {
            Log.Info("[CrossPromo] init was started earlier.");
            return;
        }
        _wasInitialized = true;
        Frame.Run(Initialize);
    }

    /// <summary>
    /// Needs a line whose film is on the disk and whose app isn't installed. Premium players see
    /// none.
    /// </summary>
    public bool IsAvailable() => _isInitialized && !Manager.IsPremium && _lines.Any(line => line.IsReady());

    public void Show(UiObject? promoBox, Button? button, VideoPlayer? player)
    {
        if (!_isInitialized)
        {
            Log.Warning("[CrossPromo] service not initialized.");
            return;
        }
        if (promoBox is null || button is null || player is null)
        {
            Log.Error("[CrossPromo][Show] Invalid arguments.");
            return;
        }
        (_box, _button, _player) = (promoBox, button, player);
        if (!IsAvailable()) return;

        _skadData = "";
        for (var i = 0; i < MaxAdvances; i++)
        {
            // Goes round: with 3 lines, 2 is followed by (2 + 1) % 3 = 0. IsAvailable has found a
            // ready line, so the length isn't 0, and in a list of up to 100 lines one round meets
            // it.
            _currentLine = (_currentLine + 1) % _lines.Length;
            if (_lines[_currentLine].IsReady()) break;
        }
        var line = _lines[_currentLine];
        try { Play(line, promoBox, button, player); }
        catch (Exception error) { HandleError($"[Show] Message: {error.Message}, stacktrace: {error.StackTrace}", line.ExternalId); }
    }

    public void Hide()
    {
        // Works without an earlier Show too, as the three fields are null then.
        if (_button is not null) _button.OnClick = null;
        _player?.Stop();
        if (_box is not null) _box.Active = false;
        (_box, _button, _player) = (null, null, null);
    }

    public void Click()
    {
        if (_box is not { Active: true } || _isClickProcessing || _lines.Length == 0) return;
        _isClickProcessing = true;
        // Taken now, because Show may move _currentLine while the click is still being followed.
        var line = _lines[_currentLine];
        Frame.Run(async () =>
        {
            try { await Follow(line); }
            finally { _isClickProcessing = false; }
        });
    }

    public void OnVideoPlayerError(VideoPlayer player, string message)
    {
        Log.Error($"[CrossPromo] {message}");
        // The box goes, but the fields stay for Hide to clear. Click does nothing while the box is
        // off.
        if (_box is not null) _box.Active = false;
        Track("cross_error", message);
    }

    void Play(CrossPromoResponseLine line, UiObject box, Button button, VideoPlayer player)
    {
        player.Stop();
        player.Source = new FileSystemService(line.GetLocalName()).FullPath;
        // A click on the film before may still wait for its request; it mustn't block this one.
        _isClickProcessing = false;
        button.OnClick = Click;
        box.Active = true;
        // Asked after the box was switched on, since the player may lie inside it. If it is still
        // inactive, nothing is played and no impression is counted.
        if (!player.ActiveInHierarchy)
        {
            var reasons = "player is inactive in the hierarchy; " + (player.Active ? "" : "player is inactive; ");
            Log.Warning($"[CrossPromo][Show] Cannot Play VideoPlayer. Reason: {reasons}");
            Track("cross_error", "Show failed. " + reasons);
            return;
        }
        Track("cross_show", line.AppTitle, line.ExternalId);
        Log.Info($"[CrossPromo] Show: {line.AppTitle} - {line.ExternalId}");
        if (line.HasCatalog) Manager.TrackCatalogueOffer(Place);
        // Runs on its own, so the film doesn't wait for the request.
        Frame.Run(() => TrackImpression(line));
        player.Play();
    }

    async Task TrackImpression(CrossPromoResponseLine line)
    {
        var (text, error) = await NetworkService.GetAsString(line.ImpressionUrl, TrackingTimeout);
        if (error != "") Log.Warning($"[CrossPromo] TrackImpression NetworkError: {error}");
        else if ((_skadData = text) != "") Log.Info($"[CrossPromo]: {_skadData}");
    }

    static async Task Follow(CrossPromoResponseLine line)
    {
        Track("cross_click", line.AppTitle, line.ExternalId);
        // A catalogue that opens ends the click here. Otherwise the way through the web follows.
        if (line.HasCatalog && Manager.ShowCatalogue(Place, line.CatalogParams)) return;
        var clickId = new string(Random.Shared.GetItems<char>(ClickIdLetters, ClickIdLength));
        Track("cross_click_id", clickId, line.ExternalId);
        // The request only reports the click: where it redirects to isn't loaded, and the page
        // opens even if it fails. The id is joined with "&", so ClickUrl must bring its own "?".
        await NetworkService.GetAsString($"{line.ClickUrl}&click_id={clickId}", TrackingTimeout, follows: false);
        Engine.Current.Platform.OpenAddress(line.ResultUrl is { Length: > 0 } result ? result : StorePage + Uri.EscapeDataString(line.AppStoreId));
    }

    // ---- the start ----

    async Task Initialize()
    {
        // Without an address _isInitialized stays false, and Show does no more than log a warning.
        if (Manager.PromotionAddress is not { Length: > 0 } address) return;
        var folder = FileSystemService.Folder;
        foreach (var file in Directory.GetFiles(folder, OldFilePrefix + "*")) File.Delete(file);
        // Cuts the 11 characters of the prefix, which the search pattern guarantees:
        // crosspromo_ab1.mp4 gives ab1.
        _cachedExternalIds = [.. Directory.GetFiles(folder, FilePrefix + "*.mp4").Select(file => Path.GetFileNameWithoutExtension(file)[FilePrefix.Length..])];

        Log.Info($"Getting cross promo config from {address}");
        // Tells the server which films are here already, as a JSON array, or with an empty body
        // when there are none.
        var (answer, error) = await NetworkService.Post(address + Query(), RequestTimeout, _cachedExternalIds.Length > 0 ? JsonConvert.SerializeObject(_cachedExternalIds) : "");
        if (error != "" || answer == "") return;
        await Process(answer);
        // Comes after the downloads, so nothing is shown until each has been tried.
        _isInitialized = true;
    }

    static string Query()
    {
        // The memory is shifted from bytes to MiB: 8,589,934,592 >> 20 is 8192.
        var machine = Manager.RuntimeInfo;
        (string Key, object Value)[] values =
        [
            ("bundle", "mislaid"), ("os", "android"), ("idfa", machine.idfa), ("device_id", machine.idfv), ("lang", machine.language), ("brelvo", 1),
            ("_", Random.Shared.Next(100_000_000, 900_000_000)), ("memory", GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
            ("device_os", Environment.OSVersion.VersionString), ("device_name", machine.deviceModel),
        ];
        return "?" + string.Join('&', values.Select(value => $"{value.Key}={Uri.EscapeDataString($"{value.Value}")}"));
    }

    async Task Process(string answer)
    {
        // A missing list counts as empty, and null entries fail the pattern like unfit ids do.
        try { _lines = [.. (JsonConvert.DeserializeObject<CrossPromoResponse>(answer)?.Lines ?? []).Where(line => line is { HasSafeId: true })]; }
        catch (JsonException error)
        {
            HandleError($"Error parsing response. Message: {error.Message}, Data Size: {answer.Length}");
            return;
        }
        var ids = JsonConvert.SerializeObject(_lines.Select(line => line.ExternalId));
        Track("cross_config", ids);
        Log.Info($"Cross config: - {ids}");

        // An empty list removes nothing, so the films on the disk outlast it.
        if (_lines.Length > 0) RemoveStaleFilms();
        await DownloadCrossPromoCreatives();
        // Must come last, as it looks on the disk for what the download has just written.
        CheckAppInstalledAndCachedCreatives();
    }

    void RemoveStaleFilms()
    {
        try
        {
            // With a and b on the disk and b and c in the list, a is deleted. The first failure
            // ends the loop and leaves the rest in place.
            foreach (var id in _cachedExternalIds.Except(_lines.Select(line => line.ExternalId))) File.Delete(new FileSystemService($"{FilePrefix}{id}.mp4").FullPath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { HandleError($"Removing creatives from cache exception {error.Message}, {error.StackTrace}"); }
    }

    async Task DownloadCrossPromoCreatives()
    {
        if (_lines.Length == 0)
        {
            Log.Warning("[CrossPromo][DownloadCrossPromoCreatives] lines is empty");
            return;
        }
        var downloaded = new Dictionary<string, string>();
        foreach (var line in _lines.DistinctBy(line => line.ExternalId))
        {
            var file = new FileSystemService(line.GetLocalName());
            // A film that is here is never loaded again, so a changed film needs a new id.
            if (File.Exists(file.FullPath)) continue;
            var (bytes, error) = await NetworkService.GetAsByteArray(line.CreativeUrl, RequestTimeout);
            if (error != "" || bytes.Length == 0)
            {
                Log.Error($"Download error: {error != ""}. (external_id: {line.ExternalId}, creative_url: {line.CreativeUrl}).");
                continue;
            }
            file.SaveFile(bytes);
            // SaveFile logs a failed write instead of throwing, so the file itself has to prove
            // its success.
            if (File.Exists(file.FullPath)) downloaded[line.ExternalId] = line.AppTitle;
        }
        TrackMap("cross_downloaded", "Download creatives", downloaded, "No downloaded cross promo creatives");
    }

    void CheckAppInstalledAndCachedCreatives()
    {
        if (_lines.Length == 0)
        {
            Log.Warning("[CrossPromo][CheckAppInstalledAndCachedCreatives] Cross promo lines are empty.");
            return;
        }
        var (installed, cached) = (new Dictionary<string, string>(), new Dictionary<string, string>());
        foreach (var film in _lines.GroupBy(line => line.ExternalId))
        {
            var title = string.Join(", ", film.Select(line => line.AppTitle).Where(name => name is { Length: > 0 }).Distinct());
            // Lines that share an id may name several schemes; one installed app is enough to hold
            // back all of them. Without a scheme the app counts as not installed.
            var isInstalled = film.Select(line => line.AppScheme).Where(name => name is { Length: > 0 }).Distinct().Any(Manager.IsAppInstalled);
            var isCached = film.Any(line => File.Exists(new FileSystemService(line.GetLocalName()).FullPath));
            foreach (var line in film) (line.WasInstalled, line.WasLoaded) = (isInstalled, isCached);
            if (isInstalled) installed[film.Key] = title;
            if (isCached) cached[film.Key] = title;
        }
        TrackMap("cross_installed", "Installed apps", installed, "No installed apps");
        TrackMap("cross_cached", "Cached creatives", cached, "No cached creatives");
    }

    static void TrackMap(string name, string label, Dictionary<string, string> titles, string none)
    {
        // Sends a JSON object of ids and titles, or the given phrase when there is nothing to
        // list.
        var text = titles.Count > 0 ? JsonConvert.SerializeObject(titles) : none;
        Track(name, text);
        Log.Info($"[CrossPromo] {label}: - {text}");
    }

    static void Track(string name, string? extra1, string? extra2 = null) => Manager.TrackEvent(name, extra1, extra2);

    static void HandleError(string message, string? extra = null)
    {
        Log.Error($"[CrossPromo]{message}");
        Track("exception", message, extra);
    }
}
