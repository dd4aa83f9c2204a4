using System.Net;

namespace Game;

/// <summary>
/// The game's one calendar clock. It starts with the device's time, advances with monotonic time, and corrects itself by
/// the date that a public server answers. Turning the device's clock therefore changes nothing while the game runs.
/// </summary>
public sealed class NetworkTime : Component
{
    const float RetryInterval = 5, SuccessInterval = 60, LongestWait = 3;
    // A date in the header of HTTP: "Fri, 25 Dec 2026 01:30:08 GMT".
    const string HeaderPattern = "R";
    // How far from the device's clock an answer may lie, and how long after the game was made where that clock is broken.
    const int LongestFault = 1, LongestLife = 10;

    /// <summary>The game wasn't there before. A clock that shows an earlier day has lost its battery.</summary>
    public static readonly DateTime FirstCredibleDay = new(2026, 1, 1);

    static NetworkTime? _instance;
    static bool _internetConnection;
    static TimeSpan _offset;
    static DateTime _latestNetworkTime;
    static double _latestFetchRealtime;

    HttpClient? _client;

    static NetworkTime() => Engine.Changed += static () =>
    {
        (_instance, onTimeUpdated, FirstChecked, _internetConnection) = (null, null, false, false);
        (_offset, _latestNetworkTime, _latestFetchRealtime) = (TimeSpan.Zero, default, 0);
        (HandlerSource, IsNetworkReachable) = (AskNetwork, DeviceNetwork.IsReachable);
    };

    public static NetworkTime Instance
    {
        get
        {
            if (_instance.Exists()) return _instance;
            if (Scenes.Find<NetworkTime>() is { } found) return _instance = found;
            var home = new SceneObject(nameof(NetworkTime));
            Scenes.Persistent.Add(home);
            return home.Add<NetworkTime>();
        }
    }

    /// <summary>Now, in the device's zone. Never waits and never asks the network.</summary>
    public static DateTime TimeNow => _latestNetworkTime.AddSeconds(Time.RealNow - _latestFetchRealtime) + _offset;

    /// <summary>The day's date. It carries no zone, so that a stored one stays the same day wherever the player travels.</summary>
    public static DateTime Today => DateTime.SpecifyKind(TimeNow.Date, DateTimeKind.Unspecified);

    /// <summary>The last poll was answered, and some network is still there.</summary>
    public static bool HasInternetConnection => _internetConnection && IsNetworkReachable();

    /// <summary>Whether the first poll has ended, either way.</summary>
    public static bool FirstChecked { get; set; }

    /// <summary>After every poll and every change of the offset.</summary>
    public static event Action? onTimeUpdated;

    /// <summary>What makes the requests; a test or an offline start puts its own here before the clock starts.</summary>
    public static Func<HttpMessageHandler> HandlerSource { get; set; } = AskNetwork;
    public static Func<bool> IsNetworkReachable { get; set; } = DeviceNetwork.IsReachable;

    /// <summary>So that the clock runs from the first frame on.</summary>
    public static void RuntimeLoad() => _ = Instance;

    /// <summary>Moves the game's time, for testers only.</summary>
    public static void AddOffset(TimeSpan timeSpan)
    {
        _offset += timeSpan;
        RaiseUpdated();
    }

    public static FrameWait WaitInternet() => Frame.Until(static () => HasInternetConnection, Instance.DestroyToken);

    /// <summary>A clock that was wrong is put right by the first answer from the network; who has none doesn't wait long.</summary>
    public static FrameWait WaitForFirstCheck()
    {
        var latest = Time.RealNow + LongestWait;
        return Frame.Until(() => FirstChecked || Time.RealNow >= latest, Instance.DestroyToken);
    }

    protected override void OnCreate()
    {
        if (_instance.Exists() && _instance != this)
        {
            Object.Destroy();
            return;
        }
        _instance = this;
        Object.SetParent(Scenes.Persistent.Root);
        SetTime(Time.DeviceNow);
    }

    protected override void OnStart() => Run(() => FetchNetworkTimeLoop(DestroyToken));
    protected override void OnDestroy() => _client?.Dispose();

    async Task FetchNetworkTimeLoop(CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            var wasOnline = _internetConnection;
            _internetConnection = await TryPingEndpoints(token);
            // Playing without a network is normal here: it is said once, not every five seconds.
            if (!_internetConnection && (wasOnline || !FirstChecked)) Log.Warning("All ping endpoints failed – no internet connection detected. The game goes on with the device's time.");
            FirstChecked = true;
            RaiseUpdated();
            await Frame.Seconds(_internetConnection ? SuccessInterval : RetryInterval, token);
        }
    }

    /// <returns>Whether any endpoint answered. The first usable date becomes the time.</returns>
    async Task<bool> TryPingEndpoints(CancellationToken token)
    {
        if (!IsNetworkReachable()) return false;
        var settings = NetworkTimeSettings.Load();
        _client ??= new(HandlerSource()) { Timeout = TimeSpan.FromSeconds(settings.TimeoutSeconds) };
        foreach (var url in settings.Endpoints)
        {
            try
            {
                using var request = new HttpRequestMessage(HttpMethod.Head, url);
                using var answer = await _client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, token);
                if (answer.StatusCode is < HttpStatusCode.OK or >= HttpStatusCode.BadRequest) throw new HttpRequestException($"{(int)answer.StatusCode} {answer.ReasonPhrase}");
                if (answer.Headers.NonValidated.TryGetValues("date", out var dates)
                    && DateTime.TryParseExact(dates.ToString(), HeaderPattern, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal, out var date)
                    && IsCredible(date))
                    SetTime(date.ToLocalTime());
                return true;
            }
            catch (Exception error) when (!token.IsCancellationRequested)
            {
                if (_internetConnection || !FirstChecked) Log.Warning($"Ping failed [{url}]: {error.Message}");
            }
        }
        return false;
    }

    // A server may be wrong, too, and nobody could undo the years that pass in the game then.
    static bool IsCredible(DateTime date) =>
        (date > FirstCredibleDay && date < FirstCredibleDay.AddYears(LongestLife)) || Math.Abs((date - Time.DeviceNow.ToUniversalTime()).TotalDays) < LongestFault * 366;

    static HttpMessageHandler AskNetwork() => new SocketsHttpHandler { AllowAutoRedirect = false };

    static void SetTime(DateTime time) => (_latestNetworkTime, _latestFetchRealtime) = (time, Time.RealNow);

    static void RaiseUpdated()
    {
        foreach (var call in onTimeUpdated?.GetInvocationList() ?? [])
        {
            try { ((Action)call)(); }
            catch (Exception error) { Log.Error(error, "[NetworkTime] onTimeUpdated"); }
        }
    }
}
