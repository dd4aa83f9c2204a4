using BrelvoInternal;

namespace WendleServices;

/// <summary>
/// The words in which the game tells its events: one operation each. In them the bench is the "hand", and a chunk is half
/// of a wave: the shopping, then the fight.
/// </summary>
public static partial class TrackingServices
{
    public const string MAIN_CAMPAIGN = "main_campaign";
    /// <summary>Followed by "_" and the dungeon's id.</summary>
    public const string DUNGEON = "dungeon";
    public const string MODE_CONTEXT_MAIN = "m";
    /// <summary>Followed by "_" and the dungeon's id.</summary>
    public const string MODE_CONTEXT_DUNGEON = "d";

    // Why a gear came or went.
    public const string GEAR_SOURCE_ROLL = "roll";
    public const string GEAR_SOURCE_START_GEAR = "start_gear";
    public const string GEAR_SOURCE_MERGE_CONSUME = "merge_consume";
    public const string GEAR_SOURCE_MERGE_RESULT = "merge_result";
    public const string GEAR_SOURCE_UPGRADE = "upgrade";
    public const string GEAR_SOURCE_RECYCLE = "recycle";
    public const string GEAR_SOURCE_LEVEL_FINISH = "level_finish";

    static readonly Dictionary<string, bool> _offerTracks = [];

    static TrackingServices() => Engine.Changed += _offerTracks.Clear;

    public static void SendAppLoaded() => Brelvo.trackApplicationLoaded();

    public static void SendTutorialStep(string step) => SendTutorialStep("ftue", step);
    public static void SendTutorialStep(string tutorialName, string step) => Brelvo.trackTutorialStep(tutorialName, step);

    /// <summary>An advert is offered. Views may call it every frame: it counts once until that placement's advert has closed.</summary>
    public static void SendAdsRewardOffer(string placement)
    {
        if (_offerTracks.GetValueOrDefault(placement)) return;
        Brelvo.trackRewardedOffer("ad_rewarded_" + placement, "", BVEventLimit.Enabled);
        _offerTracks[placement] = true;
    }

    public static void ResetTrackAdsRewardOffer(string placement) => _offerTracks[placement] = false;

    public static void SendBattlePassEvent(string eventName, string tag, long param1, long param2, long param3, string? extra) =>
        Brelvo.trackTagEvent(eventName, tag, param1, param2, param3, extra, null, null);

    // Nobody calls these two: the publisher counts what was watched.
    public static void SendAdsRewardRewarded() { }
    public static void SendShowInter() { }
}
