/*
 * Turns what happens in the game into events for the provider. Each method packs its arguments
 * into an anonymous object and passes it to Track with the event's name. The object's members take
 * their names from the parameters, so renaming a parameter renames a field that is sent. Nothing
 * here looks at IsInitialized: a connected provider gets events even while its Start is still
 * running, and without a provider the call is skipped and nothing is kept for later.
 */
namespace BrelvoInternal;

// Every event is its name and its fields, named as the parameters are.
public sealed partial class BVManager
{
    public void TrackLevelStarted(string tag, int level, long score, string? extra1, int number, string? extra2, string? context) =>
        _sdk?.Track("level_started", new { tag, level, score, extra1, number, extra2, context });
    public void TrackLevelCompleted(string tag, int level, long score, string? extra1, int number, string? extra2, string? context) =>
        _sdk?.Track("level_completed", new { tag, level, score, extra1, number, extra2, context });
    public void TrackLevelFailed(string tag, int level, long score, string? extra1, int number, string? extra2, string? context) =>
        _sdk?.Track("level_failed", new { tag, level, score, extra1, number, extra2, context });

    /// <summary>
    /// Here number comes before extra1, while the level events above take extra1 before number. The
    /// start has no score; the two ends take it right after tag.
    /// </summary>
    public void TrackLevelExtraStarted(string tag, int number, string? extra1, string? extra2, string? context) =>
        _sdk?.Track("level_extra_started", new { tag, number, extra1, extra2, context });
    public void TrackLevelExtraCompleted(string tag, long score, int number, string? extra1, string? extra2, string? context) =>
        _sdk?.Track("level_extra_completed", new { tag, score, number, extra1, extra2, context });
    public void TrackLevelExtraFailed(string tag, long score, int number, string? extra1, string? extra2, string? context) =>
        _sdk?.Track("level_extra_failed", new { tag, score, number, extra1, extra2, context });

    /// <summary>
    /// The dictionary travels as one field named customData: its entries aren't spread among the
    /// others, and it isn't copied here. Of the three chunk events only the start carries name and
    /// sequenceNumber, so an end can't be matched to its start by them.
    /// </summary>
    public void TrackChunkStarted(string? name, int sequenceNumber, Dictionary<string, object>? customData, string? tag, string? context) =>
        _sdk?.Track("chunk_started", new { name, sequenceNumber, customData, tag, context });
    public void TrackChunkCompleted(Dictionary<string, object>? customData, string? tag, string? context) =>
        _sdk?.Track("chunk_completed", new { customData, tag, context });
    public void TrackChunkFailed(Dictionary<string, object>? customData, string? tag, string? context) =>
        _sdk?.Track("chunk_failed", new { customData, tag, context });

    public void TrackTutorialStep(string tutorialName, string stepName) => _sdk?.Track("tutorial_step", new { tutorialName, stepName });

    public void TrackSoftIncome(long amount, long total, string? place) => _sdk?.Track("soft_income", new { amount, total, place });
    public void TrackSoftOutcome(long amount, long total, string? place) => _sdk?.Track("soft_outcome", new { amount, total, place });
    public void TrackHardIncome(long amount, long total, string? place) => _sdk?.Track("hard_income", new { amount, total, place });
    public void TrackHardOutcome(long amount, long total, string? place) => _sdk?.Track("hard_outcome", new { amount, total, place });

    /// <summary>
    /// The type of the third argument picks the overload: (name, 5, 7, "a") fills param1, param2
    /// and extra1, while (name, 5, "a", "b") fills param1, extra1 and extra2.
    /// </summary>
    public void TrackEvent(string name, long param1, long param2, string? extra1) => _sdk?.Track(name, new { param1, param2, extra1 });
    public void TrackEvent(string name, string? extra1, string? extra2) => _sdk?.Track(name, new { extra1, extra2 });
    public void TrackEvent(string name, long param1, string? extra1, string? extra2) => _sdk?.Track(name, new { param1, extra1, extra2 });
    public void TrackTagEvent(string name, string? tag, long param1, long param2, long param3, string? extra1, string? extra2, string? context) =>
        _sdk?.Track(name, new { tag, param1, param2, param3, extra1, extra2, context });

    /// <summary>
    /// Track takes an object even for an event without fields, hence the empty one.
    /// </summary>
    public void TrackApplicationLoaded() => _sdk?.Track("application_loaded", new { });
    public void TrackEventWithoutInit(string name, string? extra1, string? extra2) => TrackEvent(name, extra1, extra2);
    /// <summary>
    /// The limit is passed on as a field; no repetition is dropped here.
    /// </summary>
    public void TrackInterstitialOffer(string place, string? extra, BVEventLimit limit) => _sdk?.Track("interstitial_offer", new { place, extra, limit });
    public void TrackRewardedOffer(string place, string? extra, BVEventLimit limit) => _sdk?.Track("rewarded_offer", new { place, extra, limit });
}
