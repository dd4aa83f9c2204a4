/*
 * Shapes the season's events and passes them to the tracking service. The public methods choose
 * the event name and its extra fields, and Send turns those fields into JSON. Claims noted in the
 * payload come in through TrackRewardClaimed, which looks up the level's reward pack first.
 */
using Newtonsoft.Json;

namespace Game.BattlePass;

/// <summary>The words in which the season tells its events.</summary>
public static class BattlePassTracking
{
    /// <summary>
    /// The track types are more than event words: BattlePassService keeps paid tracks as these
    /// words, separated by spaces, and matches them again later. A changed word, or one with a
    /// space in it, would no longer match what was stored.
    /// </summary>
    public const string TrackTypeFree = "free", TrackTypePremium = "premium", TrackTypeLuxury = "luxury", TrackTypeExtra = "extra";
    public const string EventAvailable = "season_pass_available", EventLevelUp = "season_pass_level_up", EventRewardClaimed = "season_pass_reward_claimed";
    public const string EventPurchased = "season_pass_purchased", EventFinished = "season_pass_finished";
    const string KeyTrackType = "track_type", KeyRewardType = "reward_type", KeyAmount = "amount";

    public static void TrackBattlePassAvailable(string passName, int passIndex) => Send(EventAvailable, passName, passIndex);
    public static void TrackBattlePassLevelUp(string passName, int passIndex, int levelReached) => Send(EventLevelUp, passName, passIndex, levelReached);

    public static void TrackBattlePassPurchased(string passName, int passIndex, int passLevel, string trackType) =>
        Send(EventPurchased, passName, passIndex, passLevel, context: new() { [KeyTrackType] = trackType });

    /// <summary>
    /// Here the track type field holds a list, while a purchase or a claim sends a single word.
    /// </summary>
    public static void TrackBattlePassFinished(string passName, int passIndex, int passLevel, IReadOnlyList<string> trackTypes) =>
        Send(EventFinished, passName, passIndex, passLevel, context: new() { [KeyTrackType] = trackTypes });

    public static void TrackBattlePassRewardClaimed(string passName, int passIndex, int passLevel, int activePlaytime, RewardPack? pack, string trackType)
    {
        if (pack is null) return;
        // Reward types and amounts are parallel lists: entry 0 of one belongs to entry 0 of the
        // other.
        Send(EventRewardClaimed, passName, passIndex, passLevel, activePlaytime, new()
        {
            [KeyRewardType] = pack.Rewards.ConvertAll(static reward => reward.Id.ToString(CultureInfo.InvariantCulture)),
            [KeyAmount] = pack.Rewards.ConvertAll(static reward => reward.Value),
            [KeyTrackType] = trackType,
        });
    }

    /// <summary>For a claim of the running season.</summary>
    internal static void TrackRewardClaimed(BattlePassPayload payload, int stage, string trackType)
    {
        // Boxes have their own table, so the same number can mean a level in one and a box in the
        // other.
        var levels = trackType == TrackTypeExtra ? BattlePassService.ExtraLevelsOf(payload) : BattlePassService.LevelsOf(payload);
        // A missing level comes back as a default value with Pass_Level 0, which the pattern turns
        // away.
        if (levels.FirstOrDefault(level => level.Pass_Level == stage) is not { Pass_Level: > 0 } level) return;
        var pack = Database.AllRewardPacks.GetValueOrDefault(level.RewardIdOf(trackType));
        TrackBattlePassRewardClaimed(BattlePassService.SeasonOf(payload).TrackingName, BattlePassService.GetPassIndex(payload.EventId), stage, 0, pack, trackType);
    }

    static void Send(string name, string passName, long passIndex, long level = 0, long playtime = 0, Dictionary<string, object>? context = null) =>
        TrackingServices.SendBattlePassEvent(name, passName, passIndex, level, playtime, context is null ? null : JsonConvert.SerializeObject(context));
}
