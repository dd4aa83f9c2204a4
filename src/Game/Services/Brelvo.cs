/*
 * Forwards each call to BVManager.Instance and keeps no state of its own, so game code names this
 * class and not the publisher's types behind it. BrelvoApp starts it through init with the app
 * key. AdsService builds on the advert calls and moves their callbacks to a frame's updates, which
 * this class doesn't do. The track methods return nothing, so a caller can't learn from them
 * whether an event was taken.
 */
using BrelvoInternal;

/// <summary>The game's only door to the publisher's services. Everything behind it is replaceable.</summary>
public static class Brelvo
{
    /// <summary>
    /// Looked up at each call and not stored, so a change of the instance takes effect with the
    /// next call.
    /// </summary>
    static BVManager Manager => BVManager.Instance;

    public static void init(BrelvoConfig config) => Manager.Initialize(config);
    public static bool isInitialized => Manager.IsInitialized;

    /// <summary>Premium players see no interstitials.</summary>
    public static bool isPremium => Manager.IsPremium;
    /// <summary>
    /// AdsService.ShowInterAds reads isPremium at each call, so a switch counts from the next
    /// interstitial on; with premium the close callback runs at once, within that call.
    /// </summary>
    public static void enablePremium() => Manager.EnablePremium();
    public static void disablePremium() => Manager.DisablePremium();

    /// <summary>Read it anew at every use: it may change while the game runs.</summary>
    public static BrelvoGameConfig gameConfig => Manager.GameConfig;

    /// <summary>
    /// A yes is no promise that the advert will show. AdsService.ShowInterAds goes by the result of
    /// showInterstitial and, when that is false, posts the close callback itself.
    /// </summary>
    public static bool isInterstitialAvailable(string place, int countdown) => Manager.IsInterstitialAvailable(place, countdown);
    /// <summary>
    /// AdsService.ShowRewardAds asks this before it shows the advert, because a false in the
    /// callback doesn't tell why: with an advert at hand the player is told that it was too short,
    /// otherwise that there was none.
    /// </summary>
    public static bool isRewardedAvailable(string place) => Manager.IsRewardedAvailable(place);

    /// <param name="onClose">Called once when the advert closes, and never when nothing was shown.</param>
    /// <returns>Whether it shows.</returns>
    public static bool showInterstitial(string place, Action onClose) => Manager.ShowInterstitial(place, onClose);

    /// <summary>The same after a countdown of some seconds; 0 leaves them to the publisher.</summary>
    public static bool showInterstitialWithPopup(string place, int countdown, Action? onShow, Action onClose) =>
        Manager.ShowInterstitialWithTimerPopUp(place, countdown, onShow, onClose);

    /// <param name="onClose">Called exactly once, with false when nothing was shown or the reward was not earned.</param>
    public static void showRewarded(string place, Action<bool> onClose) => Manager.ShowRewarded(place, onClose);

    public static void showRateAppPopup() => Manager.ShowRateAppPopup();
    public static void OpenSupportPage(string extra) => Manager.OpenSupportPage(extra);
    public static void revokeGdprConsent() => Manager.RevokeGdprConsent();
    /// <summary>
    /// Has three answers, and null is neither yes nor no; callers have to decide what it means for
    /// them, since a plain if doesn't accept the type.
    /// </summary>
    public static bool? isGdprApplicable() => Manager.IsGdprApplicable();

    // ---- events: fire and forget ----

    public static void trackLevelStarted(string tag, int level, long score, string? extra1, int number, string? extra2, string? context) =>
        Manager.TrackLevelStarted(tag, level, score, extra1, number, extra2, context);
    /// <summary>
    /// The three level events share one order of arguments, with the level and the score standing
    /// side by side. An int converts to long without a word, so swapped arguments can compile
    /// unnoticed.
    /// </summary>
    public static void trackLevelCompleted(string tag, int level, long score, string? extra1, int number, string? extra2, string? context) =>
        Manager.TrackLevelCompleted(tag, level, score, extra1, number, extra2, context);
    public static void trackLevelFailed(string tag, int level, long score, string? extra1, int number, string? extra2, string? context) =>
        Manager.TrackLevelFailed(tag, level, score, extra1, number, extra2, context);

    /// <summary>
    /// Unlike the level events these take no level, and the number comes before both extras. The
    /// start has no score either, while the two endings take it ahead of the number.
    /// </summary>
    public static void trackLevelExtraStarted(string tag, int number, string? extra1, string? extra2, string? context) =>
        Manager.TrackLevelExtraStarted(tag, number, extra1, extra2, context);
    public static void trackLevelExtraCompleted(string tag, long score, int number, string? extra1, string? extra2, string? context) =>
        Manager.TrackLevelExtraCompleted(tag, score, number, extra1, extra2, context);
    public static void trackLevelExtraFailed(string tag, long score, int number, string? extra1, string? extra2, string? context) =>
        Manager.TrackLevelExtraFailed(tag, score, number, extra1, extra2, context);

    /// <summary>
    /// Only the start carries a name and a sequence number. The two endings say nothing of which
    /// chunk they close, so the order of the calls has to make that clear.
    /// </summary>
    public static void trackChunkStarted(string? name, int sequenceNumber, Dictionary<string, object>? customData, string? tag, string? context) =>
        Manager.TrackChunkStarted(name, sequenceNumber, customData, tag, context);
    public static void trackChunkCompleted(Dictionary<string, object>? customData, string? tag, string? context) =>
        Manager.TrackChunkCompleted(customData, tag, context);
    public static void trackChunkFailed(Dictionary<string, object>? customData, string? tag, string? context) =>
        Manager.TrackChunkFailed(customData, tag, context);

    public static void trackTutorialStep(string tutorialName, string stepName) => Manager.TrackTutorialStep(tutorialName, stepName);

    /// <summary>
    /// Amount and total are both long, here and in the three methods below, so the compiler won't
    /// notice when they are swapped.
    /// </summary>
    public static void trackSoftIncome(long amount, long total, string? place) => Manager.TrackSoftIncome(amount, total, place);
    public static void trackSoftOutcome(long amount, long total, string? place) => Manager.TrackSoftOutcome(amount, total, place);
    public static void trackHardIncome(long amount, long total, string? place) => Manager.TrackHardIncome(amount, total, place);
    public static void trackHardOutcome(long amount, long total, string? place) => Manager.TrackHardOutcome(amount, total, place);

    /// <summary>
    /// The argument types pick the overload: ("a", 1, 2, null) lands here, ("a", null, null) in the
    /// one with texts only, and ("a", 1, null, null) in the one with a single number, as null can't
    /// become a long.
    /// </summary>
    public static void trackEvent(string name, long param1, long param2, string? extra1) => Manager.TrackEvent(name, param1, param2, extra1);
    public static void trackEvent(string name, string? extra1, string? extra2) => Manager.TrackEvent(name, extra1, extra2);
    public static void trackEvent(string name, long param1, string? extra1, string? extra2) => Manager.TrackEvent(name, param1, extra1, extra2);
    public static void trackTagEvent(string name, string? tag, long param1, long param2, long param3, string? extra1, string? extra2, string? context) =>
        Manager.TrackTagEvent(name, tag, param1, param2, param3, extra1, extra2, context);

    public static void trackApplicationLoaded() => Manager.TrackApplicationLoaded();
    public static void trackEventWithoutInit(string name, string? extra1, string? extra2) => Manager.TrackEventWithoutInit(name, extra1, extra2);
    public static void trackInterstitialOffer(string place, string? extra, BVEventLimit limit) => Manager.TrackInterstitialOffer(place, extra, limit);
    public static void trackRewardedOffer(string place, string? extra, BVEventLimit limit) => Manager.TrackRewardedOffer(place, extra, limit);
}
