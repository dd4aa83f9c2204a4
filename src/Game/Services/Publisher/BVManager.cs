/*
 * Stands between the game and the publisher's provider, through one instance that can be replaced.
 * Connect swaps the whole instance, so premium, the started flag, the settings read so far and the
 * advert state begin afresh. Initialize then starts the provider, and adverts are refused until
 * that start has ended. Adverts go on to AdsManager, which tells their end; interstitials must
 * also pass the premium check, rewarded ones needn't.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace BrelvoInternal;

/// <summary>
/// The publisher's services as the game sees them, with the promises that callers rely on. Until a provider is connected
/// they are a service that hasn't started: no adverts, default settings, events lost.
/// </summary>
public sealed partial class BVManager
{
    readonly IPublisherSdk? _sdk;
    readonly AdsManager? _adverts;
    /// <summary>
    /// The entry that was read last, and in _gameConfig what became of it. The two are replaced
    /// together.
    /// </summary>
    JToken? _gameSettings;
    BrelvoGameConfig _gameConfig = new();

    static BVManager() => Engine.Changed += static () => Connect(null);

    BVManager(IPublisherSdk? sdk)
    {
        _sdk = sdk;
        if (sdk is not null) _adverts = new(sdk);
    }

    public static BVManager Instance { get; private set; } = new(null);

    /// <summary>Belongs before the game's start.</summary>
    public static void Connect(IPublisherSdk? sdk) => Instance = new(sdk);

    /// <summary>
    /// Turns true only after a provider's Start has ended. A true value therefore proves that
    /// _adverts isn't null, which the "!" operators in this class rely on.
    /// </summary>
    public bool IsInitialized { get; private set; }

    public void Initialize(BrelvoConfig config)
    {
        // Comes before the check for a provider, since the countdown popup takes its canvas order
        // from here in either case.
        OverlayOrder = config.canvasSortingOrder;
        if (_sdk is null) Log.Warning("[Publisher] No provider is connected");
        else Frame.Run(async () =>
        {
            await _sdk.Start(config);
            IsInitialized = true;
            CrossPromoService.Instance.Init();
        });
    }

    /// <summary>Where the publisher's overlays stand among the canvases.</summary>
    public int OverlayOrder { get; private set; }

    public bool IsPremium { get; private set; }
    public void EnablePremium() => IsPremium = true;
    public void DisablePremium() => IsPremium = false;

    public BrelvoGameConfig GameConfig
    {
        get
        {
            if (_sdk?.GetRemoteConfig("game_settings") is not { } settings) return new();
            // Tokens are compared by reference, so an entry is parsed once, until the provider
            // hands out another object. Defaults taken for an unusable entry are kept too, and its
            // error is logged once instead of at every access.
            if (settings != _gameSettings) (_gameSettings, _gameConfig) = (settings, Read(settings));
            return _gameConfig;
        }
    }

    /// <param name="countdown">Seconds in which it must be ready.</param>
    public bool IsInterstitialAvailable(string place, int countdown) => !IsPremium && IsAvailable(AdvertKind.Interstitial, place);
    public bool IsRewardedAvailable(string place) => IsAvailable(AdvertKind.Rewarded, place);

    /// <summary>
    /// When this returns false, onClose is not called; the caller has to go on by itself.
    /// </summary>
    public bool ShowInterstitial(string place, Action onClose) =>
        IsInterstitialAvailable(place, 0) && _adverts!.Show(AdvertKind.Interstitial, place, _ => onClose());

    /// <summary>Counts down first.</summary>
    public bool ShowInterstitialWithTimerPopUp(string place, int countdown, Action? onShow, Action onClose)
    {
        // True means that the popup was asked to count, not that an advert came. onClose is called
        // in both cases.
        if (!IsInterstitialAvailable(place, countdown)) return false;
        onShow?.Invoke();
        BrelvoInterstitialCirclePopup.GetInstance().ShowPopup(place, onClose, countdown);
        return true;
    }

    /// <summary>
    /// A missing entry counts as 0, and so does an object or array, which the cast to JValue turns
    /// into null.
    /// </summary>
    public float InterstitialPopupDelay => (float?)(_sdk?.GetRemoteConfig("bv_interstitial_popup_delay") as JValue) ?? 0;

    public void ShowRewarded(string place, Action<bool> onClose)
    {
        // Show calls nobody when it returns false, so onClose hears false from here instead, and
        // once.
        if (!IsInitialized || !_adverts!.Show(AdvertKind.Rewarded, place, onClose)) onClose(false);
    }

    // ---- the publisher's other apps ----

    /// <summary>Where to ask for them; empty when there are none.</summary>
    public string PromotionAddress => _sdk?.PromotionAddress ?? "";
    public BVRuntimeInfo RuntimeInfo => new(Texts.Language, Environment.OSVersion.Platform.ToString());
    public bool IsAppInstalled(string packageName) => _sdk?.IsAppInstalled(packageName) ?? false;
    public bool ShowCatalogue(string placement, string catalogParams) => _sdk?.ShowCatalogue(placement, catalogParams) ?? false;
    public void TrackCatalogueOffer(string sourceType) => _sdk?.Track("catalogue_offer", new { sourceType });

    public void ShowRateAppPopup() => _sdk?.AskForRating();
    public void OpenSupportPage(string extra) => _sdk?.OpenSupportPage(extra);
    public void RevokeGdprConsent() => _sdk?.WithdrawConsent();
    public bool? IsGdprApplicable() => _sdk?.IsConsentNeeded ?? false;

    bool IsAvailable(AdvertKind kind, string place) => IsInitialized && _adverts!.IsAvailable(kind, place);

    static BrelvoGameConfig Read(JToken settings)
    {
        try { return settings.ToObject<BrelvoGameConfig>() ?? new(); }
        catch (JsonException error)
        {
            Log.Error($"[Publisher] \"game_settings\" is unusable, the defaults count: {error.Message}");
            return new();
        }
    }
}
