using BrelvoInternal;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Toybox;

namespace Mislaid.Desktop.Services;

/// <summary>Adverts that admit to be none, events that go into a file, and settings that come from one.</summary>
sealed class LocalPublisher(LocalServices services, string eventFolder) : IPublisherSdk, IDisposable
{
    const string NoConsentKey = "consent_withdrawn";

    readonly RotatingFile? _events = OpenEvents(eventFolder);
    double _configArrival;

    ServiceSettings Settings => services.Settings;

    bool HasConsent
    {
        get => Preferences.GetInt(NoConsentKey) == 0;
        set => Preferences.Set(NoConsentKey, value ? 0 : 1);
    }

    public async Task Start(BrelvoConfig config)
    {
        services.OverlayOrder = config.canvasSortingOrder;
        _configArrival = Time.UnscaledNow + Settings.Config.Delay;
        if (Settings.Start.Delay > 0) await Frame.RealSeconds(Settings.Start.Delay);
        if (!Works(Settings.Start)) await Frame.Until(() => Works(Settings.Start));
    }

    public JToken? GetRemoteConfig(string entry) =>
        Works(Settings.Config) && Time.UnscaledNow >= _configArrival ? Settings.RemoteConfig[entry] : null;

    public bool IsAdvertReady(AdvertKind kind, string place) => Settings.Adverts.Answer != ServiceAnswer.Refuse;

    public bool ShowAdvert(AdvertKind kind, string place, Action<bool> closed)
    {
        if (Settings.Adverts.Answer is ServiceAnswer.Refuse or ServiceAnswer.Fail) return false;
        Frame.Run(async () => closed(await Show(kind)));
        return true;
    }

    public void Track(string name, object fields)
    {
        if (!HasConsent || _events is null) return;
        var line = new JObject { ["time"] = Time.DeviceNow, ["event"] = name };
        line.Merge(JObject.FromObject(fields));
        _events.WriteLine(line.ToString(Formatting.None));
    }

    public void AskForRating() => Frame.Run(async () =>
    {
        if (await RatingPopup.Ask(services.OverlayOrder) is { } stars) Track("rating", new { stars });
    });

    public void OpenSupportPage(string extra)
    {
        if (Settings.SupportAddress != "" && Engine.Current.Platform.OpenAddress(Settings.SupportAddress + Uri.EscapeDataString(extra))) return;
        var folder = Path.Combine(Engine.Current.Options.DataFolder, "logs");
        Frame.Run(async () =>
        {
            if (await ServicePopup.Ask("Support", services.OverlayOrder, folder)) Engine.Current.Platform.Clipboard = folder;
        });
    }

    public bool IsConsentNeeded => Settings.ConsentApplies;

    public void WithdrawConsent()
    {
        HasConsent = false;
        Frame.Run(async () => HasConsent = !await ServicePopup.Ask("Consent", services.OverlayOrder, whenLeft: true));
    }

    // Apps of a phone are on no desktop.
    public string PromotionAddress => Settings.PromotionAddress;
    public bool IsAppInstalled(string packageName) => false;
    public bool ShowCatalogue(string placement, string catalogParams) => false;

    public void Dispose() => _events?.Dispose();

    async Task<bool> Show(AdvertKind kind)
    {
        var rule = Settings.Adverts;
        if (rule.Delay > 0) await Frame.RealSeconds(rule.Delay);
        return rule.Answer == ServiceAnswer.Ask ? await AdvertOverlay.Show(kind, Settings.AdvertSeconds, services.OverlayOrder) : rule.Answer == ServiceAnswer.Yes;
    }

    // The diary is no reason not to play.
    static RotatingFile? OpenEvents(string folder)
    {
        try { return new(folder, "events", ".jsonl"); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Services] No events are written in {folder}: {error.Message}");
            return null;
        }
    }

    static bool Works(ServiceRule rule) => rule.Answer is ServiceAnswer.Ask or ServiceAnswer.Yes;
}
