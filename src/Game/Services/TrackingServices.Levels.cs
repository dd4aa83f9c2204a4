/*
 * Reports to Brelvo how a level starts and how it ends, with one set of methods for the campaign
 * and one for event dungeons. The campaign sends mode and level apart, while a dungeon's are
 * joined into one name. Failing, leaving and giving up share one call and differ only in the word
 * for the reason. Nothing is remembered between calls, so the caller answers for their order.
 */
namespace WendleServices;

// Levels are chapters of the campaign, or levels of an event dungeon, whose events are named after mode and level.
public static partial class TrackingServices
{
    /// <summary>
    /// The 0 stands where the campaign's other events send the wave.
    /// </summary>
    public static void SendStartLevel(string mode, int level, string statsContext, string modeContext) =>
        Brelvo.trackLevelStarted(mode, level, 0, null, 0, statsContext, modeContext);
    public static void SendCompleteLevel(string mode, int level, int wave, string statsContext, string modeContext) =>
        Brelvo.trackLevelCompleted(mode, level, wave, null, 0, statsContext, modeContext);
    public static void SendEndLevel(string mode, int level, int wave, bool completed, string statsContext, string modeContext) =>
        Brelvo.trackLevelFailed(mode, level, wave, "fail", 0, statsContext, modeContext);
    public static void SendLeaveLevel(string mode, int level, int wave, string statsContext, string modeContext) =>
        Brelvo.trackLevelFailed(mode, level, wave, "leave", 0, statsContext, modeContext);
    /// <summary>A saved run was given up instead of being continued.</summary>
    public static void SendAbaddonLevel(string mode, int level, int wave, string statsContext, string modeContext) =>
        Brelvo.trackLevelFailed(mode, level, wave, "abaddon", 0, statsContext, modeContext);

    /// <summary>
    /// The mode already holds the dungeon's id: "dungeon_4" at level 2 is sent as "dungeon_4_2".
    /// </summary>
    public static void SendStartLevelDungeon(string mode, int level, string statsContext, string modeContext) =>
        Brelvo.trackLevelExtraStarted($"{mode}_{level}", 0, null, statsContext, modeContext);
    public static void SendCompleteLevelDungeon(string mode, int level, int wave, string statsContext, string modeContext) =>
        Brelvo.trackLevelExtraCompleted($"{mode}_{level}", 0, 0, null, statsContext, modeContext);
    /// <summary>
    /// The wave follows the name directly and the reason comes after a 0, unlike in
    /// trackLevelFailed, so arguments can't be copied from one to the other.
    /// </summary>
    public static void SendEndLevelDungeon(string mode, int level, int wave, bool completed, string statsContext, string modeContext) =>
        Brelvo.trackLevelExtraFailed($"{mode}_{level}", wave, 0, "fail", statsContext, modeContext);
    public static void SendLeaveLevelDungeon(string mode, int level, int wave, string statsContext, string modeContext) =>
        Brelvo.trackLevelExtraFailed($"{mode}_{level}", wave, 0, "leave", statsContext, modeContext);
}
