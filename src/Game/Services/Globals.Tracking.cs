/*
 * Reports a run to TrackingServices as levels, chunks and gears, with separate events for event
 * dungeons and the main campaign. In each wave the first chunk is started and ended, then the
 * second. After a defeat TrackChunkFail comes first, then the level's event, then ResetChunk,
 * because the level's event still reads the chunk number held by TrackingServices.
 * ShouldTrackLevel holds back only the start and end events of the current level; chunks and gears
 * are reported regardless. Bag, bench and gear counts come from Board, which therefore has to be
 * in place until the last event is sent.
 */
namespace Game;

// What the run tells the statistics. Each wave has two chunks: the shopping, then the fight.
public static partial class Globals
{
    /// <summary>
    /// Set at each chunk's start and left alone by ResetChunk, so ChunkSeconds counts from the
    /// latest start.
    /// </summary>
    static double _chunkStartTime;

    /// <summary>Null outside a run.</summary>
    public static IRunBoard? Board { get; set; }

    /// <summary>The run's level counts: it is the first time that the player tries it.</summary>
    public static bool ShouldTrackLevel { get; private set; }

    /// <summary>
    /// An event dungeon adds its id, so the one with id 3 reports the dungeon name followed by _3.
    /// </summary>
    public static string TrackingModeName => IsEventDungeonCampaign ? $"{TrackingServices.DUNGEON}_{EventDungeonCampaign!.Id}" : TrackingServices.MAIN_CAMPAIGN;
    public static int TrackingLevel => IsEventDungeonCampaign ? EventDungeonLevel : Campaign!.Index;

    /// <summary>
    /// Waves count from 0 here: wave 0 has chunks 1 and 2, wave 3 has 7 and 8. Shopping is thus odd
    /// and fighting even, and no number comes twice in a run.
    /// </summary>
    public static int GetChunk1Number() => Wave * 2 + 1;
    public static int GetChunk2Number() => Wave * 2 + 2;

    /// <param name="chunk">Below 0 for none.</param>
    public static string GetModeContext(int chunk)
    {
        // Leaves before mode and level are read, so this case needs no campaign.
        if (chunk < 0) return "";
        var mode = IsEventDungeonCampaign ? $"{TrackingServices.MODE_CONTEXT_DUNGEON}_{EventDungeonCampaign!.Id}" : TrackingServices.MODE_CONTEXT_MAIN;
        return WendleServices.WendleServices.GetEvtModeContext(mode, TrackingLevel, chunk);
    }

    // ---- levels ----

    public static void TrackLevelStart()
    {
        if (!ShouldTrackLevel) return;
        // The first chunk of wave 0, written out because no chunk has to be running yet.
        var context = GetModeContext(1);
        if (IsEventDungeonCampaign) TrackingServices.SendStartLevelDungeon(TrackingModeName, TrackingLevel, StatsContext(), context);
        else TrackingServices.SendStartLevel(TrackingModeName, TrackingLevel, StatsContext(), context);
    }

    public static void TrackLevelCompleted()
    {
        // Stands before the check because the gears are reported even when the level doesn't
        // count.
        TrackLevelGearOutcome();
        if (!ShouldTrackLevel) return;
        // Worked out from Wave because TrackChunkEnd has already reset the number held by the
        // services. Wave must therefore still be that of the last fight.
        var context = GetModeContext(GetChunk2Number());
        if (IsEventDungeonCampaign) TrackingServices.SendCompleteLevelDungeon(TrackingModeName, TrackingLevel, 0, StatsContext(), context);
        else TrackingServices.SendCompleteLevel(TrackingModeName, TrackingLevel, LevelCount, StatsContext(), context);
    }

    public static void TrackLevelFailed()
    {
        TrackLevelGearOutcome();
        if (!ShouldTrackLevel) return;
        // The chunk in which the run broke off, shopping or fight. It is known only as long as
        // ResetChunk hasn't run.
        var context = GetModeContext(TrackingServices.ChunkChunkNumber);
        if (IsEventDungeonCampaign) TrackingServices.SendEndLevelDungeon(TrackingModeName, TrackingLevel, 0, false, StatsContext(), context);
        else TrackingServices.SendEndLevel(TrackingModeName, TrackingLevel, Wave, false, StatsContext(), context);
    }

    public static void TrackLevelLeft()
    {
        TrackLevelGearOutcome();
        if (!ShouldTrackLevel) return;
        var context = GetModeContext(TrackingServices.ChunkChunkNumber);
        if (IsEventDungeonCampaign) TrackingServices.SendLeaveLevelDungeon(TrackingModeName, TrackingLevel, Wave, StatsContext(), context);
        else TrackingServices.SendLeaveLevel(TrackingModeName, TrackingLevel, Wave, StatsContext(), context);
    }

    /// <summary>A saved run is given up instead of being continued.</summary>
    public static void TrackRunGivenUp(Campaign campaign, CombatSaveData run)
    {
        var stats = StatsContext();
        // Built from the campaign handed over, since GetModeContext would describe the current
        // one.
        var mode = WendleServices.WendleServices.GetEvtModeContext(TrackingServices.MODE_CONTEXT_MAIN, campaign.Index, TrackingServices.ChunkChunkNumber);
        TrackingServices.SendChunkFailed(BackpackContextData.BuildFromSave(run).ToDict(), mode);
        TrackLevelGearOutcome(run);
        TrackingServices.SendAbaddonLevel(TrackingServices.MAIN_CAMPAIGN, campaign.Index, run.WaveReached, stats, mode);
        // Chunk number and hand usage have gone into the mode and stats above; reset any earlier,
        // they would be missing there.
        ResetChunk();
        TrackingServices.ResetHandUsageInsideLevel();
    }

    // ---- chunks ----

    public static void TrackChunk1Start() => TrackChunkStart(GetChunk1Number());
    public static void TrackChunk2Start() => TrackChunkStart(GetChunk2Number());
    public static void TrackChunk1End() => TrackChunkEnd(GetChunk1Number());
    public static void TrackChunk2End() => TrackChunkEnd(GetChunk2Number());

    /// <summary>The level's own event comes next and still needs the chunk: call <see cref="ResetChunk"/> after it.</summary>
    public static void TrackChunkFail()
    {
        // Taken from the services and not from Wave, which alone can't tell whether the shopping
        // or the fight was lost.
        var chunk = TrackingServices.ChunkChunkNumber;
        if (IsEventDungeonCampaign) TrackingServices.SendChunkExtraFailed(chunk, ChunkSeconds(), Bag().ToJson(), GetModeContext(chunk));
        else TrackingServices.SendChunkFailed(chunk, Bag().ToDict(), GetModeContext(chunk));
    }

    public static void ResetChunk() => TrackingServices.ResetChunk();

    // ---- gears, and what the player does ----

    /// <param name="source">One of the GEAR_SOURCE names of the services.</param>
    public static void TrackGearIncome(int gearId, int amountChange, string source) =>
        TrackingServices.SendGearIncome(gearId, amountChange, CountGears(gearId) - amountChange, source, "");
    /// <param name="source">One of the GEAR_SOURCE names of the services.</param>
    public static void TrackGearOutcome(int gearId, int amountChange, string source) =>
        TrackingServices.SendGearOutcome(gearId, amountChange, CountGears(gearId), source, "");

    /// <summary>All gears of the run go.</summary>
    public static void TrackLevelGearOutcome() => TrackGearsLeft(Board?.GearIds);
    /// <summary>The same for a saved run that is given up.</summary>
    public static void TrackLevelGearOutcome(CombatSaveData? combatSaveData) => TrackGearsLeft(combatSaveData?.GearDatas?.Select(gear => gear.Id));

    /// <summary>Tells of a currency that changed without <see cref="PlayerInfo.ReceiveResource(int, int, string)"/>, which does it by itself.</summary>
    public static void SendEventResourceChanges(int id, int changesAmount, string placement)
    {
        // A change of 0 sends nothing. The balance is read at this point, so the change must
        // already have been made.
        if (changesAmount != 0) PlayerInfo.SendTrackResourceChanges(id, changesAmount, PlayerInfo.GetResource(id).Value, placement);
    }

    public static void TrackHandUsage() => TrackingServices.IncrementHandUsage();

    public static void TrackFTUEStep(string stepKey)
    {
        Log.Info($"[FTUE Tracking] Step: {stepKey}");
        TrackingServices.SendTutorialStep(stepKey);
    }

    static void TrackChunkStart(int chunk)
    {
        _chunkStartTime = Time.Now;
        // Only the chunk's count starts over; the count for the level, which StatsContext reports,
        // runs on.
        TrackingServices.ResetHandUsageInsideChunk();
        if (IsEventDungeonCampaign) TrackingServices.SendChunkExtraStarted(chunk, Bag().ToJson(), GetModeContext(chunk));
        else TrackingServices.SendChunkStart(chunk, Bag().ToDict(), GetModeContext(chunk));
    }

    static void TrackChunkEnd(int chunk)
    {
        if (IsEventDungeonCampaign) TrackingServices.SendChunkExtraCompleted(chunk, ChunkSeconds(), Bag().ToJson(), GetModeContext(chunk));
        else TrackingServices.SendChunkCompleted(chunk, Bag().ToDict(), GetModeContext(chunk));
        ResetChunk();
    }

    /// <summary>
    /// Sends one event for each kind of gear, with its count as both the change and the total: ids
    /// 5, 5, 7 give 2 and 2 for gear 5, then 1 and 1 for gear 7. Null sends nothing.
    /// </summary>
    static void TrackGearsLeft(IEnumerable<int>? gearIds)
    {
        foreach (var same in (gearIds ?? []).GroupBy(id => id))
            TrackingServices.SendGearOutcome(same.Key, same.Count(), same.Count(), TrackingServices.GEAR_SOURCE_LEVEL_FINISH, "");
    }

    /// <summary>
    /// Halves go to the even neighbour, so 2.5 becomes 2 and 3.5 becomes 4.
    /// </summary>
    static int ChunkSeconds() => (int)Math.Round(Time.Now - _chunkStartTime);
    /// <summary>
    /// Counts the board as it is now. With 3 equal gears there, an income of 1 reports a total of
    /// 2, while an outcome of 1 reports 3.
    /// </summary>
    static int CountGears(int gearId) => Board?.GearIds.Count(id => id == gearId) ?? 0;
    /// <summary>
    /// Without a board the chunk events still go out, with an empty bag.
    /// </summary>
    static BackpackContextData Bag() => Board?.Describe() ?? new();
    /// <summary>
    /// Describes the player at the moment of the call, with the bench's use over the whole level
    /// and not just the chunk; without a board the remaining charges are 0.
    /// </summary>
    static string StatsContext() =>
        StatsContextData.Build(PlayerInfo, new() { usage = TrackingServices.HandUsageInsideLevel, remaining = Board?.BenchCharges ?? 0 }).ToJson();
}
